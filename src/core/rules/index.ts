export * from './activityState';
export * from './cardTags';
export * from './timeLeft';
export * from './nextUnit';
export * from './sessions';
export * from './surveyQuestions';
export * from './unitList';
export * from './writtenDate';

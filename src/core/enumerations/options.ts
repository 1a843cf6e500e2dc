import { language } from '../language';

/* Choices with their texts: made anew at every call, so that they follow the language. */

export interface SortOption {
  id: number;
  text: string;
}

/** In the order in which screens list them. */
export const sortTypes = () =>
  ({
    matches: { id: 4, text: language.searchMatches },
    alphabetical: { id: 0, text: language.alphabet },
    mostRegistred: { id: 1, text: language.mostRegistred },
    newest: { id: 3, text: language.recentlyAdded },
    mostLiked: { id: 2, text: language.mostLiked },
  }) satisfies Record<string, SortOption>;

/** The first is the order of a list that nobody has sorted. */
export const educationSortTypeObject = () =>
  ({
    NEAREST_END_DATE: { id: 0, text: language.nearestEndDate },
    ENDMOST_END_DATE: { id: 1, text: language.endmostEndDate },
    MOST_COMPLATION_RATE: { id: 2, text: language.mostComplationRate },
    LEAST_COMPLATION_RATE: { id: 3, text: language.leastComplationRate },
    SHORTEST_DURATION: { id: 4, text: language.shortestDuration },
    LONGEST_DURATION: { id: 5, text: language.longestDuration },
  }) satisfies Record<string, SortOption>;

export interface SurveyKind {
  /** What the filter goes by; two kinds of the server can share one. */
  id: number;
  name: string;
  /** The server's survey type. */
  typeId?: number;
}

export const getSurveyTypes = (): SurveyKind[] => [
  { id: 0, name: language.all },
  { id: 1, name: language.infoSurvey, typeId: 0 },
  { id: 2, name: language.evaluationSurvey, typeId: 1 },
  { id: 2, name: language.evaluationSurvey, typeId: 2 },
  { id: 3, name: language.behaviourSurvey, typeId: 3 },
  { id: 3, name: language.behaviourSurvey, typeId: 4 },
  { id: 4, name: language.participationSurvey, typeId: -1 },
];

/** Labels of the durations in the course statistics. */
export const getProgressConsts = () => ({
  InteractiveCourseExpDuration: language.eLearning,
  InclassCourseExpDuration: language.inClass,
  VideoExpDuration: language.video,
  PodcastExpDuration: language.podcast,
  ApplicationExpDuration: language.applicationUnit,
  VirtualClassExpDuration: language.virtualClass,
});

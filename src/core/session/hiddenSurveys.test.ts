import { store } from '../store';
import { handleSurveyBlacklist } from '../store/survey';
import { getHiddenSurveysQueryString } from './hiddenSurveys';

test('names the postponed surveys, without their empty fields', () => {
  expect(getHiddenSurveysQueryString(true)).toBeNull();
  const survey = { surveyID: 3, activityID: 4, unitID: 0, RelatedUserID: -1 };
  const postpone = (data: typeof survey & { isMainPageSurvey: boolean }) =>
    store.dispatch(handleSurveyBlacklist({ type: 'add', data }));
  postpone({ ...survey, isMainPageSurvey: false });
  expect(getHiddenSurveysQueryString()).toBeNull();
  postpone({ ...survey, surveyID: 5, activityID: 0, isMainPageSurvey: true });
  expect(getHiddenSurveysQueryString()).toBe(
    '?surveyParam[0].SurveyID=5&surveyParam[0].RelatedUserID=-1',
  );
  expect(getHiddenSurveysQueryString(true)).toBe(
    '&surveyParam[0].SurveyID=3&surveyParam[0].ActivityID=4&surveyParam[0].RelatedUserID=-1' +
      '&surveyParam[1].SurveyID=5&surveyParam[1].RelatedUserID=-1',
  );
});

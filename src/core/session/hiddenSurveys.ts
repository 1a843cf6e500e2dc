import { store } from '../store';

/**
 * Names the postponed surveys to the server, so that it doesn't bring them again; null when there
 * are none. With `all` the text goes on a query that has begun, otherwise it begins one, with the
 * surveys of the main page only.
 */
export function getHiddenSurveysQueryString(all = false): string | null {
  const surveys = store.getState().survey.hiddenSurveys;
  const pairs = surveys
    .filter(({ isMainPageSurvey }) => all || isMainPageSurvey)
    .flatMap(({ surveyID, activityID, unitID, RelatedUserID }, index) =>
      Object.entries({
        SurveyID: surveyID,
        ActivityID: activityID,
        UnitID: unitID,
        RelatedUserID,
      })
        .filter(([, value]) => value)
        .map(([name, value]) => `surveyParam[${index}].${name}=${encodeURIComponent(value)}`),
    );
  return pairs.length > 0 ? (all ? '&' : '?') + pairs.join('&') : null;
}

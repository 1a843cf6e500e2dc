import { Fragment } from 'react';
import type { SurveyDetailParams } from '@/core/session/compulsorySurvey';
import type { BudgetSurvey } from '@/net/records';
import { ActivityRow, CourseRow, KindRow } from './FactRow';
import { IntroHead } from './IntroHead';
import { SessionCards } from './SurveySessionCard';

interface Props {
  record: BudgetSurvey;
  params: SurveyDetailParams;
}

export function ParticipationFacts({ record, params }: Props) {
  const { activity, activityPhotoUrl, activityEndDate } = record;
  // A unit that comes again stands in its first place, as it came last.
  const units = new Map(record.units.map((unit) => [unit.unitCode, unit]));
  return (
    <>
      <IntroHead
        picture={activityPhotoUrl}
        name={activity}
        endsOn={activityEndDate}
        params={params}
      />
      <KindRow kind={-1} />
      <ActivityRow title={activity} />
      {[...units.values()].map(({ unitCode, unitName, sessions }) => (
        <Fragment key={unitCode}>
          <CourseRow title={unitName} />
          <SessionCards sessions={sessions} surveyID={params.surveyID} />
        </Fragment>
      ))}
    </>
  );
}

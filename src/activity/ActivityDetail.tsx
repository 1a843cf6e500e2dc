import { useState } from 'react';
import { useParams } from '@/core/navigation/useParams';
import { ActivityPage } from './ActivityPage';

/** The screen of one activity. Another activity in its parameters is a new visit. */
export default function ActivityDetail() {
  const params = useParams('ActivityDetail');
  const openedId = Number(params.activity?.id ?? params.activityId);
  /** After a registration the same visit goes on under another id. */
  const [visit, setVisit] = useState({ id: openedId, knownAs: [openedId] });
  if (!visit.knownAs.includes(openedId)) setVisit({ id: openedId, knownAs: [openedId] });
  return (
    <ActivityPage
      key={visit.id}
      params={params}
      openedId={visit.id}
      onKnownAs={(id) => setVisit((now) => ({ ...now, knownAs: [...now.knownAs, id] }))}
    />
  );
}

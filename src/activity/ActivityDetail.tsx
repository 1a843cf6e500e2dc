import { useState } from 'react';
import { useParams } from '@/core/navigation/useParams';
import { ActivityPage } from './ActivityPage';

/** The screen of one activity. Another activity in its parameters is a new visit. */
export default function ActivityDetail() {
  const params = useParams('ActivityDetail');
  const openedId = Number(params.activity?.id ?? params.activityId);
  /** So is a link to a unit or to the comments; the page clears it once it has followed it. */
  const target = params.SelectedUnitId ?? params.navigateToCommentsParams;
  /** After a registration the same visit goes on under another id. */
  const [visit, setVisit] = useState({ count: 1, id: openedId, knownAs: [openedId], target });
  if (!visit.knownAs.includes(openedId) || (target && target !== visit.target))
    setVisit({ count: visit.count + 1, id: openedId, knownAs: [openedId], target });
  else if (target !== visit.target) setVisit({ ...visit, target });
  return (
    <ActivityPage
      key={visit.count}
      params={params}
      openedId={visit.id}
      onKnownAs={(id) => setVisit((now) => ({ ...now, knownAs: [...now.knownAs, id] }))}
    />
  );
}

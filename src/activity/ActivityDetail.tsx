import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityPage } from './ActivityPage';
import type { ActivityDetailParams } from './screen/params';

/** The screen of one activity. Another activity in its parameters is a new visit. */
export default function ActivityDetail() {
  const { params = {} } = useRoute<RouteProp<{ ActivityDetail?: ActivityDetailParams }>>();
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

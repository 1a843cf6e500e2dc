import { useState } from 'react';
import type { ParamsOf } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/useParams';

/**
 * The group to show. Another group opens in the place of this one; a way back to the group names
 * none.
 */
export function useGroupParams(): ParamsOf<'SocialgroupContent'> {
  const params = useParams('SocialgroupContent');
  const [shown, setShown] = useState(params);
  const { socialgroupId, title, showThreeDotIcon = true } = params;
  if (socialgroupId === undefined || socialgroupId === shown.socialgroupId) return shown;
  // What the back key does belonged to the way to the first one.
  const next = { socialgroupId, title, showThreeDotIcon };
  setShown(next);
  return next;
}

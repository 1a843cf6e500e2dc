import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { openSocialgroup } from '@/core/links/openSocialgroup';
import { ComingScreen } from '@/core/navigation/ComingScreen';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { store } from '@/core/store';
import { clearSSOParameters } from '@/core/store/parametersCameFromSSO';

/** The link of the sign-in can have named a group. */
function openGroupOfLink(): void {
  const { groupID } = store.getState().parametersCameFromSSO;
  if (!groupID) return;
  store.dispatch(clearSSOParameters());
  void openSocialgroup(Number(groupID));
}

/** The lists themselves are still to come. */
export default function SocialgroupList() {
  useEffect(openGroupOfLink, []);
  useFocusEffect(useCallback(() => void controlOfSurveyAndNavigate().catch(() => undefined), []));
  return <ComingScreen />;
}

import { mustSetPassword } from '@/core/store/owner';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { editionConfig } from '@/core/edition';
import { fetchOfferedTexts } from '@/core/language/offered';
import { verifyAndNavigateWhenCameWithSSO } from '@/core/links/signInTarget';
import { handleNessessoryProcessAfterLogin, passwordChangeControl } from '@/core/session/start';
import { getImageBaseUrl } from '@/core/session/webBase';
import { store } from '@/core/store';
import { setUserId } from '@/core/store/screenTimeLog';
import { encryptDataWithNativeEncryption } from '@/core/text';
import { catchUpOnAll } from '@/net/loadedOnce';

async function nameUserInScreenTimes(): Promise<void> {
  const { loginInfo, screenTimeLog } = store.getState();
  if (screenTimeLog.userEncId !== null || loginInfo.data?.userID === undefined) return;
  const enciphered = await encryptDataWithNativeEncryption(String(loginInfo.data.userID));
  store.dispatch(setUserId(enciphered));
}

function locatePictures(): void {
  editionConfig.imageBaseUrl = getImageBaseUrl();
}

/** What the first screen of a session starts, whichever it is. */
export function useArrival(): void {
  // Stored lists are drawn before anything has been asked.
  useState(locatePictures);
  useEffect(() => {
    void handleNessessoryProcessAfterLogin().catch(() => undefined);
    void nameUserInScreenTimes().catch(() => undefined);
    passwordChangeControl();
    void fetchOfferedTexts();
  }, []);
  useFocusEffect(catchUpOnAll);
  const hasFollowedLink = useRef(false);
  useFocusEffect(
    useCallback(() => {
      // The target of the sign-in's link waits behind a new password.
      if (hasFollowedLink.current || mustSetPassword()) return;
      hasFollowedLink.current = true;
      void verifyAndNavigateWhenCameWithSSO();
    }, []),
  );
}

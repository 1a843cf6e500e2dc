import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { useLeave } from '@/core/navigation/useLeave';
import { perform } from '@/core/session/ask';
import { getAwards } from '@/core/session/awards';
import { store } from '@/core/store';
import { serverText } from '@/core/text/htmlWords';
import { asFailure, failureText } from '@/net/failure';
import { beginWriting, mayHaveActed } from '@/net/repeats';
import type { WriterParams } from './params';
import { isEmpty, send, type Written } from './send';

/** The server's reason for not taking a new text. */
function objectionOf(reason: unknown): string | undefined {
  const { response } = asFailure(reason);
  return response?.status === 409 ? serverText(response.data) : undefined;
}

function explain(reason: unknown, isNew: boolean): void {
  const text = isNew && objectionOf(reason);
  store.dispatch(
    text
      ? show(modals.info, { header: language.warning, text, countdownTimer: 15 })
      : show(modals.error, { text: failureText(reason) }),
  );
}

/** Goes back to the list that shows what was written, past what was opened from it. */
function useReturn({ forGroup, forActivity }: WriterParams) {
  const navigation = useNavigation();
  const { isHere, leave } = useLeave();
  return () => {
    const name = forGroup ? 'SocialgroupContent' : 'CommentsMain';
    const list = navigation.getState()?.routes.findLast((route) => route.name === name);
    if (!isHere()) return;
    // What has opened above the writer meanwhile stays.
    if (!list || !navigation.isFocused()) return leave();
    const params = { ...list.params, ...(!forGroup && { forActivity }) };
    void NavigationService.navigate(name, params as never);
  };
}

/** Sends what was written, once; it stays on the screen until the server has it. */
export function useShare(params: WriterParams, letGo: () => void) {
  const { isNew, onRefresh } = params;
  const goToList = useReturn(params);
  const isSending = useRef(false);
  const mayBeThere = useRef(false);
  useEffect(beginWriting, []);
  // Whoever gives up then finds in the list what has become of it.
  useEffect(
    () => () => {
      if (mayBeThere.current) onRefresh();
    },
    [onRefresh],
  );

  return async (written: Written): Promise<void> => {
    if (isSending.current) return;
    if (isEmpty(written))
      return void store.dispatch(show(modals.error, { text: language.cannotAddEmptyComment }));
    isSending.current = true;
    const isDone = await perform(
      () => send(params, written),
      (reason) => {
        mayBeThere.current = mayHaveActed(reason);
        explain(reason, isNew);
      },
    );
    if (isDone) {
      mayBeThere.current = false;
      letGo();
      onRefresh();
      void getAwards();
      // Whoever taps again while the screen goes doesn't send it twice.
      return goToList();
    }
    isSending.current = false;
  };
}

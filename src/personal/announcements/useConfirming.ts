import { useState } from 'react';
import { perform } from '@/core/session/ask';

/**
 * Sends the user's word for an announcement and answers whether the server has it. Whoever has given
 * it in vain isn't held any longer: they are asked again later.
 */
export function useConfirming(id: number) {
  const [isBusy, setBusy] = useState(false);
  const [triedInVain, setTriedInVain] = useState<number>();
  const send = async (action: () => Promise<unknown>, isQuiet = false): Promise<boolean> => {
    setBusy(true);
    const isDone = await perform(action, undefined, { isQuiet });
    setBusy(false);
    if (!isDone) setTriedInVain(id);
    return isDone;
  };
  return { isBusy, mayLeave: triedInVain === id, send };
}

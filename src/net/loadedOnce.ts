import { sessionOwner } from '@/core/store/owner';

/*
 * What is loaded once, at a start or a sign-in, and then read from the store. What has failed stays
 * missing, and is asked for again by whoever needs it, until it has come.
 */

/** What a company tells before anybody signs in. */
export const companyLoads = ['restAddress', 'companySwitches', 'siteKey'] as const;

type Name =
  | (typeof companyLoads)[number]
  | 'languages'
  | 'switches'
  | 'variables'
  | 'logos'
  | 'menuItems'
  | 'notifications'
  | 'user'
  | 'textTemplates'
  | 'activityAnnouncements';

const missing = new Map<Name, () => Promise<boolean>>();

/**
 * Answers whether it came at the first try. It is wanted while `whose` answers the same: the load
 * asks `isWanted` before it stores anything.
 */
export function loadOnce(
  name: Name,
  load: (isWanted: () => boolean) => Promise<unknown>,
  whose: () => string | undefined = sessionOwner,
): Promise<boolean> {
  const owner = whose();
  const isWanted = () => owner === whose();
  let running: Promise<boolean> | undefined;
  const ask = async (): Promise<boolean> =>
    isWanted() &&
    (running ??= load(isWanted).then(
      () => {
        if (missing.get(name) === ask) missing.delete(name);
        return true;
      },
      () => {
        running = undefined;
        return false;
      },
    ));
  missing.set(name, ask);
  return ask();
}

/** Asks again for those that are missing, and waits for those on their way. Never fails. */
export async function catchUpOn(...names: Name[]): Promise<void> {
  await Promise.all(names.map((name) => missing.get(name)?.()));
}

export const catchUpOnAll = (): void => void catchUpOn(...missing.keys());

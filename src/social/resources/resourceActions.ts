/*
 * Adds files and links to a group and deletes them, then makes the list load again. Both ways of
 * adding share add, which reports a failure through explain and answers whether it worked; the
 * link dialog closes or stays by that answer.
 */
import { chooseFiles } from '@/core/ui/form/chooseFiles';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { getAwards } from '@/core/session/awards';
import { store } from '@/core/store';
import type { Reloading } from '@/core/ui/usePages';
import { failureText } from '@/net/failure';
import { refusalOf } from '@/net/files';
import { addResourceFile, addResourceLink, deleteResource } from '@/net/socialgroups';

const tell = (text: string) => void store.dispatch(show(modals.error, { text }));
/**
 * The text from refusalOf comes first; failureText serves where that is null or undefined.
 */
const explain = (reason: unknown) => tell(refusalOf(reason) ?? failureText(reason));

const isWebAddress = (text: string): boolean => /^https?:\/\/[^\s/?#.]\S*$/i.test(text);

/** What changes the resources of a group; they are loaded anew afterwards. */
export function resourceActions(groupId: number, { reload, showAdded }: Reloading) {
  const add = async (send: () => Promise<unknown>) => {
    if (!(await perform(send, explain))) return false;
    // Neither call is awaited, so the answer does not wait for them.
    void getAwards();
    void showAdded();
    return true;
  };
  const addFile = async () => {
    const [file] = await chooseFiles('documents');
    // An empty choice leaves file undefined, and nothing is sent.
    if (file) await add(() => addResourceFile(groupId, file));
  };
  const addLink = async (typed: string) => {
    const address = typed.trim();
    if (isWebAddress(address)) return add(() => addResourceLink(groupId, address));
    tell(language.invalidUrl);
    return false;
  };
  return {
    showChoice: () =>
      void store.dispatch(show(modals.addResource, { addFile: () => void addFile(), addLink })),
    deleteResource: async (id: number) => {
      if (await perform(() => deleteResource(groupId, id), explain)) void reload();
    },
  };
}

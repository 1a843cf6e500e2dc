import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import { unitsIn } from '../devserver/company/courses/model';
import type { Person } from '../devserver/company/people';
import { english } from '../src/l10n/english';
import { enrol } from './courses';
import { button, open } from './signIn';

export const field = (page: Page) => page.getByRole('textbox', { name: english.whatToShare });
export const share = (page: Page) => button(page, english.share.toUpperCase()).tap();

const picture = (name: string) => ({
  name,
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"><path fill="teal" d="M0 0h40v30H0z"/></svg>',
  ),
});
const list = { name: 'list.txt', mimeType: 'text/plain', buffer: Buffer.from('Rope') };

async function attach(page: Page, kind: string, files: (typeof list)[]) {
  await button(page, english.add).tap();
  const chooser = page.waitForEvent('filechooser');
  await button(page, kind).tap();
  await (await chooser).setFiles(files);
}

/** Two pictures and a file. */
export async function attachAll(page: Page) {
  await attach(page, english.addPhoto, [picture('1.svg'), picture('2.svg')]);
  await button(page, `${english.delete}: 2 / 2`).waitFor();
  await attach(page, english.addFile, [list]);
  await button(page, `${english.delete}: list.txt`).waitFor();
}

export const noteText = 'Ask for the key of gate 3';

/** Begins a note on a course, which isn't saved yet. */
export async function writeNote(page: Page, server: DevServer, person: Person) {
  const { activity } = enrol(server, person, 1007);
  const { unitID } = unitsIn(activity.content)[0]!.record;
  const note = { isNew: true, Note: '', ActivityID: 1007, ContentID: unitID };
  await open(page, 'NoteAddAndEdit', note);
  const field = page.getByPlaceholder(english.noteAdd!);
  await field.fill(noteText);
  return field;
}

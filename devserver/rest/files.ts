/*
 * Takes in files in two steps and hands them out again. A POST with a fileName announces a file,
 * and a second one brings it, which works only if the same person has announced that name and
 * size. What is accepted lies in world.uploads under a new id, from which the attachment's record
 * and the content are read later.
 */
import type { AttachmentRecord } from '../../src/net/records';
import { sayFor } from '../company/courses/say';
import { json, text, type Reply } from '../replies';
import type { Area } from '../router';
import type { World } from '../world';
import { refusal, userRoutes, type Call } from './routes';

/** What somebody has sent; it stays announced only until then. */
export interface Upload {
  /**
   * A group takes an upload among its resources only from this person.
   */
  userID: number;
  file: File;
}

const megabytes = 100;
/**
 * Tests the end of the name in either case: "setup.EXE" matches, "exe.txt" doesn't.
 */
const programs = /\.(apk|bat|cmd|com|exe|js|msi|ps1|sh|vbs)$/i;

function objectionTo({ company }: Call, name: string, size: number): string | undefined {
  const say = sayFor(company);
  if (programs.test(name))
    return say('Program dosyaları yüklenemez.', 'Programs cannot be uploaded.');
  // The limit is 100 * 1024 * 1024 = 104857600 bytes, and a file of exactly that size still
  // passes.
  if (size > megabytes * 1024 ** 2)
    return say(
      `Dosya en fazla ${megabytes} MB olabilir.`,
      `A file can have ${megabytes} MB at most.`,
    );
  return undefined;
}

/** As the service answers: with the file's id, or why it isn't taken. */
const answer = (isSuccess: boolean, message: string) => json({ isSuccess, message });

function announce(call: Call) {
  const { world, person, request } = call;
  const name = request.query.get('fileName') ?? '';
  const size = Number(request.query.get('fileLength'));
  const objection = objectionTo(call, name, size);
  if (objection) return answer(false, objection);
  // The key looks like "7/2048/plan.pdf". `receive` has to build it in the same way, or no file
  // would count as announced.
  world.announcedFiles.add(`${person.userID}/${size}/${name}`);
  return answer(true, '');
}

function receive(call: Call) {
  const { world, person, request } = call;
  // Takes the first field of the form, whatever it is called. An empty body gives undefined and a
  // text field a string, and both are refused.
  const [file] = Object.values((request.body ?? {}) as Record<string, File | string>);
  if (typeof file !== 'object') return refusal('A file is missing.', 400);
  const objection = objectionTo(call, file.name, file.size);
  if (objection) return answer(false, objection);
  // `delete` tells whether the entry was there, so this checks the announcement and uses it up at
  // once: each one lets in one file.
  if (!world.announcedFiles.delete(`${person.userID}/${file.size}/${file.name}`))
    return refusal('The file was not announced.', 400);
  const id = world.nextID();
  world.uploads.set(id, { userID: person.userID, file });
  return answer(true, String(id));
}

export function attachmentOf({ world, address }: Call, id: number): AttachmentRecord | undefined {
  const upload = world.uploads.get(id);
  if (!upload) return undefined;
  const { name, type, size } = upload.file;
  const fileUrl = `${address}uploads/${id}/${encodeURIComponent(name)}`;
  const isImage = type.startsWith('image/');
  return { id, attachmentName: name, fileType: type, size, fileUrl, isImage };
}

export async function uploaded(world: World, id: number): Promise<Reply> {
  const file = world.uploads.get(id)?.file;
  if (!file) return text('No such file.', 404);
  const body = Buffer.from(await file.arrayBuffer());
  return { status: 200, headers: { 'Content-Type': file.type }, body };
}

export const files: Area = (router) => {
  const { get, post } = userRoutes(router);

  post('files', (call) => (call.request.query.has('fileName') ? announce(call) : receive(call)));

  get('attachments/:id', (call) => {
    const attachment = attachmentOf(call, Number(call.request.params.id));
    return attachment ? json({ attachment }) : refusal('No such file.', 404);
  });

  // Registered on the router itself, so the handler gets the world and no Call. The file is found
  // by its id alone, and the name after it plays no part.
  router.get('/:company/uploads/:id/*', ({ params }, world) => uploaded(world, Number(params.id)));
};

/*
 * Lists and extends the collections held in the world's memory, so a posted document shows up in
 * the next read; an unknown collection gives 404.
 */
import { json, text } from './replies';
import type { Area } from './router';

export interface CloudDocument {
  id: string;
  [field: string]: unknown;
}

/** The cloud store: error reports, and the special days by the names of their icons. */
export const documents: Area = (router) => {
  router.get('/documents/:collection', ({ params }, world) => {
    const collection = world.documents[params.collection ?? ''];
    return collection ? json(collection) : text('No such collection.', 404);
  });

  router.post('/documents/:collection', ({ params, body }, world) => {
    const collection = world.documents[params.collection ?? ''];
    if (!collection) return text('No such collection.', 404);
    // The body is spread last, so an id it brings replaces the generated one.
    const document = { id: String(world.nextID()), ...(body as object) };
    collection.push(document);
    return json(document, 201);
  });
};

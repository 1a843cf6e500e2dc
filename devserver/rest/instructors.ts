/*
 * Serves an instructor's profile and takes messages written to instructors, for people who are
 * signed in. Two profile routes share one answer: new servers take the id from the path, old
 * servers from the query, and each route gives 404 on the other kind of server. Apart from the id,
 * the photo and the company's name, the profile is the same for whoever is found, worded through
 * sayFor for the company.
 */
import { sayFor } from '../company/courses/say';
import { instructors as all } from '../company/instructors';
import { photoAddress } from '../keys';
import { json } from '../replies';
import type { Area } from '../router';
import { onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

/**
 * Compares as text, because ids arrive as path or query strings and also as JSON values: 7 and "7"
 * find the same instructor.
 */
const findInstructor = (id: unknown) => all.find(({ userID }) => String(userID) === String(id));

function answerProfile({ company }: Call, id?: string | null) {
  const found = findInstructor(id);
  if (!found) return refusal('No such instructor.', 404);
  const say = sayFor(company);
  return json({
    instructor: {
      id: found.userID,
      PhotoURL: photoAddress(found.userID),
      resume: say(
        'On beş yıldır sahada çalışıyor, dokuz yıldır öğretiyor. Derslerinde az konuşur, çok uygulatır.',
        'Fifteen years on the job, nine of them teaching. Talks little in class and lets people practise.',
      ),
      explanations: say(
        'Küçük gruplarla, gerçek olaylar üzerinden çalışır.',
        'Works with small groups, on cases that have really happened.',
      ),
      audiences: say('Vardiya amirleri ve yeni başlayanlar', 'Shift leaders and newcomers'),
      references: '',
      specifications: say('Yetişkin eğitimi', 'Teaching adults'),
      jobExperiences: null,
    },
    companies: [{ id: 1, text: company.name }],
    professions: [
      { id: 1, text: say('Eğitmenlik', 'Training') },
      { id: 2, text: say('İş güvenliği', 'Safety at work') },
    ],
  });
}

/** Those who teach, and what people write to them. */
export const instructors: Area = (router) => {
  const { get, post } = userRoutes(router);
  get(
    'instructors/GetById/:id',
    onNewServers((call) => answerProfile(call, call.request.params.id)),
  );
  get(
    'instructors',
    onOldServers((call) => answerProfile(call, call.request.query.get('id'))),
  );
  post('messages/SendMessageToInstructor', ({ request }) => {
    const { receiverID, body } = request.body as { receiverID: unknown; body: unknown };
    // The receiver is looked up before the text is examined, so an unknown one gives 404 even if
    // the body is no string.
    if (!findInstructor(receiverID)) return refusal('No such instructor.', 404);
    return typeof body === 'string' ? json(true) : refusal('A message is a text.', 400);
  });
};

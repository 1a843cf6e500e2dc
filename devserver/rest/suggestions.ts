import type { ActivityRecord } from '../../src/net/records';
import { activityInList, canRegister } from '../learning/activities';
import { json } from '../replies';
import type { Area } from '../router';
import { refusal, userRoutes } from './routes';

const suggested = (activity: ActivityRecord) => ({
  id: activity.id,
  referenceID: activity.id,
  objectID: activity.objectID,
  objectType: 'ACTIVITY',
  recommendationCode: `SIM-${activity.id}`,
  title: activity.title,
  imageFileName: activity.imageFileName,
  largeImageFileName: activity.largeImageFileName,
  expectedDuration: activity.activityExpectedDuration,
  expectedDurationDay: 0,
  numberOfLikes: activity.likeCount,
  userHasLiked: activity.userHasLiked,
  isMandatory: activity.isMandatory ?? false,
  isNew: activity.isNew ?? false,
  isRegistered: false,
});

/** Other training that a user may like to begin: similar things first. */
export const suggestions: Area = (router) => {
  const { get, put } = userRoutes(router);

  get('recommends/GetRecommendedSimilarCourses', (call) => {
    const { world, company, request } = call;
    const activities = world.activities.get(company.code) ?? [];
    const reference = Number(request.query.get('referenceID'));
    const topicOf = (id: number) =>
      activities.find(({ record }) => record.id === id)?.record.activityCategories?.[0]?.title;
    const isSimilar = (id: number) => Number(topicOf(id) === topicOf(reference));
    const skip = Number(request.query.get('skip'));
    const objectItems = activities
      .filter((activity) => activity.record.id !== reference && canRegister(call, activity))
      .map((activity) => suggested(activityInList(call, activity)))
      .sort((one, other) => isSimilar(other.id) - isSimilar(one.id))
      .slice(skip, skip + Number(request.query.get('take') ?? 5));
    return json({ objectList: { id: 0, objectItems } });
  });

  put('recommends/View', ({ request }) =>
    Array.isArray(request.body) ? json(true) : refusal('No codes.', 400),
  );
  put('recommends/Click', ({ request }) =>
    request.query.has('recommendID') ? json(true) : refusal('No code.', 400),
  );
};

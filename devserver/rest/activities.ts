import { unitsIn, type Activity } from '../company/courses/model';
import { featuredListsOf } from '../company/featuredLists';
import { isShownTo, wholeActivity } from '../learning/activities';
import { enrolmentOf, findActivity } from '../learning/enrolments';
import { finishersOf, nearlyDone } from '../learning/finishers';
import { listFor } from '../learning/lists';
import { rulesFor } from '../learning/progress';
import { register } from '../learning/registration';
import { json, type Reply } from '../replies';
import type { Area } from '../router';
import { isOldServer, onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

const unknown = () => refusal('No such activity.', 404);

/** Answers about an activity that the company has. */
const about =
  (id: (call: Call) => string | null | undefined, answer: (call: Call, found: Activity) => Reply) =>
  (call: Call): Reply => {
    const found = findActivity(call.world, call.company, id(call));
    return found ? answer(call, found) : unknown();
  };
const inPath = ({ request }: Call) => request.params.id;
const inQuery = (name: string) => (call: Call) => call.request.query.get(name);

const stateOf = ({ world, person }: Call, activity: Activity) =>
  enrolmentOf(world, person, activity).state;

/** The first view is only for participants; the other also for those who may register. */
function answerActivity(call: Call, id: string | null | undefined) {
  const { world, company, request } = call;
  const found = findActivity(world, company, id);
  const state = found && stateOf(call, found);
  const isShown =
    request.query.get('registerable') === 'true'
      ? found && isShownTo(call, found)
      : state === 'registered';
  return json({ activityList: { activity: found && isShown ? wholeActivity(call, found) : null } });
}

function answerApprovals(call: Call) {
  const waiting = (call.world.activities.get(call.company.code) ?? []).filter(
    (activity) => stateOf(call, activity) === 'waiting',
  );
  return json({ activities: waiting.map(({ record }) => ({ id: record.id, approveStatus: 2 })) });
}

const answerRegistration = (call: Call, activity: Activity) =>
  json(register(call, activity, call.request.query.get('reset') !== 'false'));

export const activities: Area = (router) => {
  const { get, put, delete: remove } = userRoutes(router);

  get('activities', (call) => {
    const { query } = call.request;
    if (isOldServer(call)) {
      if (query.has('id')) return answerActivity(call, query.get('id'));
      if (query.has('export')) return answerApprovals(call);
    }
    const activityList = listFor(call);
    return activityList ? json({ activityList }) : refusal('No such list.', 404);
  });
  get('activityLists', ({ company }) =>
    json({
      activityLists: featuredListsOf(company).map(({ id, objectID, title }) => ({
        ...{ id, objectID, title },
      })),
    }),
  );
  get(
    'activities/GetById',
    onNewServers((call) => answerActivity(call, inQuery('id')(call))),
  );
  get('activities/GetByExport', onNewServers(answerApprovals));
  get(
    'activities/:id',
    onOldServers((call) => answerActivity(call, inPath(call))),
  );

  put('activities/:id', onNewServers(about(inPath, answerRegistration)));
  put('activities', onOldServers(about(inQuery('id'), answerRegistration)));
  remove(
    'activities/:id',
    about(inPath, (call, activity) => {
      const enrolment = enrolmentOf(call.world, call.person, activity);
      if (enrolment.state !== 'registered') return refusal('Not registered.', 409);
      // With a unit, it is only an attempt at an exam that goes.
      const unitID = call.request.query.get('unitID');
      if (unitID) {
        const unit = unitsIn(activity.content).find(
          ({ record }) => String(record.unitID) === unitID,
        );
        const reached = unit && enrolment.progress.get(unit.record.id);
        if (!reached) return refusal('No such attempt.', 404);
        if (reached.completionStatus !== 1) return refusal('The exam is not finished.', 409);
        enrolment.progress.delete(unit.record.id);
        return json(true);
      }
      if (activity.record.isMandatory) return refusal('This training is compulsory.', 403);
      enrolment.state = 'none';
      return json(true);
    }),
  );

  get(
    'activities/GetUserActivityState',
    about(inQuery('activityID'), (call, activity) => json(rulesFor(call, activity))),
  );
  get(
    'activities/GetActivityCompletedUsers',
    about(inQuery('activityID'), (call, activity) => json(finishersOf(call, activity))),
  );
  get('activities/GetMostComplationRatedActivity', (call) =>
    json({ activity: nearlyDone(call) ?? null }),
  );
  get(
    'activities/GetActivityResources',
    about(inQuery('activityID'), (call, activity) => {
      const resources = stateOf(call, activity) === 'registered' ? activity.resources : [];
      const whole = (path?: string | null) => path && new URL(path, call.address).href;
      return json({
        attachments: resources.map((file) => ({ ...file, fileUrl: whole(file.fileUrl) })),
      });
    }),
  );
};

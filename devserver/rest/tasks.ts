import type { AttachmentRecord } from '../../src/net/records';
import type { UserUnit } from '../../src/net/tasks';
import type { Activity, Unit } from '../company/courses/model';
import { enrolmentOf, findUnit } from '../learning/enrolments';
import { evaluator, handedInFor, setCompletion, taskFacts } from '../learning/tasks';
import { unitFor } from '../learning/units';
import { json, type Reply } from '../replies';
import type { Area } from '../router';
import { attachmentOf } from './files';
import { refusal, userRoutes, type Call } from './routes';

interface Task {
  activity: Activity;
  unit: Unit;
}

const missing = () => refusal('No such task.', 404);

/** A task of an activity that the user takes part in. */
function findTask({ world, company, person }: Call, unitID: number): Task | undefined {
  const found = findUnit(world, company, ({ id, task }) => id === unitID && Boolean(task));
  const takesPart = found && enrolmentOf(world, person, found.activity).state === 'registered';
  return takesPart ? found : undefined;
}

function detail(call: Call, { activity, unit }: Task): Reply {
  const { task, ...record } = unitFor(call, activity, unit);
  const { description, files = [] } = unit.assignment ?? {};
  const { userID: _, unitID: __, ...userUnit } = handedInFor(call, unit);
  const sent = (userUnit.files ?? []).flatMap((id) => attachmentOf(call, id) ?? []);
  const whole = (file: AttachmentRecord) => ({
    ...file,
    fileUrl: new URL(file.fileUrl!, call.address).href,
  });
  return json({
    units: [
      {
        ...record,
        ...taskFacts(activity, unit.record),
        description,
        files: files.map(({ id }) => id),
        evaluator: task?.completionType === 0 ? evaluator.id : null,
      },
    ],
    tasks: [task],
    taskTypes: [task?.type],
    userUnit: { ...userUnit, completionStatus: record.completionStatus },
    attachments: [...files.map(whole), ...sent],
    users: [evaluator],
  });
}

/** The task of what the user has handed in. */
function taskOf(call: Call, handedInID: unknown) {
  const { world, person } = call;
  const handedIn = world.handedIn.find(
    ({ id, userID }) => id === Number(handedInID) && userID === person.userID,
  );
  const task = handedIn && findTask(call, handedIn.unitID);
  return task && { ...task, handedIn };
}

/** Answers 1 when it has done something. */
const make = (isDone: boolean) => (call: Call) => {
  const found = taskOf(call, (call.request.body as unknown[])[0]);
  if (found?.unit.record.task?.completionType !== 1) return json(0);
  setCompletion(call, found.activity, found.unit, isDone);
  return json(1);
};

export const tasks: Area = (router) => {
  const { get, post, put } = userRoutes(router);

  get('userUnits', (call) => {
    const found = findTask(call, Number(call.request.query.get('unitID')));
    return found ? detail(call, found) : missing();
  });

  put('userUnits/:id', (call) => {
    const found = taskOf(call, call.request.params.id);
    if (!found) return missing();
    const { description, files } = (call.request.body as { userUnit: UserUnit }).userUnit;
    const areOwn = files?.every((id) => call.world.uploads.get(id)?.userID === call.person.userID);
    if (!areOwn) return refusal('No such file.', 400);
    const { activity, unit, handedIn } = found;
    Object.assign(handedIn, { description: description?.replace(/\n/g, '<br />'), files });
    const { progress } = enrolmentOf(call.world, call.person, activity);
    if (!progress.has(unit.record.id)) setCompletion(call, activity, unit, false);
    return detail(call, found);
  });

  post('userUnits/make/Complete', make(true));
  post('userUnits/make/Reset', make(false));
};

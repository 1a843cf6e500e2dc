import { dataOf } from './calls';
import { routeAddQueryParamater } from './query';
import type { AttachmentRecord, AuthorRecord, UnitRecord, UnitTask } from './records';
import { recordsOf, textOf } from './recordsOf';
import { restApi } from './rest';

/** What the user hands in. */
export interface UserUnit {
  id: number;
  description?: string | null;
  /** Ids of attachments; none until something was saved. */
  files?: number[] | null;
  user: unknown;
  unit: unknown;
  completionStatus?: number;
}

export interface TaskUnit extends Omit<UnitRecord, 'task' | 'unitType' | 'evaluator'> {
  /** HTML. */
  description?: string | null;
  /** Ids of the attachments that belong to the task. */
  files?: number[] | null;
  /** The id of who evaluates it. */
  evaluator?: number | null;
}

export interface TaskDetailRecord {
  /** The task's own comes first in each of these lists. */
  units: [TaskUnit, ...TaskUnit[]];
  tasks: UnitTask[];
  taskTypes: { name?: string | null }[];
  userUnit?: UserUnit | null;
  /** Those of the task and of what was handed in. */
  attachments: AttachmentRecord[];
  users: AuthorRecord[];
}

const route = (unitID: number) => routeAddQueryParamater('/userUnits', { unitID });

/** Takes the unit's `id`. Fails where the server knows no such task. */
export async function getTaskDetail(unitID: number): Promise<TaskDetailRecord> {
  const reply = await restApi.get<Partial<TaskDetailRecord> | null>(route(unitID));
  const { units, tasks, taskTypes, attachments, users, ...rest } = reply.data ?? {};
  const [unit, ...others] = recordsOf(units);
  if (!unit) throw reply;
  return {
    ...rest,
    units: [{ ...unit, description: textOf(unit.description) }, ...others],
    tasks: recordsOf(tasks),
    taskTypes: recordsOf(taskTypes),
    attachments: recordsOf(attachments),
    users: recordsOf(users),
  };
}

async function make(action: 'Complete' | 'Reset', userUnitId: number): Promise<unknown> {
  const { data } = await restApi.post<unknown>(`/userUnits/make/${action}`, [userUnitId]);
  if (String(data) !== '1') throw data;
  return data;
}
/** Both reject with the server's answer when it did nothing. */
export const completeTask = (userUnitId: number) => make('Complete', userUnitId);
export const takeBackTask = (userUnitId: number) => make('Reset', userUnitId);

export const sendTask = (
  userUnitId: number,
  userUnit: Pick<UserUnit, 'description' | 'unit' | 'user' | 'files'>,
) => dataOf(restApi.put<unknown>(`/userUnits/${encodeURIComponent(userUnitId)}`, { userUnit }));

export interface FileAnnouncement {
  /** MIME type. */
  type: string;
  name: string;
  /** Bytes. */
  size: number;
}
interface UploadAnswer {
  isSuccess: boolean | number;
  message?: string;
}

/** Announces a file of a task; rejects with the server's answer when it won't take it. */
export async function checkFileCanUpload({ type, name, size }: FileAnnouncement) {
  const query = { contType: type, fileName: name, fileLength: size };
  const { data } = await restApi.post<UploadAnswer | null>(routeAddQueryParamater('/files', query));
  if (Number(data?.isSuccess) !== 1) throw data;
  return data;
}

export const getAttachmentInfo = (fileId: number) =>
  dataOf(
    restApi.get<{ attachment: AttachmentRecord }>(`/attachments/${encodeURIComponent(fileId)}`),
  );

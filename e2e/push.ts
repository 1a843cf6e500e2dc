import assert from 'node:assert/strict';
import type { DevServer } from '../devserver';

/** Sends somebody a push. In the app it is as if they had tapped it. */
export async function push({ url }: DevServer, user: number, objectInfo: object) {
  const headers = { 'Content-Type': 'application/json' };
  const body = JSON.stringify({ user, objectInfo });
  const sent = await fetch(`${url}/__dev/push`, { method: 'POST', headers, body });
  assert.equal(sent.status, 200);
}

import assert from 'node:assert/strict';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, button, open, signIn } from './signIn';

flow('a participant writes to who teaches the class', {}, async ({ page, server }) => {
  await signIn(page, addReader(server));
  await open(page, 'ActivityDetail', { activityId: 1003 });
  await button(page, english.allSessions).tap();
  await page.getByText('Hakan Tunç').last().tap();
  await seen(page.getByText(english.cv));
  await button(page, `${english.sendMessageToInstructor}...`).tap();
  const body = ' Hocam, <b>eldiven</b> lazım mı?\nشكرا 北京 👋 ';
  await page.getByPlaceholder(english.messagePlaceholder).fill(body);
  await button(page, english.send).tap();
  await seen(page.getByText(english.messageSendedBody));
  const [message] = server.arrived('/*/messages/SendMessageToInstructor');
  assert.deepEqual(message?.body, { subject: '', receiverID: 901, body, activeUnitID: 2003001 });
});

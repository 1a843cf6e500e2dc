import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enter } from './courses';
import { addReader, button, open, signIn, tabs } from './signIn';
import { attachAll, field, share } from './writer';

async function write(page: Page, text: string) {
  await field(page).pressSequentially(text);
  await share(page);
  await field(page).waitFor({ state: 'detached' });
}

const menu = (page: Page, place: number) => button(page, english.other).nth(place).tap();
const heart = (page: Page) => page.getByRole('checkbox', { name: english.likes }).first();

flow(
  'under an activity people write, answer, like, edit, complain and delete',
  { expectedErrors: [/ERR_FAILED/] },
  async (app) => {
    const { page, server } = app;
    const activity = await enter(app, 1001);
    // The award for a first like would cover the screen.
    for (const had of server.world.awards.values()) had.add('good-taste');
    const item = { objectID: activity.record.objectID };
    const openComments = () => open(page, 'CommentsMain', { item, forActivity: true });
    await openComments();
    await seen(page.getByText('@Murat Özdemir'));
    await menu(page, 0);
    await button(page, english.complain!).tap();
    await page.getByPlaceholder(english.complainWhy!).fill('Not for here');
    await button(page, english.send).tap();
    await seen(page.getByText(english.complainDelivered!));
    await button(page, english.ok).tap();
    assert.equal(server.world.complaints.at(-1)?.text, 'Not for here');

    await page.getByText(`${english.writeComment}...`).tap();
    await field(page).pressSequentially('a < b & C# @elif k');
    await button(page, 'Elif Kaya').first().tap();
    await attachAll(page);
    const { comments } = server.world;
    const count = comments.length;
    await page.context().route('**/AddComment', (route) => route.abort(), { times: 1 });
    await share(page);
    await button(page, english.ok).tap();
    assert.equal(await field(page).inputValue(), 'a < b & C# @Elif Kaya');
    await share(page);
    await field(page).waitFor({ state: 'detached' });
    await seen(page.getByRole('link', { name: '@Elif Kaya' }));
    const comment = comments.at(-1)!;
    const { text, files } = structuredClone(comment);
    assert.match(text, /^<p>a &lt; b &amp; C# @\[1#\d+#Elif Kaya#[\w-]{36}#\d+\]<\/p>$/);
    assert.deepEqual([comments.length, files.length], [count + 1, 3]);

    await heart(page).tap();
    await seen(page.getByText(`1 ${english.likes}`).first());
    await button(page, `0 ${english.comments}`).first().tap();
    await write(page, 'So it is.');
    await menu(page, 0);
    await button(page, english.fix).tap();
    assert.equal(await field(page).inputValue(), 'a < b & C# @Elif Kaya');
    await field(page).press('End');
    await write(page, '!');
    assert.equal(comment.text, text.replace('</p>', '!</p>'));
    assert.deepEqual(comment.files, files);

    await page.reload();
    await seen(tabs(page));
    await openComments();
    await seen(page.getByText('a < b & C#').first());
    await seen(page.getByText('list.txt'));
    await seen(page.getByText(`1 ${english.comments}`).first());
    assert.equal(await heart(page).getAttribute('aria-checked'), 'true');

    // The answer goes from its own page.
    await page.getByText('So it is.').tap();
    await seen(page.getByRole('heading', { name: /Deniz/ }));
    await menu(page, -1);
    await button(page, english.delete).tap();
    await button(page, english.delete).tap();
    await page.getByText('So it is.').first().waitFor({ state: 'detached' });
    await seen(page.getByText('a < b & C#').first());
  },
);

flow('on a wall people answer, see who likes it, and comment from the post', {}, async (app) => {
  const { page, server } = app;
  const person = addReader(server);
  const group = server.world.groups.get('anadolucam')!.find(({ id }) => id === 501)!;
  group.posts.splice(0, 1, ...group.posts.splice(1, 1));
  const [post] = group.posts;
  Object.assign(post!, { text: 'Rain tomorrow?', isHtml: false });
  await signIn(page, person);
  await open(page, 'SocialgroupContent', { socialgroupId: 501, title: 'Hikers' });

  await page.getByText('Rain tomorrow?').tap();
  await seen(page.getByText(english.postDetail));
  await page.getByText(`${english.writeComment}...`).tap();
  await write(page, 'Only a little.');
  await button(page, `0 ${english.answer}`).first().tap();
  await write(page, 'Then I come.');
  await seen(page.getByText('Then I come.'));
  const [comment] = post!.comments;
  assert.match(comment!.comments[0]!.text, /Then I come/);

  await heart(page).tap();
  await page
    .getByText(new RegExp(`^\\d+ ${english.likes}$`))
    .first()
    .tap();
  await seen(page.getByText(`${person.userName} ${person.userSurname}`).last());
});

import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, scrollTo, seen } from './app';
import { enter } from './courses';
import { addReader, button, open, signIn } from './signIn';
import { field, share } from './writer';

const below = (page: Page, text: string, name: string) =>
  button(page, name)
    .and(page.locator(`:below(:text("${text}"))`))
    .first();

async function write(page: Page, text: string) {
  await field(page).pressSequentially(text);
  await share(page);
  await field(page).waitFor({ state: 'detached' });
  await seen(page.getByText(text, { exact: true }));
}

const expectedErrors = [/video\/V0\)/];

flow(
  'what somebody adds to a group is in view, however far they had read',
  { expectedErrors },
  async (app) => {
    const { page, server } = app;
    const person = addReader(server);
    const group = server.world.groups.get('anadolucam')!.find(({ id }) => id === 501)!;
    for (const post of group.posts.slice(0, 3)) post.isPinned = true;
    const [model] = group.posts;
    const far = { ...model!, id: 7001, objectID: 6_007_001, isPinned: false, isHtml: false };
    Object.assign(far, {
      text: 'Who drives?',
      pictures: [],
      files: [],
      comments: [],
      about: undefined,
    });
    group.posts.splice(15, 0, far);
    await signIn(page, person);
    await open(page, 'SocialgroupContent', { socialgroupId: 501, title: 'Hikers' });

    const post = page.getByText('Who drives?');
    await scrollTo(page, post);
    await below(page, 'Who drives?', `0 ${english.comments}`).tap();
    await write(page, 'I do.');
    await seen(post);
    await below(page, 'I do.', `0 ${english.answer}`).tap();
    await write(page, 'Thanks!');

    await button(page, english.whatToShare).tap();
    await write(page, 'See you on Sunday.');

    const [link] = group.resources;
    group.resources.push(
      ...Array.from({ length: 30 }, (_, place) => ({
        ...link!,
        id: 8000 + place,
        attachmentName: `Map ${place}`,
      })),
    );
    await page.getByRole('tab', { name: english.resources.toUpperCase(), exact: true }).tap();
    await scrollTo(page, page.getByText('Map 29'));
    await button(page, english.addResource).tap();
    await button(page, english.addLink).tap();
    await page.getByPlaceholder('https://...').fill('https://trails.test/');
    await button(page, english.add).tap();
    await seen(page.getByText('https://trails.test/'));
  },
);

flow('an answer under an activity is in view, though others fold away', {}, async (app) => {
  const { page, server } = app;
  const activity = await enter(app, 1001);
  const { comments } = server.world;
  const { objectID } = activity.record;
  const [model] = comments;
  const others = Array.from({ length: 20 }, (_, place) => ({
    ...{
      ...model!,
      about: objectID,
      id: 9000 + place,
      isHtml: false,
      text: `Question ${place}`,
      files: [],
    },
    ...{ companyCode: 'anadolucam', repliesTo: undefined, userUnitID: undefined },
  }));
  const answers = [1, 2, 3].map((place) => ({
    ...others[0]!,
    id: 9100 + place,
    repliesTo: 9002,
    text: `Answer ${place}`,
  }));
  comments.splice(0, Infinity, ...others, ...answers);
  await open(page, 'CommentsMain', { item: { objectID }, forActivity: true });
  await scrollTo(page, page.getByText('Question 2', { exact: true }));
  await button(page, `3 ${english.comments}`).tap();
  await write(page, 'My answer');
  await page.getByText(`${english.writeComment}...`).tap();
  await write(page, 'My question');
});

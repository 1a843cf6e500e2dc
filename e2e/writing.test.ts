import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, button, open, signIn } from './signIn';

const share = (page: Page) => button(page, english.share.toUpperCase());

const picture = (name: string) => ({
  name,
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    '<svg xmlns="http://www.w3.org/2000/svg" width="40" height="30"><path fill="teal" d="M0 0h40v30H0z"/></svg>',
  ),
});
const list = { name: 'list.txt', mimeType: 'text/plain', buffer: Buffer.from('Rope') };

async function attach(page: Page, kind: string, files: (typeof list)[]) {
  await button(page, english.add).tap();
  const chooser = page.waitForEvent('filechooser');
  await button(page, kind).tap();
  await (await chooser).setFiles(files);
}

flow(
  'a post with a mention, pictures, a file and a video outlives a failure and is edited',
  {
    // Some of the stand-in posts show what is gone.
    expectedErrors: [/503/, /404/],
  },
  async ({ page, server }) => {
    await page.context().route(/youtube/, (route) => route.fulfill({ body: 'A video.' }));
    const group = server.world.groups.get('anadolucam')!.find(({ id }) => id === 501)!;
    // The new post is to be seen below the pinned one.
    group.posts[0]!.comments = [];
    await signIn(page, addReader(server, { companyCode: 'anadolucam' }));
    await open(page, 'SocialgroupContent', { socialgroupId: 501 });
    await page.getByText(english.whatToShare).first().tap();

    const field = page.getByRole('textbox', { name: english.whatToShare });
    await field.pressSequentially('a < b & C# @elif k');
    await button(page, 'Elif Kaya').first().tap();
    await field.pressSequentially('!');
    await attach(page, english.addPhoto, [picture('1.svg'), picture('2.svg')]);
    await seen(button(page, `${english.delete}: 2 / 2`));
    await attach(page, english.addFile, [list]);
    await button(page, `${english.delete}: list.txt`).waitFor();
    await button(page, english.add).tap();
    await button(page, english.addVideoLink).tap();
    const address = page.getByRole('textbox', { name: english.addVideoLink });
    await address.fill('https://videos.example/1');
    await button(page, english.addThatVideo).tap();
    await address.fill('https://youtu.be/aqz-KE-bpKQ');
    await button(page, english.addThatVideo).tap();
    await button(page, `${english.delete}: ${english.video}`).waitFor();

    server.disturb({ path: '/*/AddPost', status: 503, times: 1 });
    await share(page).tap();
    await button(page, english.ok).tap();
    assert.equal(await field.inputValue(), 'a < b & C# @Elif Kaya!');
    await share(page).tap();
    await seen(page.getByRole('link', { name: '@Elif Kaya' }));

    const post = group.posts[0]!;
    const { text, pictures, files } = structuredClone(post);
    assert.match(text, /^<p>a &lt; b &amp; C# @\[1#5090\d#Elif Kaya#[\w-]{36}#50\d+\]!<\/p>$/);
    assert.deepEqual([pictures.length, files.length], [2, 1]);

    // The pinned post stays above the new one.
    await button(page, english.other).nth(1).tap();
    await button(page, english.fix).tap();
    assert.equal(await field.inputValue(), 'a < b & C# @Elif Kaya!');
    await field.press('End');
    await field.pressSequentially(' :)');
    await share(page).tap();
    await field.waitFor({ state: 'detached' });
    await seen(page.getByText(':)'));
    assert.equal(post.text, text.replace('!</p>', '! :)</p>'));
    assert.deepEqual([post.pictures, post.files], [pictures, files]);
  },
);

import assert from 'node:assert/strict';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, button, open, signIn } from './signIn';
import { attachAll, field as fieldOf, share } from './writer';

flow(
  'a post with a mention, pictures, a file and a video outlives a failure and is edited',
  { expectedErrors: [/503/] },
  async ({ page, server }) => {
    await page.context().route(/youtube/, (route) => route.fulfill({ body: 'A video.' }));
    const group = server.world.groups.get('anadolucam')!.find(({ id }) => id === 501)!;
    group.posts.splice(0);
    await signIn(page, addReader(server, { companyCode: 'anadolucam' }));
    await open(page, 'SocialgroupContent', { socialgroupId: 501 });
    await page.getByText(english.whatToShare).first().tap();

    const field = fieldOf(page);
    await field.pressSequentially('a < b & C# @elif k');
    await button(page, 'Elif Kaya').first().tap();
    // A name goes whole, and comes back whole.
    await field.press('Backspace');
    assert.equal(await field.inputValue(), 'a < b & C# ');
    await field.press('Control+z');
    assert.equal(await field.inputValue(), 'a < b & C# @Elif Kaya');
    await field.press('End');
    await field.pressSequentially('!');
    await attachAll(page);
    await button(page, english.add).tap();
    await button(page, english.addVideoLink).tap();
    const address = page.getByRole('textbox', { name: english.addVideoLink });
    await address.fill('https://videos.example/1');
    await button(page, english.addThatVideo).tap();
    await address.fill('https://youtu.be/aqz-KE-bpKQ');
    await button(page, english.addThatVideo).tap();
    await button(page, `${english.delete}: ${english.video}`).waitFor();

    server.disturb({ path: '/*/AddPost', status: 503, times: 1 });
    await share(page);
    await button(page, english.ok).tap();
    assert.equal(await field.inputValue(), 'a < b & C# @Elif Kaya!');
    await share(page);
    await seen(page.getByRole('link', { name: '@Elif Kaya' }));

    const post = group.posts[0]!;
    const { text, pictures, files } = structuredClone(post);
    assert.match(text, /^<p>a &lt; b &amp; C# @\[1#\d+#Elif Kaya#[\w-]{36}#\d+\]!<\/p>$/);
    assert.deepEqual([pictures.length, files.length], [2, 1]);

    await button(page, english.other).tap();
    await button(page, english.fix).tap();
    assert.equal(await field.inputValue(), 'a < b & C# @Elif Kaya!');
    await field.press('End');
    await field.pressSequentially(' :)');
    await share(page);
    await field.waitFor({ state: 'detached' });
    await seen(page.getByText(':)'));
    assert.equal(post.text, text.replace('!</p>', '! :)</p>'));
    assert.deepEqual([post.pictures, post.files], [pictures, files]);
  },
);

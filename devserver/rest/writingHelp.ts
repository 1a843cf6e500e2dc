import { photoAddress } from '../keys';
import { everybodyIn } from '../groups/standing';
import { json } from '../replies';
import type { Area } from '../router';
import { groupsOfCompany } from './groups';
import { matches } from './lists';
import { userRoutes, type Call } from './routes';

/** Who and what can be mentioned, by a part of the name. */
function mentionable(call: Call) {
  const { world, company } = call;
  const people = everybodyIn(world, company).map(({ userID, userName, userSurname }) => ({
    ...{ type: 1, referenceID: userID, id: 5_000_000 + userID },
    ...{ value: `${userName} ${userSurname}`, imageUrl: photoAddress(userID) },
  }));
  const groups = groupsOfCompany(call).map(({ id, objectID, title, picture }) => ({
    ...{ type: 6, referenceID: id, id: objectID, value: title, imageUrl: picture },
  }));
  const courses = (world.activities.get(company.code) ?? []).map(({ record }) => ({
    ...{ type: 37, referenceID: record.id, id: record.objectID },
    ...{ value: record.title, imageUrl: record.imageFileName },
  }));
  return [...people, ...groups, ...courses];
}

const sites = [
  [/^https?:\/\/(?:www\.)?youtube\.com\/watch\?v=([\w-]+)/, 'https://www.youtube.com/embed/'],
  [/^https?:\/\/youtu\.be\/([\w-]+)/, 'https://www.youtube.com/embed/'],
  [/^https?:\/\/(?:www\.)?vimeo\.com\/(\d+)/, 'https://player.vimeo.com/video/'],
  [
    /^https?:\/\/(?:www\.)?dailymotion\.com\/video\/(\w+)/,
    'https://geo.dailymotion.com/player.html?video=',
  ],
] as const;

function embedCodeFor(link: string): string {
  for (const [pattern, player] of sites) {
    const id = pattern.exec(link)?.[1];
    if (id) return `<iframe width="560" height="315" src="${player}${id}"></iframe>`;
  }
  return '';
}

/** What the app asks for while somebody writes. */
export const writingHelp: Area = (router) => {
  const { get, post } = userRoutes(router);

  get('socialgroups/GetMentions', (call) => {
    const found = mentionable(call).filter(({ value }) => matches(call, value));
    return json({ searchResult: found.slice(0, 20) });
  });

  get('system/GetEmbedCode', ({ request }) =>
    json({ embedCode: embedCodeFor(request.query.get('link') ?? '') }),
  );

  post('system/GetUserAuthority', ({ request }) => json({ [String(request.body)]: 1 }));
};

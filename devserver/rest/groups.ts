import { groupsOf } from '../company/offers';
import { coverAddress } from '../company/pictures';
import { json } from '../replies';
import type { Area } from '../router';
import { refusal, userRoutes } from './routes';

export const groups: Area = (router) => {
  userRoutes(router).get('socialgroups/group', ({ request, company }) => {
    const id = Number(request.query.get('groupID'));
    const group = groupsOf(company).find((known) => known.id === id);
    if (!group || company.customizations[200] !== '1') return refusal('No such group.', 404);
    const { title, cover, detail } = group;
    const picture = coverAddress(cover);
    return json({
      ...{ Id: id, ObjectId: 6_000_000 + id, Title: title, ImageURL: picture },
      ...{ CoverImageURL: picture, ...detail },
    });
  });
};

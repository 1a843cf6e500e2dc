import { join } from 'node:path';
import { findCompany } from './addresses';
import { instructors } from './company/instructors';
import { portrait } from './company/portraits';
import { photoOwner } from './keys';
import { file, svg, text } from './replies';
import { uploaded } from './rest/files';
import type { Area } from './router';

export const pictures: Area = (router) => {
  router.get('/:company/service/userphoto', ({ query, params }, world) => {
    let userID: number;
    try {
      userID = photoOwner(query.get('u') ?? '');
    } catch {
      return text('The address is wrong.', 400);
    }
    const isMeant = (one: { userID: number }) => one.userID === userID;
    const colleague = [...instructors, ...world.groupColleagues, ...world.rivals].find(isMeant);
    if (colleague) return svg(portrait(colleague.look));
    const owner = world.people.find(isMeant);
    if (!owner || owner.companyCode !== findCompany(world, params.company)?.code)
      return text('No such photo.', 404);
    const own = world.photos.get(userID);
    return own ? uploaded(world, own) : svg(portrait(owner.look));
  });

  for (const theme of ['light', 'dark'])
    router.get(`/:company/logos/${theme}.png`, ({ params }, world) => {
      const company = findCompany(world, params.company);
      return company
        ? file(join(__dirname, 'company/logos', `${company.code}-${theme}.png`))
        : text('No company is served here.', 404);
    });
};

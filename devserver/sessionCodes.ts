import { encodeQR } from 'qr';
import { findCompany } from './addresses';
import { unitsIn } from './company/courses/model';
import { encipher } from './keys';
import { html, text } from './replies';
import type { Area } from './router';

interface Meeting {
  ActivityID: number;
  UnitID: number;
  SessionID: number;
  ActivityName: string;
}

/** What the code at a session's door says; only the app can read it. */
export const sessionCode = (meeting: Meeting): string => encipher(JSON.stringify(meeting));

/** The codes that a company hangs at the doors of its classes, to print or to film. */
export const sessionCodes: Area = (router) => {
  router.get('/:company/sessionCodes', ({ params }, world) => {
    const company = findCompany(world, params.company);
    if (!company) return text('No company is served here.', 404);
    const codes = (world.activities.get(company.code) ?? []).flatMap(({ record, content }) =>
      unitsIn(content).flatMap(({ record: unit }) =>
        (unit.sessions ?? []).map(({ sessionNo, startsOn }) => {
          const code = sessionCode({
            ActivityID: record.id,
            UnitID: unit.unitID,
            SessionID: sessionNo,
            ActivityName: record.title,
          });
          const time = startsOn.replace('T', ' ').slice(0, 16);
          return `<figure style="display: inline-block; margin: 24px; width: 320px">
${encodeQR(code, 'svg')}
<figcaption><b>${record.title}</b><br>${unit.course?.title}, ${sessionNo}<br>${time}</figcaption></figure>`;
        }),
      ),
    );
    return html(`<!doctype html><meta name="viewport" content="width=device-width">
<title>${company.name}</title><body style="font: 17px/1.4 system-ui; text-align: center">${codes.join('')}`);
  });
};

/*
 * Registers the routes for downloads: the file of a unit, a shared table, and the resources of an
 * activity. Only the unit's route changes anything: it enters the completion in the progress of
 * the person named in the path, where the lists and pages then find it.
 */
import { join } from 'node:path';
import { findCompany } from '../addresses';
import { sayFor } from '../company/courses/say';
import { file, html, text } from '../replies';
import type { Area } from '../router';
import { now } from '../now';
import { enrolmentOf, findUnit } from './enrolments';

/** Files to download: those of the units, and the resources of an activity. */
export const fileContents: Area = (router) => {
  // Who has opened the file has completed its unit.
  router.get('/:company/files/:unit/:person', ({ params }, world) => {
    const company = findCompany(world, params.company);
    const found = company && findUnit(world, company, ({ id }) => String(id) === params.unit);
    // Covers an unknown company, an unknown unit and a unit without a file at once.
    if (!found?.unit.record.course?.fileInfo) return text('No such file.', 404);
    const person = world.findPerson(Number(params.person));
    const { state, progress } = enrolmentOf(world, person, found.activity);
    const { id } = found.unit.record;
    // Only the first opening counts, so a later one doesn't move the date. Who isn't registered
    // gets the file as well, but no progress.
    if (state === 'registered' && progress.get(id)?.completionStatus !== 1) {
      const completedOn = now(world).toISOString();
      progress.set(id, { completionStatus: 1, successStatus: 1, completedOn });
    }
    return file(join(__dirname, '../company/files/table.xlsx'));
  });

  router.get('/:company/shared/table.xlsx', () =>
    file(join(__dirname, '../company/files/table.xlsx')),
  );

  router.get('/:company/resources/shift-:number.txt', ({ params }, world) => {
    const company = findCompany(world, params.company);
    if (!company) return text('No such file.', 404);
    const say = sayFor(company);
    return text(
      say(`Vardiya ${params.number}: 07.00-15.00`, `Shift ${params.number}: 07:00-15:00`),
    );
  });
  router.get('/:company/resources/map.html', () =>
    html('<!doctype html><script>window.opener?.alert("!"); document.write(origin)</script>'),
  );
};

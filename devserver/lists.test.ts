import { startDevServer, type DevServer } from './index';
import { issueToken } from './tokens';

let server: DevServer;
beforeAll(async () => void (server = await startDevServer()));
afterAll(() => server.close());

function reader() {
  const person = server.world.addPerson({ companyCode: 'anadolucam' });
  const headers = { 'Access-Token': issueToken(server.world, person, 'rest') };
  return async (path: string) =>
    (await fetch(`${server.url}/anadolucam/api/${path}`, { headers })).json();
}

test('a collection and a list have more than two pages, the last one short', async () => {
  const read = reader();
  const units = async (skip: number) => {
    const reply = await read(`collectionUnits?collectionID=305&skip=${skip}&take=10`);
    return [reply.collectionUnits.length, reply.meta.total];
  };
  expect([await units(0), await units(20), await units(23)]).toEqual([
    [10, 23],
    [3, 23],
    [0, 23],
  ]);
  const items = async (skip: number) =>
    (await read(`ObjectLists/GetListObjects/204?skip=${skip}&take=10`)).objectList.objectItems;
  expect([(await items(10)).length, (await items(20)).length]).toEqual([10, 5]);
});

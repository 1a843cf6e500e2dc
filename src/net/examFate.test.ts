import { isRefusal } from './examFate';

test.each([
  [400, 401, 403, 404, 408, 409, 413, 429, 500, 503].map((status) => ({ response: { status } })),
])("only some answers refuse an exam's request", (...failures) => {
  const refused = failures.filter(isRefusal).map(({ response }) => response.status);
  expect(refused).toEqual([400, 403, 404, 409, 413]);
  expect(isRefusal({ noInternet: true })).toBe(false);
  expect(isRefusal({ sslPinError: true, response: { status: 403 } })).toBe(false);
});

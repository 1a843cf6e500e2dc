import { companyAddress, findCompany } from '../addresses';
import type { Company } from '../company/companies';
import type { Person } from '../company/people';
import { json, type Reply } from '../replies';
import type { DevRequest, Router } from '../router';
import { hasRunOut } from '../tokens';
import type { World } from '../world';

/** A request to a company's REST service. */
export interface OpenCall {
  request: DevRequest;
  world: World;
  company: Company;
  /** The company's web address. */
  address: string;
}
/** The same, of somebody who is signed in. */
export interface Call extends OpenCall {
  person: Person;
  token: string;
}

/** As the service words its refusals. */
export const refusal = (Message: string, status: number): Reply => json({ Message }, status);
const refused = () => refusal('Authorization has been denied for this request.', 401);

const methods = ['get', 'post', 'put', 'delete'] as const;
type Routes<C> = Record<
  (typeof methods)[number],
  (path: string, answer: (call: C) => Reply) => void
>;

function routes<C>(router: Router, serve: (call: OpenCall, answer: (call: C) => Reply) => Reply) {
  const add = (method: (typeof methods)[number]) => (path: string, answer: (call: C) => Reply) =>
    router[method](`/:company/api/${path}`, (request, world) => {
      const company = findCompany(world, request.params.company);
      if (!company) return refusal('No company is served here.', 404);
      const address = companyAddress(request, company);
      return serve({ request, world, company, address }, answer);
    });
  return Object.fromEntries(methods.map((method) => [method, add(method)])) as Routes<C>;
}

/** Routes that need no sign-in. */
export const openRoutes = (router: Router) =>
  routes<OpenCall>(router, (call, answer) => answer(call));

/** Routes for whoever has an access token; one that has run out can be renewed, others can't. */
export const userRoutes = (router: Router) =>
  routes<Call>(router, (call, answer) => {
    const { request, world, company } = call;
    const token = String(request.headers['access-token'] ?? '');
    if (!token) return refused();
    const issued = world.tokens.get(token);
    const person = issued?.service === 'rest' && world.findPerson(issued.userID);
    if (!person || person.companyCode !== company.code) return json('InvalidToken', 500);
    return hasRunOut(world, issued) ? refused() : answer({ ...call, person, token });
  });

export const isOldServer = ({ company }: OpenCall): boolean => company.customizations[343] !== '1';

const onlyWhen =
  (isThere: (call: OpenCall) => boolean) =>
  <C extends OpenCall>(answer: (call: C) => Reply) =>
  (call: C): Reply =>
    isThere(call) ? answer(call) : refusal('No such route.', 404);

/** Old servers lack the newer routes, new ones have dropped some. */
export const onOldServers = onlyWhen(isOldServer);
export const onNewServers = onlyWhen((call) => !isOldServer(call));

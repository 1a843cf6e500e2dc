import { companyAddress, findCompany } from './addresses';
import { edition } from './keys';
import { html, moved, text } from './replies';
import type { Area, DevRequest } from './router';
import { signInOperations } from './soap/signIn';
import { issueToken } from './tokens';

const escape = (value: string) =>
  value.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('"', '&quot;');

/** A browser doesn't let the app look into a frame: the page tells what a phone's app would see. */
const report = `<script>
  const tell = (text) => parent.postMessage({ address: location.href, text }, '*');
  tell();
  addEventListener('load', () => tell(document.body.textContent));
</script>`;

const page = (title: string, body: string) =>
  html(`<!doctype html><html><head><meta name="viewport" content="width=device-width">
<title>${escape(title)}</title>${report}<style>
  body { font: 17px/1.4 system-ui; margin: 0; padding: 40px 24px; color: #1c2733 }
  form { display: grid; gap: 14px; max-width: 22em; margin: auto }
  h1 { font-size: 24px; margin: 0 } p { margin: 0; color: #5a6672 }
  [role=alert] { color: #c0262d }
  input, button { font: inherit; padding: 13px; border-radius: 8px; border: 1px solid #aab4be }
  button { background: #1f5f8b; color: white; border: 0; font-weight: 600 }
</style></head><body>${body}</body></html>`);

function loginPage(companyName: string, wrong = false) {
  return page(
    companyName,
    `<form method="post"><h1>${escape(companyName)}</h1><p>One account for all our systems</p>
${wrong ? '<p role="alert">The account or the password is wrong.</p>' : ''}
<input name="account" aria-label="Account" placeholder="Account" autocapitalize="none">
<input name="password" aria-label="Password" placeholder="Password" type="password">
<button>Sign in</button></form>`,
  );
}

/** The customers' own sign-in: their identity provider, and the pages that lead there and back. */
export const saml: Area = (router) => {
  router.get('/:company/aspx/saml2/index.aspx', ({ params }, world) => {
    const company = findCompany(world, params.company);
    return company?.beforeLogin[248] === 1
      ? moved(`/identity/login/${company.code}`)
      : text('This company has no single sign-on.', 404);
  });

  router.get('/identity/login/:company', ({ params }, world) => {
    const company = findCompany(world, params.company);
    return company ? loginPage(company.name) : text('No such company.', 404);
  });

  router.post('/identity/login/:company', ({ params, body }, world) => {
    const company = findCompany(world, params.company);
    if (!company) return text('No such company.', 404);
    const { account, password } = body as Record<string, string>;
    const person = world.people.find(
      (one) =>
        one.companyCode === company.code && one.userCode === account && one.password === password,
    );
    if (!person) return loginPage(company.name, true);
    const ticket = encodeURIComponent(issueToken(world, person, 'link'));
    return moved(`/identity/http-redirect/${company.code}?ticket=${ticket}`);
  });

  router.get('/identity/http-redirect/:company', (request, world) => {
    const company = findCompany(world, request.params.company);
    if (!company) return text('No such company.', 404);
    const ticket = encodeURIComponent(request.query.get('ticket') ?? '');
    const end = `${companyAddress(request, company)}aspx/saml2/login_saml.aspx?ticket=${ticket}`;
    return page('Signing in', `<meta http-equiv="refresh" content="0;url=${escape(end)}">`);
  });

  router.get('/:company/aspx/saml2/login_saml.aspx', (request: DevRequest, world) => {
    const company = findCompany(world, request.params.company);
    if (!company) return text('No such company.', 404);
    const users = signInOperations.CheckSSOToken!(
      { WebServiceKey: edition.webServiceKey, userToken: request.query.get('ticket') ?? '' },
      { world, company, address: companyAddress(request, company) },
    );
    return page('Signed in', escape(users));
  });
};

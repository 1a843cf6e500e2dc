import { createInterface } from 'node:readline';
import { freePort, start, stop } from './tools.mjs';

/** Starts the stand-in servers, for this computer alone unless a host is named. */
export async function startServers(host = '127.0.0.1') {
  const env = { HOST: host, PORT: String(await freePort(4700)) };
  const server = start(['--import', 'tsx', 'devserver/main.ts'], { env });
  server.stderr.pipe(process.stderr);
  server.once('close', () => stop('The stand-in servers have ended.'));
  const lines = createInterface(server.stdout);
  return new Promise((resolve) => lines.once('line', (line) => resolve(JSON.parse(line))));
}

/** `artBase` is set by `EDITION_ART_BASE`. */
export const asEnvironment = (edition) =>
  Object.fromEntries(
    Object.entries(edition).map(([name, value]) => [
      `EDITION_${name.replace(/[A-Z]/g, '_$&').toUpperCase()}`,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  );

/** What somebody needs to look around: where the servers are and who can sign in. */
export function introduce({ url, accounts }) {
  const rows = accounts.map((account) => [
    account.company,
    account.user,
    account.password,
    `${account.name}, ${account.remark}`,
  ]);
  const widths = [0, 1, 2].map((column) => Math.max(...rows.map((row) => row[column].length)));
  const table = rows.map((row) =>
    row.map((text, column) => text.padEnd(widths[column] ?? 0)).join('   '),
  );
  return `The stand-in servers are at ${url}

Accounts to try (company code, user, password):
  ${table.join('\n  ')}

Ctrl-C ends everything.
`;
}

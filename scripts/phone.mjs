import { networkInterfaces } from 'node:os';
import { asEnvironment, introduce, startServers } from './servers.mjs';
import { installPackages, start, tools } from './tools.mjs';

installPackages();

// To a phone, localhost is the phone itself.
const address = Object.values(networkInterfaces())
  .flat()
  .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

const [system, ...options] = process.argv.slice(2);
const servers = await startServers(address);
console.log(`\n${introduce(servers)}`);

const app = start([tools.expo, `run:${system}`, ...options], {
  env: asEnvironment(servers.edition),
  stdio: 'inherit',
});
app.once('close', (code) => process.exit(code ?? 1));

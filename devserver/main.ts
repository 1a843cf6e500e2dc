import { accounts } from './about';
import { editionFor } from './edition';
import { startDevServer } from './index';

// scripts/start.mjs reads the first line of output.
startDevServer({ port: Number(process.env.PORT ?? 0), host: process.env.HOST }).then(
  ({ url, world }) =>
    console.log(JSON.stringify({ url, edition: editionFor(url), accounts: accounts(world) })),
  (error: unknown) => {
    console.error(`The stand-in servers didn't start: ${String(error)}`);
    process.exit(1);
  },
);

import { findBrowser, run, setUp } from './setup.mjs';

// npm run journeys -- menu: builds the client, and runs the journeys whose path holds that word.
setUp();
const env = { ...process.env, CHROMIUM: await findBrowser() };
const built = run('npx', ['vite', 'build', '--logLevel', 'warn']);
process.exit(
  built || run('npx', ['vitest', 'run', '--project', 'journeys', ...process.argv.slice(2)], { env }),
);

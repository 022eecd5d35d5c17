import { buildApart, findBrowser, run, setUp } from './setup.mjs';

// npm run journeys -- menu: builds the client, and runs the journeys whose path holds that word.
setUp();
process.env.CHROMIUM = await findBrowser();
process.exit(
  buildApart() ? run('npx', ['vitest', 'run', '--project', 'journeys', ...process.argv.slice(2)]) : 1,
);

import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { BUILD, buildApart, findBrowser, INSTALLED_APP, run, setUp } from './setup.mjs';

// npm run journeys -- menu: builds the client, and runs the journeys whose path contains that word.
setUp();
process.env.CHROMIUM = await findBrowser();
const app = spawn('npx', BUILD, {
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env: { ...process.env, ...INSTALLED_APP },
});
const appBuilt = once(app, 'close');
const isBuilt = buildApart() && (await appBuilt)[0] === 0;
process.exit(isBuilt ? run('npx', ['vitest', 'run', '--project', 'journeys', ...process.argv.slice(2)]) : 1);

import { buildApart, findBrowser, run, setUp } from './setup.mjs';

// Builds the client, and runs scripts that open it on a demo of their own: measurements, pictures for the landing pages.
setUp();
process.env.CHROMIUM = await findBrowser();
const isOk = buildApart() && process.argv.slice(2).every((script) => run('npx', ['tsx', script]) === 0);
process.exit(isOk ? 0 : 1);

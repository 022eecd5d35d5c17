import { buildApart, findBrowser, run, setUp } from './setup.mjs';

// Builds the client, and runs scripts that open it on a demo of their own: measurements, pictures for the landing pages.
setUp();
process.env.CHROMIUM = await findBrowser();
const given = process.argv.slice(2);
const scripts = given.filter((word) => word.endsWith('.ts'));
const words = given.filter((word) => !scripts.includes(word));
const isOk = buildApart() && scripts.every((script) => run('npx', ['tsx', script, ...words]) === 0);
process.exit(isOk ? 0 : 1);

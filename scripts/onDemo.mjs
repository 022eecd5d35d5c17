import { buildApart, findBrowser, run, setUp } from './setup.mjs';

// Builds the client, and runs scripts that open it with their own demo: benchmarks, or pictures for landing pages.
setUp();
process.env.CHROMIUM = await findBrowser();
const given = process.argv.slice(2);
const scripts = given.filter((word) => word.endsWith('.ts'));
const words = given.filter((word) => !scripts.includes(word));
const isBuilt = buildApart();
const failed = scripts.filter((script) => !isBuilt || run('npx', ['tsx', script, ...words]) !== 0);
if (failed.length > 0) console.log(`✗ ${failed.join(', ')}`);
process.exit(failed.length);

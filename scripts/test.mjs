import { execFile } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { promisify } from 'node:util';
import { BUILD, findBrowser, run, setUp } from './setup.mjs';

// npm test: everything that must hold, quickest first. The last lines name what failed, and the very last one counts.
setUp();

let passed = 0;
const failures = [];
const unsteady = [];

/** More failed files than this are no accident of timing. */
const MOST_REPEATED_FILES = 2;
const MOST_LINES = 10;
const REPORT = 'node_modules/.test-report.json';

async function timed(name, work) {
  const start = Date.now();
  const isOk = await work();
  console.log(`${isOk ? '✓' : '✗'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)\n`);
  return isOk;
}

/** Its output comes in one piece when it ends. The part that matters is told again at the end of all. */
function check(name, ...command) {
  return timed(name, async () => {
    const options = { shell: process.platform === 'win32', maxBuffer: Infinity };
    const ended = await promisify(execFile)('npx', command, options).catch((failure) => failure);
    const output = `${ended.stdout}${ended.stderr}`;
    const isOk = !(ended instanceof Error);
    process.stdout.write(output);
    if (isOk) passed += 1;
    else {
      const lines = output.split('\n').filter((line) => line.trim());
      failures.push(`${name}: ${lines.slice(0, MOST_LINES).join('\n  ')}`);
    }
    return isOk;
  });
}

/** The answer is what testReport.mjs has written: for each file how many tests have passed, and which have failed. */
async function runTests(name, filters, env) {
  rmSync(REPORT, { force: true });
  const args = ['vitest', 'run', ...filters, '--reporter=default', '--reporter=./scripts/testReport.mjs'];
  const isOk = await timed(
    name,
    () => run('npx', args, { env: { ...process.env, ...env, TEST_REPORT: REPORT } }) === 0,
  );
  const files = existsSync(REPORT) ? JSON.parse(readFileSync(REPORT, 'utf8')) : {};
  const isExplained = isOk || Object.values(files).some((file) => file.failures.length > 0);
  return isExplained
    ? files
    : { ...files, '': { passed: 0, failures: [`${name}: the runner itself failed`] } };
}

/** A busy machine can make a test miss its moment. Its file gets one more run, and is named for mending. */
async function checkTests(name, project, env) {
  const files = await runTests(name, ['--project', project], env);
  const red = Object.keys(files).filter((path) => files[path].failures.length > 0);
  if (red.length > 0 && red.length <= MOST_REPEATED_FILES && red.every(Boolean)) {
    const first = red.flatMap((path) => files[path].failures);
    Object.assign(files, await runTests(`failed ${name}, once more`, ['--project', project, ...red], env));
    if (red.every((path) => files[path].failures.length === 0)) unsteady.push(...first);
  }
  for (const file of Object.values(files)) {
    passed += file.passed;
    failures.push(...file.failures);
  }
}

process.env.DIST = 'dist-tests';
const [isBuilt] = await Promise.all([
  check('build', ...BUILD),
  check('types', 'tsc', '--noEmit'),
  check('lint', 'oxlint', '--deny-warnings', '--format=unix'),
  check('format', 'oxfmt', '--list-different'),
]);
// A client as it is built for venues, which knows no test payment page.
await checkTests('unit tests', 'unit*', { VITE_TEST_PAYMENT_ORIGIN: '' });
if (isBuilt) {
  const browser = await findBrowser();
  if (browser) await checkTests('journeys', 'journeys', { CHROMIUM: browser });
  else failures.push('journeys: install Chromium, or name one in CHROMIUM');
}

for (const line of unsteady) console.log(`! Passed only the second time: ${line}`);
for (const line of failures) console.log(`✗ ${line}`);
console.log(`${passed} passed, ${failures.length} failed`);
process.exit(failures.length === 0 ? 0 : 1);

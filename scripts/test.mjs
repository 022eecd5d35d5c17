import { existsSync, readFileSync, rmSync } from 'node:fs';
import { relative } from 'node:path';
import { findBrowser, run, setUp } from './setup.mjs';

// npm test: everything that must hold, quickest first. The last line counts.
setUp();

let passed = 0;
let failed = 0;

/** More failed files than this are no accident of timing. */
const MOST_REPEATED_FILES = 2;
const REPORT = 'node_modules/.test-report.json';

function succeeds(name, command, args, env = {}) {
  const start = Date.now();
  const status = run('npx', [command, ...args], { env: { ...process.env, ...env } });
  console.log(`${status === 0 ? '✓' : '✗'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)\n`);
  return status === 0;
}

function count(isOk) {
  if (isOk) passed += 1;
  else failed += 1;
  return isOk;
}

const check = (name, command, args) => count(succeeds(name, command, args));

function runTests(name, filters, env) {
  rmSync(REPORT, { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile=${REPORT}`];
  const isOk = succeeds(name, 'vitest', ['run', ...filters, ...reporters], env);
  // Without a report the runner itself fell over.
  return { isOk, files: existsSync(REPORT) ? JSON.parse(readFileSync(REPORT, 'utf8')).testResults : [] };
}

function countTests({ isOk, files }) {
  count(isOk);
  for (const { status } of files.flatMap((file) => file.assertionResults)) count(status === 'passed');
}

/** Five browsers at once can make a journey miss its moment. Its file gets one more run, and is named for mending. */
function runJourneys(env) {
  const first = runTests('journeys', ['--project', 'journeys'], env);
  const red = first.files.filter(({ status }) => status === 'failed').map(({ name }) => relative('.', name));
  if (red.length === 0 || red.length > MOST_REPEATED_FILES) return first;

  const second = runTests('failed journeys, once more', ['--project', 'journeys', ...red], env);
  if (second.isOk) console.log(`! Unsteady, passed only the second time: ${red.join(', ')}\n`);
  const green = first.files.filter(({ status }) => status !== 'failed');
  return { isOk: second.isOk, files: [...green, ...second.files] };
}

check('types', 'tsc', ['--noEmit']);
check('lint', 'oxlint', ['--deny-warnings']);
check('format', 'oxfmt', ['--check']);
// A client as it is built for venues, which knows no test payment page.
countTests(runTests('unit tests', ['--project', 'unit*'], { VITE_TEST_PAYMENT_ORIGIN: '' }));

process.env.DIST = 'dist-tests';
if (check('build', 'vite', ['build', '--logLevel', 'warn'])) {
  const browser = await findBrowser();
  if (browser) countTests(runJourneys({ CHROMIUM: browser }));
  else {
    console.log('✗ journeys: install Chromium, or name one in CHROMIUM.\n');
    failed += 1;
  }
}

console.log(`${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);

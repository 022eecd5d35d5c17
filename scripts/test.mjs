import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { BUILD, findBrowser, INSTALLED_APP, setUp } from './setup.mjs';

// npm test: runs all checks in parallel. The last lines list the failures, and the very last one has the totals.
setUp();

let passed = 0;
const failures = [];
const unsteady = [];

/** If more files than this have failed, timing isn't the cause, and they aren't run again. */
const MOST_REPEATED_FILES = 2;
const MOST_LINES = 10;

async function timed(name, work) {
  const start = Date.now();
  const isOk = await work();
  console.log(`${isOk ? '✓' : '✗'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)\n`);
  return isOk;
}

/** Runs a command without blocking, and prints its output as it arrives. */
async function runBeside(command, env) {
  const options = { shell: process.platform === 'win32', env: { ...process.env, ...env } };
  const child = spawn('npx', command, { ...options, stdio: ['ignore', 'pipe', 'pipe'] });
  let output = '';
  const show = (text) => {
    output += text;
    process.stdout.write(text);
  };
  child.stdout.setEncoding('utf8').on('data', show);
  child.stderr.setEncoding('utf8').on('data', show);
  const [code] = await once(child, 'close');
  return { isOk: code === 0, output };
}

/** Runs a check. If it fails, the first lines of its output are printed again at the very end. */
function check(name, command, env) {
  return timed(name, async () => {
    const { isOk, output } = await runBeside(command, env);
    if (isOk) passed += 1;
    else {
      const lines = output.split('\n').filter((line) => line.trim());
      failures.push(`${name}: ${lines.slice(0, MOST_LINES).join('\n  ')}`);
    }
    return isOk;
  });
}

/** Runs tests, and returns the report of testReport.mjs: how many tests passed in each file, and which ones failed. */
async function runTests(name, project, env, files = []) {
  const report = `node_modules/.test-report-${project.replace('*', '')}.json`;
  rmSync(report, { force: true });
  const args = ['vitest', 'run', '--project', project, ...files];
  const reporters = ['--reporter=default', '--reporter=./scripts/testReport.mjs'];
  const isOk = await timed(name, async () => {
    const ended = await runBeside([...args, ...reporters], { ...env, TEST_REPORT: report });
    return ended.isOk;
  });
  const results = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : {};
  const isExplained = isOk || Object.values(results).some((file) => file.failures.length > 0);
  return isExplained
    ? results
    : { ...results, '': { passed: 0, failures: [`${name}: the runner itself failed`] } };
}

/** Runs failed files again, because a busy machine can delay a test. If they pass now, they are listed as flaky. */
async function checkTests(name, project, env) {
  const files = await runTests(name, project, env);
  const red = Object.keys(files).filter((path) => files[path].failures.length > 0);
  if (red.length > 0 && red.length <= MOST_REPEATED_FILES && red.every(Boolean)) {
    const first = red.flatMap((path) => files[path].failures);
    Object.assign(files, await runTests(`failed ${name}, once more`, project, env, red));
    if (red.every((path) => files[path].failures.length === 0)) unsteady.push(...first);
  }
  for (const file of Object.values(files)) {
    passed += file.passed;
    failures.push(...file.failures);
  }
}

async function checkJourneys() {
  const builds = [check('build', BUILD), check("installed app's build", BUILD, INSTALLED_APP)];
  if ((await Promise.all(builds)).includes(false)) return;
  const browser = await findBrowser();
  if (browser) await checkTests('journeys', 'journeys', { CHROMIUM: browser });
  else failures.push('journeys: install Chromium, or name one in CHROMIUM');
}

process.env.DIST = 'dist-tests';
await Promise.all([
  checkJourneys(),
  check('types', ['tsc', '--noEmit']),
  check('lint', ['oxlint', '--deny-warnings', '--format=unix']),
  check('format', ['oxfmt', '--list-different']),
  // Test the client as it is built for venues, without test payments. Two workers leave enough CPU to the journeys.
  checkTests('unit tests', 'unit*', { VITE_TEST_PAYMENT_ORIGIN: '', VITEST_MAX_WORKERS: '2' }),
]);

for (const line of unsteady) console.log(`! Passed only the second time: ${line}`);
for (const line of failures) console.log(`✗ ${line}`);
console.log(`${passed} passed, ${failures.length} failed`);
process.exit(failures.length === 0 ? 0 : 1);

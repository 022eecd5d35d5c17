import { readFileSync, rmSync } from 'node:fs';
import { findBrowser, run, setUp } from './setup.mjs';

// npm test: everything that must hold, quickest first. The last line counts.
setUp();

let passed = 0;
let failed = 0;

function check(name, command, args, env = {}) {
  const start = Date.now();
  const status = run('npx', [command, ...args], { env: { ...process.env, ...env } });
  console.log(`${status === 0 ? '✓' : '✗'} ${name} (${((Date.now() - start) / 1000).toFixed(1)} s)\n`);
  if (status === 0) passed += 1;
  else failed += 1;
  return status === 0;
}

function tests(name, project, env) {
  const report = 'node_modules/.test-report.json';
  rmSync(report, { force: true });
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile=${report}`];
  check(name, 'vitest', ['run', '--project', project, ...reporters], env);
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8'));
    passed += numPassedTests;
    failed += numFailedTests;
  } catch {
    // The runner itself fell over; that failure is counted already.
  }
}

check('types', 'tsc', ['--noEmit']);
check('lint', 'oxlint', ['--deny-warnings']);
check('format', 'oxfmt', ['--check']);
// A client as it is built for venues, which knows no test payment page.
tests('unit tests', 'unit*', { VITE_TEST_PAYMENT_ORIGIN: '' });

if (check('build', 'vite', ['build', '--logLevel', 'warn'])) {
  const browser = await findBrowser();
  if (browser) tests('journeys', 'journeys', { CHROMIUM: browser });
  else {
    console.log('✗ journeys: install Chromium, or name one in CHROMIUM.\n');
    failed += 1;
  }
}

console.log(`${passed} passed, ${failed} failed`);
process.exit(failed === 0 ? 0 : 1);

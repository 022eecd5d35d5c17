import { writeFileSync } from 'node:fs';
import { relative } from 'node:path';

/** The reporter for `npm test`: writes how many tests passed in each file, and a line for each failure. */
export default class TestReport {
  onTestRunEnd(modules, strayErrors) {
    const files = {};
    const fileOf = (path) => (files[relative('.', path)] ??= { passed: 0, failures: [] });
    const fail = (path, title, error) =>
      fileOf(path).failures.push(`${placeOf(error, path)} › ${title}: ${reasonOf(error)}`);

    for (const module of modules) {
      const { moduleId, children } = module;
      const file = fileOf(moduleId);
      for (const group of [module, ...children.allSuites()])
        for (const error of group.errors()) fail(moduleId, group.fullName ?? 'the file itself', error);
      for (const test of children.allTests()) {
        const { state, errors = [], note } = test.result();
        if (state === 'passed') file.passed += 1;
        // A skipped test counts as failed, unless its file already has a failure, or a note says it was on purpose.
        else if (state === 'failed' || (file.failures.length === 0 && !note))
          fail(moduleId, test.fullName, errors[0]);
      }
    }
    for (const error of strayErrors)
      fail(error.VITEST_TEST_PATH ?? '', error.VITEST_TEST_NAME ?? 'between the tests', error);
    writeFileSync(process.env.TEST_REPORT, JSON.stringify(files));
  }
}

function placeOf(error, path) {
  const frame = error?.stacks?.find(({ file }) => file === path);
  return relative('.', path) + (frame ? `:${frame.line}` : '');
}

/** Returns the first line of the error. If a browser timed out, adds the line that says what it was waiting for. */
function reasonOf(error) {
  const lines = (error?.message ?? 'it did not run').split('\n').map((line) => line.trim());
  return [lines[0], ...lines.filter((line) => line.startsWith('- waiting for')).slice(0, 1)].join(' ');
}

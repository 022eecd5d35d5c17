/*
 * Checks that a description becomes one line, whether it is null, typed with dashes or written as
 * markup with unseen elements.
 */
import { expect, test } from 'vitest';
import { richTextToPlain } from './richTextToPlain';

test.each([
  [null, ''],
  ['- pesce\n- vino <5 €', 'pesce vino <5 €'],
  ['<p>Sul&nbsp;mare</p><p>dal<br>1950</p>', 'Sul mare dal 1950'],
  ['<p>Cucina</p><style>p { color: red }</style><script>void 0</script>', 'Cucina'],
])('%j becomes %j', (description, line) => {
  expect(richTextToPlain(description)).toBe(line);
});

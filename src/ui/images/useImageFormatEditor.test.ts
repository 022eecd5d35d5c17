import { expect, it } from 'vitest';
import { croppedFileName } from './useImageFormatEditor';

it.each([
  ['mare.del.sud.heic', false, 'mare.del.sud.jpg'],
  ['logo.svg', true, 'logo.png'],
  ['.jpg', false, 'immagine.jpg'],
])('stores "%s" (logo: %s) as "%s"', (name, logo, stored) => {
  expect(croppedFileName(name, logo)).toBe(stored);
});

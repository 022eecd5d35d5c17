/*
 * Has the browser load the pictogram font for a sample text.
 */
import { expect, test } from 'vitest';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test('the browser loads the reduced pictogram font, with symbols, flags, pictures and combined characters', async () => {
  const page = await orvetta.open('/admin/login');
  const faces = await page.evaluate(async () => {
    const loaded = await document.fonts.load('16px "Noto Emoji"', '▶🇮🇹🧾👨‍🍳');
    return loaded.map(({ status }) => status);
  });
  // The sample's characters are spread over two font faces, and both must load.
  expect(faces).toEqual(['loaded', 'loaded']);
});

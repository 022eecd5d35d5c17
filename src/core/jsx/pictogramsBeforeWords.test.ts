import { expect, test } from 'vitest';
import { tiePictograms } from './pictogramsBeforeWords';

test.each([
  ['"🗑️ Elimina"', '"🗑️_Elimina"'],
  ['"1 ordine · ⏳ 3 in attesa"', '"1 ordine · ⏳_3 in attesa"'],
  ['"Premi «✨ Crea con AI» o ✨ Modifica"', '"Premi «✨_Crea con AI» o ✨_Modifica"'],
  ['`👨‍🍳 ${name}`', '`👨‍🍳_${name}`'],
  ['["⚠️",\n " ", jsx("b")]', '["⚠️_",\n "", jsx("b")]'],
  // Not tied: a pictogram that is part of its sentence, and a sign that isn't a pictogram.
  ['"Il segno ⚠️ indica dove"', '"Il segno ⚠️ indica dove"'],
  ['"© 2026"', '"© 2026"'],
])('%s becomes %s', (code, tied) => {
  expect(tiePictograms(code).replaceAll('\u00a0', '_')).toBe(tied);
});

/*
 * Checks the pictograms in use against the font's coverage, and the search for them against
 * misleading comment marks.
 */
import { expect, test } from 'vitest';
import { pictogramsIn, pictogramsWithoutGlyph } from './pictogramFont';

test('the font has a glyph for every pictogram in use', () => {
  expect(pictogramsWithoutGlyph()).toEqual([]);
  expect(pictogramsWithoutGlyph(['🧾', '🖧', '✆'])).toEqual(['🖧', '✆']);
});

test('only pictograms in comments are left out of the font', () => {
  // Comment marks within strings, template text and JSX text hide nothing.
  const code = `
    /** 📅 */
    const day = "🧾 https://orvetta.example // 🍕"; // ⭐
    const price = \`💳 /* \${day /* 🌊 */} 🍷 */\`;
    const Note = () => <p title="/* ✂">// 🍺 {/* 🗑 */} it's 🍰</p>;`;
  expect(pictogramsIn('Note.tsx', code).join('')).toBe('🧾🍕💳🍷✂🍺🍰');
});

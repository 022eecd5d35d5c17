import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import fontverter from 'fontverter';
import subsetFont from 'subset-font';
import { parseSync, type Plugin } from 'vite';
import { withColourTables } from './colourTables.ts';

/**
 * The app's pictogram font, reduced to the pictograms in use: a guest's menu loads 11 KB and staff 91 KB, instead of
 * half a megabyte. Pictograms are ordinary characters in labels. Devices draw them in a jumble of colours or as empty
 * boxes, so the app has its own font, with line drawings in the colour of the text.
 */

const { resolve } = createRequire(import.meta.url);
const FONT = '@fontsource/noto-emoji/files/noto-emoji-emoji-500-normal.woff2';
const COVERAGE = '@fontsource/noto-emoji/unicode.json';

/** Excludes symbols that text fonts have. Flags are left to the device, because this font only has their letters. */
const PICTOGRAM = /(?![©®™↗▪])\p{Extended_Pictographic}/gu;
/** Older symbols: all that a guest's menu needs at first, and only an eighth of the weight. */
const SMALL = /[\u2000-\u2bff]/u;
/** Combines several characters into one pictogram. */
const JOINER = '\u200d';
/** Asks for a coloured pictogram. Not in any `unicode-range`, or a page that contains it would load every font file. */
const COLOURED = '\ufe0f';

/** Returns the pictograms in a file's code, except those in comments, which no screen shows. */
export function pictogramsIn(path: string, code: string): string[] {
  const found = [...code.matchAll(PICTOGRAM)];
  // Most files have none, and parsing them all would slow down the build.
  if (found.length === 0) return [];
  const { comments } = parseSync(path, code);
  return found
    .filter(({ index }) => !comments.some(({ start, end }) => start <= index && index < end))
    .map(([pictogram]) => pictogram);
}

/** Returns every pictogram in the app's own texts and in the platform's lists. */
function pictogramsInUse(): string[] {
  const pictograms = ['src', 'platform'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((path) => /(?<!\.test)\.tsx?$/.test(path))
      .flatMap((path) => pictogramsIn(path, readFileSync(join(folder, path), 'utf8'))),
  );
  return [...new Set(pictograms)].toSorted();
}

/** Returns the pictograms that the font can't draw. Labels must use others instead. */
export function pictogramsWithoutGlyph(pictograms = pictogramsInUse()): string[] {
  const ranges = Object.values(JSON.parse(readFileSync(resolve(COVERAGE), 'utf8')) as Record<string, string>)
    .flatMap((list) => list.split(','))
    .map((range) => range.slice('U+'.length).split('-'))
    .map(([first = '', last = first]) => [parseInt(first, 16), parseInt(last, 16)] as const);
  return pictograms.filter((pictogram) => {
    const code = pictogram.codePointAt(0) ?? 0;
    return !ranges.some(([first, last]) => first <= code && code <= last);
  });
}

/** Reduces the font to these characters. Returns a rule that makes pages load it only if they contain one of them. */
async function cutFace(folder: string, characters: string[]): Promise<string> {
  const text = characters.join('') + COLOURED;
  const hash = createHash('sha256').update(text).digest('hex').slice(0, 8);
  const file = join(folder, `pictograms-${hash}.woff2`);
  // Compressing takes seconds on a busy machine, and most builds need the same characters as the one before.
  if (!existsSync(file)) {
    const cut = await subsetFont(readFileSync(resolve(FONT)), text, { targetFormat: 'sfnt' });
    mkdirSync(folder, { recursive: true });
    writeFileSync(file, await fontverter.convert(withColourTables(cut), 'woff2'));
  }
  const codes = characters.map((character) => `U+${character.codePointAt(0)?.toString(16)}`);
  return `@font-face {
    font-family: 'Noto Emoji';
    font-weight: 100 900;
    font-display: block;
    src: url('${file}') format('woff2');
    unicode-range: ${codes.join()};
  }`;
}

/** Replaces the complete font, whose style sheet `start.ts` imports, with the reduced one. */
export function pictogramFontPlugin(): Plugin {
  let folder = '';
  return {
    name: 'pictogram-font',
    configResolved({ cacheDir }) {
      folder = cacheDir;
    },
    load: {
      filter: { id: /\/noto-emoji\/emoji-500\.css$/ },
      async handler() {
        const pictograms = pictogramsInUse();
        const isSmall = (pictogram: string) => SMALL.test(pictogram);
        const faces = [
          await cutFace(folder, pictograms.filter(isSmall)),
          await cutFace(folder, [...pictograms.filter((pictogram) => !isSmall(pictogram)), JOINER]),
        ];
        return faces.join('\n');
      },
    },
  };
}

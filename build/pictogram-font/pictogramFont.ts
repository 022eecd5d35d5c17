import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import fontverter from 'fontverter';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { withColourTables } from './colourTables.ts';

/**
 * The app's typeface for pictograms, cut down to those that it uses: a guest's menu fetches 13 KB and the staff 93 KB,
 * instead of half a megabyte. Labels carry their pictograms as characters. What a device has for them ranges from a
 * jumble of colours to empty boxes, so the app brings one family of line drawings in the colour of the text.
 */

const { resolve } = createRequire(import.meta.url);
const FONT = '@fontsource/noto-emoji/files/noto-emoji-emoji-500-normal.woff2';
const COVERAGE = '@fontsource/noto-emoji/unicode.json';

/** Those that text fonts draw as well stay with the text. Flags stay with the device: this font has only their letters. */
const PICTOGRAM = /(?![©®™↗▪])\p{Extended_Pictographic}/gu;
/** The older signs: all that a guest's menu needs at first, and a tenth of the weight. */
const SMALL = /[\u2000-\u2bff]/u;
/** Ties several characters to one picture. */
const JOINER = '\u200d';
/** Asks for a coloured picture. A page that holds one would fetch every file that names it. */
const COLOURED = '\ufe0f';

/** Each picture of the app's own texts, and of the platform's lists. */
function pictogramsInUse(): string[] {
  const texts = ['src', 'platform'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((path) => /(?<!\.test)\.tsx?$/.test(path))
      .map((path) => readFileSync(join(folder, path), 'utf8')),
  );
  return [...new Set(texts.join('').match(PICTOGRAM))].toSorted();
}

/** Those that the font can't draw. A label takes another one instead. */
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

/** Cuts the font down to the characters, and says for which of them a page has to fetch it. */
async function cutFace(folder: string, characters: string[]): Promise<string> {
  const text = characters.join('') + COLOURED;
  const hash = createHash('sha256').update(text).digest('hex').slice(0, 8);
  const file = join(folder, `pictograms-${hash}.woff2`);
  // Packing takes seconds on a busy machine, and most builds ask for the same set again.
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

/** Puts the cut in the place of the whole font, whose sheet `start.ts` imports. */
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

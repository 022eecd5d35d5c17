/*
 * Serves the website fonts from this server: one style sheet with a rule for each family and
 * weight, and the woff2 files that those rules point to.
 */
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { SITE_FONTS } from '../../src/site/theme/siteFonts';
import { refuse } from '../kit/refusal';
import { anyone, file, type Server } from '../kit/server';

/** The fonts of the venues' websites, from the font packages. */

const FACES = SITE_FONTS.flatMap(({ id, family, weights }) =>
  weights.map((weight) => ({ id, family, weight, name: `${id}-latin-${weight}-normal.woff2` })),
);

/**
 * Built once, at load. The file route looks up the same names that these addresses contain, so
 * both have to come from FACES.
 */
const SHEET = FACES.map(
  ({ family, weight, name }) =>
    `@font-face{font-family:"${family}";font-weight:${weight};font-display:swap;src:url(/media/fonts/${name}) format("woff2")}`,
).join('\n');

const KEPT = { 'Cache-Control': 'public, max-age=86400' };

export function fontRoutes(server: Server): void {
  server.get('/site-fonts.css', anyone, () =>
    file(new TextEncoder().encode(SHEET), 'text/css; charset=utf-8', KEPT),
  );

  server.get('/media/fonts/:name', anyone, async ({ params }) => {
    // The requested name is only compared with FACES. The path below is built from the face that
    // was found, so a request can't reach other files.
    const { id, name } =
      FACES.find((face) => face.name === params.name) ?? refuse(404, 'Questo carattere non esiste.');
    const path = createRequire(import.meta.url).resolve(`@fontsource/${id}/files/${name}`);
    return file(await readFile(path), 'font/woff2', KEPT);
  });
}

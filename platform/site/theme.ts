/*
 * Suggests site colours and fonts for a wish written in plain words. The route hands the wish and
 * the venue's business type to proposeTheme, which runs bestMatch twice: over the colour presets,
 * then over the font pairs. Both runs compare word stems, to which a recognised mood adds its own.
 * The route returns the proposal without storing it.
 */
import { SITE_FONT_PAIRS } from '../../src/site/theme/siteFonts';
import type { SiteTheme } from '../../src/site/theme/siteTheme';
import { siteThemePresets } from '../../src/site/theme/themePresets';
import { orNull, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { writable, type VenueFields } from '../kit/venueFields';
import { folded } from '../venue/geography';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

export const themeFields: VenueFields = {
  defaults: { themeColors: null },
  writable: writable(['SITE_BUILDER'], { themeColors: text }),
};

/** Words for a mood, and the words in the names of matching presets. */
const MOODS: [RegExp, string][] = [
  [/scur|nott|dark/, 'nero dark'],
  [/elegan|raffinat|lusso/, 'gourmet oro'],
  [/marin|spiagg|estiv|pesce/, 'mare'],
  [/rustic|tradizion|accoglien/, 'trattoria mattone'],
  [/minimal|modern|semplic/, 'essenziale'],
  [/albergo|natur/, 'hotel verde'],
];

/** Returns the first letters of each word, so that "rossa" matches "rosso". */
const stems = (words: string) => (folded(words).match(/[a-z]{3,}/g) ?? []).map((word) => word.slice(0, 4));

/**
 * Picks the row that shares the most stems with the wish, or undefined if no row shares one. For
 * "elegante", the second mood adds its words, so the wanted stems are "eleg", "gour" and "oro".
 */
function bestMatch<Row>(rows: readonly Row[], wordsOf: (row: Row) => string, wish: string): Row | undefined {
  const wanted = stems(
    [wish, ...MOODS.filter(([mood]) => mood.test(folded(wish))).map(([, words]) => words)].join(' '),
  );
  // Counts wanted stems, so one that occurs twice in the wish scores twice. Rows with equal scores
  // keep their order, and the earlier one wins.
  const score = (row: Row) => wanted.filter((stem) => stems(wordsOf(row)).includes(stem)).length;
  return rows.filter((row) => score(row) > 0).toSorted((one, other) => score(other) - score(one))[0];
}

/** Returns the colours that match the request best, with fonts for this kind of venue. */
function proposeTheme(wish: string, businessType: string): Partial<SiteTheme> {
  // An empty wish falls back to the business type. The first preset is left out, so it is never
  // proposed.
  const preset = bestMatch(
    siteThemePresets.slice(1),
    ({ label, hint }) => `${label} ${hint}`,
    wish || businessType,
  );
  if (!preset) refuse(422, "Non ho capito lo stile: indicami un colore, un'atmosfera o un tipo di locale.");
  // Repeating the wish makes its stems weigh 2 against 1 for the business type. Without a matching
  // pair, the spread below adds no fonts.
  const pair = bestMatch(SITE_FONT_PAIRS, ({ label }) => label, `${wish} ${wish} ${businessType}`);
  const fonts = pair && {
    welcomeTitleFontFamily: pair.title,
    logoNameFontFamily: pair.title,
    welcomeBodyFontFamily: pair.body,
  };
  return { ...preset?.theme, ...fonts };
}

export function themeRoutes(server: Server): void {
  server.post('/api/restaurant/me/theme-ai', staff('SITE_BUILDER'), ({ platform, venue, body }) => {
    const { prompt } = readAll(body, { prompt: orNull(text) });
    return proposeTheme(prompt ?? '', restaurants(platform).get(venue.id).businessType || 'ristorante');
  });
}

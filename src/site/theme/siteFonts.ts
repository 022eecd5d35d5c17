/** The fonts that a venue can choose for its site. A theme stores the font's `css`. */

// oxfmt-ignore
export const SITE_FONT_STYLES = [
  { id: 'eleganti', label: 'Eleganti', hint: 'trattorie storiche, ristoranti eleganti, cerimonie' },
  { id: 'moderni', label: 'Moderni', hint: 'bistrot, ristoranti contemporanei, hotel' },
  { id: 'corsivi', label: 'Corsivi', hint: 'cerimonie, pasticcerie, locali romantici' },
  { id: 'display', label: 'Display e street', hint: 'pizzerie, street food, bracerie, pub' },
  { id: 'giovanili', label: 'Giovanili', hint: 'gelaterie, poke, fast casual, famiglie' },
  { id: 'retro', label: 'Retrò e vacanza', hint: 'lidi, chioschi, hamburgerie, caffetterie' },
  { id: 'sistema', label: 'Font di sistema', hint: 'presente su ogni dispositivo, nessun download' },
] as const;

/**
 * Taken from the table above, so a catalogue row with a style that isn't listed there fails to
 * compile.
 */
type Style = (typeof SITE_FONT_STYLES)[number]['id'];

/**
 * One catalogue row with its derived names. `SITE_FONTS` builds these, and the option lists and
 * lookups below read them.
 */
export interface SiteFont {
  /**
   * The family in lower case with hyphens for spaces: "Playfair Display" becomes
   * `playfair-display`.
   */
  id: string;
  /**
   * The first name in `css`, without quotes. It is the label in the option lists.
   */
  family: string;
  /**
   * The whole font-family value with its generic fallback. Themes are matched by this exact text,
   * so after a change here `findSiteFont` no longer finds the font of a theme that stores the old
   * text.
   */
  css: string;
  style: Style;
  /** False if the font is only meant for titles. */
  bodySafe: boolean;
  /** Empty for a font that every device has. */
  weights: number[];
}

/**
 * This array and `WITH_BOLD` are shared by all the fonts that use them, so changing one font's
 * `weights` in place would change the others too.
 */
const REGULAR = [400];
const WITH_BOLD = [400, 700];

// oxfmt-ignore
const CATALOGUE: [Style, css: string, use: 'text' | 'titles', weights: number[]][] = [
  ['eleganti', 'Playfair Display, serif', 'text', WITH_BOLD],
  ['eleganti', 'Cormorant Garamond, serif', 'text', WITH_BOLD],
  ['eleganti', 'Libre Baskerville, serif', 'text', WITH_BOLD],
  ['eleganti', 'Marcellus, serif', 'titles', REGULAR],
  ['eleganti', 'Lora, serif', 'text', WITH_BOLD],
  ['eleganti', 'Spectral, serif', 'text', WITH_BOLD],
  ['eleganti', 'Cinzel, serif', 'titles', WITH_BOLD],
  ['eleganti', 'Bodoni Moda, serif', 'titles', WITH_BOLD],
  ['moderni', 'Inter, sans-serif', 'text', WITH_BOLD],
  ['moderni', 'Montserrat, sans-serif', 'text', WITH_BOLD],
  ['moderni', 'Lato, sans-serif', 'text', WITH_BOLD],
  ['moderni', 'DM Sans, sans-serif', 'text', WITH_BOLD],
  ['moderni', 'Raleway, sans-serif', 'text', WITH_BOLD],
  ['moderni', 'Space Grotesk, sans-serif', 'text', WITH_BOLD],
  ['moderni', 'Jost, sans-serif', 'text', WITH_BOLD],
  ['moderni', 'Archivo Narrow, sans-serif', 'text', WITH_BOLD],
  ['corsivi', 'Great Vibes, cursive', 'titles', REGULAR],
  ['corsivi', 'Dancing Script, cursive', 'titles', WITH_BOLD],
  ['corsivi', 'Parisienne, cursive', 'titles', REGULAR],
  ['corsivi', 'Sacramento, cursive', 'titles', REGULAR],
  ['corsivi', 'Kaushan Script, cursive', 'titles', REGULAR],
  ['corsivi', 'Caveat, cursive', 'titles', WITH_BOLD],
  ['corsivi', 'Courgette, cursive', 'titles', REGULAR],
  ['corsivi', 'Grand Hotel, cursive', 'titles', REGULAR],
  ['display', 'Bebas Neue, sans-serif', 'titles', REGULAR],
  ['display', 'Anton, sans-serif', 'titles', REGULAR],
  ['display', 'Permanent Marker, cursive', 'titles', REGULAR],
  ['display', 'Bungee, sans-serif', 'titles', REGULAR],
  ['display', 'Bangers, cursive', 'titles', REGULAR],
  ['display', 'Archivo Black, sans-serif', 'titles', REGULAR],
  ['display', 'Rye, serif', 'titles', REGULAR],
  ['display', 'Pirata One, serif', 'titles', REGULAR],
  ['giovanili', 'Poppins, sans-serif', 'text', WITH_BOLD],
  ['giovanili', 'Fredoka, sans-serif', 'titles', WITH_BOLD],
  ['giovanili', "'Baloo 2', sans-serif", 'titles', WITH_BOLD],
  ['giovanili', 'Nunito, sans-serif', 'text', WITH_BOLD],
  ['giovanili', 'Quicksand, sans-serif', 'text', WITH_BOLD],
  ['giovanili', 'Comfortaa, sans-serif', 'titles', WITH_BOLD],
  ['giovanili', 'Lilita One, sans-serif', 'titles', REGULAR],
  ['giovanili', 'Patrick Hand, cursive', 'titles', REGULAR],
  ['retro', 'Lobster, cursive', 'titles', REGULAR],
  ['retro', 'Pacifico, cursive', 'titles', REGULAR],
  ['retro', 'Alfa Slab One, serif', 'titles', REGULAR],
  ['retro', 'Righteous, sans-serif', 'titles', REGULAR],
  ['retro', 'Abril Fatface, serif', 'titles', REGULAR],
  ['retro', 'Amatic SC, cursive', 'titles', WITH_BOLD],
  ['retro', 'Special Elite, serif', 'titles', REGULAR],
  ['retro', 'Monoton, sans-serif', 'titles', REGULAR],
  ['sistema', 'Georgia, serif', 'text', []],
];

/** Returns "Baloo 2" for "'Baloo 2', sans-serif". */
export const fontDisplayName = (css: string | undefined) =>
  (css?.split(',')[0] ?? '').trim().replace(/^["']|["']$/g, '');

/**
 * Runs when the module loads, so `fontDisplayName` and the catalogue must be defined above. The
 * order of the rows is kept and becomes the order within each option group.
 */
export const SITE_FONTS: SiteFont[] = CATALOGUE.map(([style, css, use, weights]) => {
  // For "'Baloo 2', sans-serif" this gives `Baloo 2` and the id `baloo-2`, while `css` keeps its
  // quotes.
  const family = fontDisplayName(css);
  return {
    id: family.toLowerCase().replaceAll(' ', '-'),
    family,
    css,
    style,
    bodySafe: use === 'text',
    weights,
  };
});

/**
 * Must equal a catalogue row's `css` character for character, or `findSiteFont` wouldn't find it.
 */
export const DEFAULT_SITE_FONT = 'Inter, sans-serif';

/**
 * Ignores spaces around the text but nothing else: `Lato` alone doesn't match "Lato, sans-serif".
 * Returns undefined for an unknown or missing font.
 */
export const findSiteFont = (css: string | undefined) => SITE_FONTS.find((font) => font.css === css?.trim());

/**
 * A font outside the catalogue, or none at all, counts as suitable for body text. Only a known
 * font marked `titles`, such as "Lobster, cursive", gives false.
 */
export const isBodySafeFont = (css: string | undefined) => findSiteFont(css)?.bodySafe ?? true;

/**
 * A headed block of choices for a font select. The `value` of an option is the font's `css`, which
 * is what a theme stores.
 */
export interface FontOptionGroup {
  id: string;
  label: string;
  options: { value: string; label: string }[];
}

export type FontPurpose = 'title' | 'body';

/**
 * Heads the last group of the body list. The title list has no such group, because every font
 * suits a title.
 */
const TITLE_ONLY_FONTS_LABEL = 'Da titolo — in un testo lungo si leggono male';

/** Body text can use any font, but fonts for titles are listed last. */
function buildFontGroups(purpose: FontPurpose): FontOptionGroup[] {
  // Splits the catalogue in two: a font that suits goes to its style's group, the rest go to
  // `others`. So each font is offered exactly once per purpose.
  const suits = (font: SiteFont) => purpose === 'title' || font.bodySafe;
  const styleLabel = (style: Style) => SITE_FONT_STYLES.find(({ id }) => id === style)?.label;
  const groups = SITE_FONT_STYLES.map(({ id, label, hint }) => ({
    id,
    label: `${label} — ${hint}`,
    options: SITE_FONTS.filter((font) => font.style === id && suits(font)).map(({ css, family }) => ({
      value: css,
      label: family,
    })),
  }));
  // These fonts leave their style's group, so the style moves into the label, as in "Marcellus ·
  // Eleganti".
  const others = SITE_FONTS.filter((font) => !suits(font)).map(({ css, family, style }) => ({
    value: css,
    label: `${family} · ${styleLabel(style)}`,
  }));
  // Drops headings without fonts. For body text, `corsivi`, `display` and `retro` have no suitable
  // font, so five of the eight groups remain. For titles only `solo-titoli` is empty, which leaves
  // seven.
  return [...groups, { id: 'solo-titoli', label: TITLE_ONLY_FONTS_LABEL, options: others }].filter(
    ({ options }) => options.length > 0,
  );
}

/**
 * Built once at load, so `SITE_FONTS` and `TITLE_ONLY_FONTS_LABEL` must be initialised before this
 * line.
 */
export const TITLE_FONT_GROUPS = buildFontGroups('title');
/**
 * The groups hold 5, 8, 3, 1 and 32 fonts, which together are the 49 of the catalogue. A test pins
 * these numbers, so a new catalogue row changes them.
 */
export const BODY_FONT_GROUPS = buildFontGroups('body');

// oxfmt-ignore
export const SITE_FONT_PAIRS = [
  { id: 'trattoria', label: 'Trattoria e ristorante classico', title: 'Playfair Display, serif', body: 'Lato, sans-serif' },
  { id: 'gourmet', label: 'Ristorante gourmet', title: 'Cormorant Garamond, serif', body: 'Montserrat, sans-serif' },
  { id: 'pizzeria', label: 'Pizzeria e street food', title: 'Bebas Neue, sans-serif', body: 'Nunito, sans-serif' },
  { id: 'bar', label: 'Bar e caffetteria', title: 'Righteous, sans-serif', body: 'Poppins, sans-serif' },
  { id: 'hotel', label: 'Hotel e B&B', title: 'Marcellus, serif', body: 'DM Sans, sans-serif' },
  { id: 'lido', label: 'Lido e stabilimento balneare', title: 'Pacifico, cursive', body: 'Poppins, sans-serif' },
  { id: 'gelateria', label: 'Gelateria e chiosco', title: 'Fredoka, sans-serif', body: 'Nunito, sans-serif' },
  { id: 'braceria', label: 'Braceria e hamburgeria', title: 'Alfa Slab One, serif', body: 'Inter, sans-serif' },
  { id: 'pub', label: 'Pub e birreria', title: 'Permanent Marker, cursive', body: 'Montserrat, sans-serif' },
  { id: 'cerimonie', label: 'Cerimonie e ristorante romantico', title: 'Great Vibes, cursive', body: 'Libre Baskerville, serif' },
  { id: 'cocktail', label: 'Cocktail bar e locale giovanile', title: 'Bungee, sans-serif', body: 'DM Sans, sans-serif' },
  { id: 'pizzeria-napoletana', label: 'Pizzeria napoletana', title: 'Grand Hotel, cursive', body: 'Lora, serif' },
  { id: 'osteria', label: 'Osteria e agriturismo', title: 'Caveat, cursive', body: 'Spectral, serif' },
  { id: 'enoteca', label: 'Enoteca e wine bar', title: 'Bodoni Moda, serif', body: 'Raleway, sans-serif' },
  { id: 'hotel-charme', label: 'Hotel di charme e ristorante stellato', title: 'Cinzel, serif', body: 'Spectral, serif' },
  { id: 'sushi', label: 'Sushi e cucina fusion', title: 'Jost, sans-serif', body: 'Lato, sans-serif' },
  { id: 'forno', label: 'Forno, panetteria e pasticceria', title: 'Amatic SC, cursive', body: 'Nunito, sans-serif' },
  { id: 'birreria', label: 'Birreria artigianale', title: 'Pirata One, serif', body: 'Archivo Narrow, sans-serif' },
  { id: 'paninoteca', label: 'Paninoteca e food truck', title: 'Bangers, cursive', body: 'Quicksand, sans-serif' },
];

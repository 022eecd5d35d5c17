/** The colours of the ready-made themes. */

// oxfmt-ignore
export const VENUE_TYPE_PALETTES = [
  { id: 'osteria-calda', label: 'Osteria calda', hint: 'Trattoria e ristorante classico — mattone e crema, Playfair Display + Lato',
    titleFont: 'Playfair Display, serif', bodyFont: 'Lato, sans-serif',
    bar: '#7a2e1f', onBar: '#f7f1e5', barInactive: '#93412f', barActive: '#5a1e12', barHover: '#632315',
    surface: '#f7f1e5', ink: '#3a2c1e', inkSoft: '#5a4938', accent: '#7a2e1f', onAccent: '#f7f1e5', secondaryText: '#7a2e1f' },
  { id: 'oro-e-notte', label: 'Oro e notte', hint: 'Ristorante gourmet — nero e oro, Cormorant Garamond + Montserrat',
    titleFont: 'Cormorant Garamond, serif', bodyFont: 'Montserrat, sans-serif',
    bar: '#14161a', onBar: '#eceae4', barInactive: '#2a2d33', barActive: '#6b5322', barHover: '#3a3f47', logoName: '#c9a961',
    surface: '#14161a', ink: '#eceae4', inkSoft: '#cfcbc2', accent: '#c9a961', onAccent: '#14161a', secondaryText: '#c9a961' },
  { id: 'forno-rosso', label: 'Forno rosso', hint: 'Pizzeria e street food — rosso forno su bianco caldo, Bebas Neue + Nunito',
    titleFont: 'Bebas Neue, sans-serif', bodyFont: 'Nunito, sans-serif',
    bar: '#c22f2a', onBar: '#ffffff', barInactive: '#a5211d', barActive: '#8e1a17', barHover: '#a5211d',
    surface: '#fffdf8', ink: '#22201c', inkSoft: '#4a453d', accent: '#c22f2a', onAccent: '#ffffff', secondaryText: '#a5211d' },
  { id: 'giardino-inverno', label: "Giardino d'inverno", hint: 'Hotel e B&B — verde bosco e grigio perla, Marcellus + DM Sans',
    titleFont: 'Marcellus, serif', bodyFont: 'DM Sans, sans-serif',
    bar: '#1f4e46', onBar: '#f2f4f3', barInactive: '#2c6a5e', barActive: '#14332e', barHover: '#183d36',
    surface: '#f2f4f3', ink: '#232a28', inkSoft: '#4a5552', accent: '#1f4e46', onAccent: '#f2f4f3', secondaryText: '#1f4e46' },
  { id: 'riva-chiara', label: 'Riva chiara', hint: 'Lido e stabilimento balneare — blu mare su azzurro chiaro, Pacifico + Poppins',
    titleFont: 'Pacifico, cursive', bodyFont: 'Poppins, sans-serif',
    bar: '#0e5a73', onBar: '#ffffff', barInactive: '#146a85', barActive: '#0a4457', barHover: '#0c4f65',
    surface: '#eef7fa', ink: '#173845', inkSoft: '#3d5a66', accent: '#0e5a73', onAccent: '#ffffff', secondaryText: '#0e5a73' },
  { id: 'neon-notturno', label: 'Neon notturno', hint: 'Cocktail bar e locale giovanile — viola notte e giallo neon, Bungee + DM Sans',
    titleFont: 'Bungee, sans-serif', bodyFont: 'DM Sans, sans-serif',
    bar: '#1c1526', onBar: '#efe9f4', barInactive: '#2e2340', barActive: '#453363', barHover: '#3a2b52', logoName: '#f2c14e',
    surface: '#1c1526', ink: '#efe9f4', inkSoft: '#d3cbdd', accent: '#f2c14e', onAccent: '#1c1526', secondaryText: '#f2c14e' },
];

// oxfmt-ignore
export const LIGHT_NAVBAR_PALETTES = [
  { id: 'bianco', label: 'Bianco', hint: 'Navbar bianca — essenziale e pulito',
    primary: '#f0f0f0', primaryLight: '#fafafa', primaryDark: '#d0d0d0', primaryHover: '#e0e0e0', sectionBg: '#ffffff', navTextColor: '#1a1a1a', titleColor: '#1a1a1a' },
  { id: 'giallo-sole', label: 'Giallo sole', hint: 'Navbar ambra — sfondo giallo pastello',
    primary: '#f5a500', primaryLight: '#f8ba30', primaryDark: '#c47800', primaryHover: '#d99000', sectionBg: '#fffbee', navTextColor: '#3a2000', titleColor: '#3a2000' },
  { id: 'ciclamino', label: 'Ciclamino', hint: 'Navbar magenta — sfondo rosa pastello',
    primary: '#9c0050', primaryLight: '#be2070', primaryDark: '#6c0038', primaryHover: '#840044', sectionBg: '#fff0f5' },
  { id: 'rosso-scarlatto', label: 'Rosso scarlatto', hint: 'Navbar cremisi — sfondo rosa pastello',
    primary: '#c01820', primaryLight: '#d83838', primaryDark: '#900810', primaryHover: '#a81018', sectionBg: '#fff0f0' },
  { id: 'viola-profondo', label: 'Viola profondo', hint: 'Navbar viola — sfondo lavanda pastello',
    primary: '#4e1888', primaryLight: '#6830a8', primaryDark: '#340860', primaryHover: '#400e70', sectionBg: '#f5f0ff' },
  { id: 'bordeaux', label: 'Bordeaux', hint: 'Navbar bordeaux — sfondo cremisi pastello',
    primary: '#500a1a', primaryLight: '#702030', primaryDark: '#340408', primaryHover: '#400810', sectionBg: '#fff0f2' },
  { id: 'marrone-terra', label: 'Marrone terra', hint: 'Navbar cacao — sfondo crema caldo',
    primary: '#4a1e00', primaryLight: '#6a3800', primaryDark: '#300e00', primaryHover: '#3c1600', sectionBg: '#f8f3ed' },
  { id: 'grigio-chiaro', label: 'Grigio chiaro', hint: 'Navbar grigio — sfondo grigio neutro',
    primary: '#484848', primaryLight: '#606060', primaryDark: '#303030', primaryHover: '#383838', sectionBg: '#f4f4f4', titleColor: '#1a1a1a' },
  { id: 'verde-smeraldo', label: 'Verde smeraldo', hint: 'Navbar verde foresta — sfondo menta chiaro',
    primary: '#1a5430', primaryLight: '#307048', primaryDark: '#0c3820', primaryHover: '#144428', sectionBg: '#eefaf2' },
  { id: 'blu-regale', label: 'Blu regale', hint: 'Navbar blu royal — sfondo azzurro pastello',
    primary: '#0f3ab0', primaryLight: '#2a58c8', primaryDark: '#082490', primaryHover: '#0c2e98', sectionBg: '#eef4fc' },
];

/**
 * Each entry becomes one preset in darkAccentPreset, which uses the accent for active links,
 * hovered links and the background of the primary button. Black text lies on that button, so an
 * accent has to be light enough to read it: #b39b00 has a contrast of about 7.6 to 1 with black.
 * The accentName is written in lower case because it is placed inside Italian sentences, for
 * example 'Navbar nera, accenti verde smeraldo — sfondo total black'. The ending '-dark' keeps an
 * id such as 'ciclamino-dark' apart from 'ciclamino' among the light palettes, as both end up in
 * one list of presets.
 */
export const DARK_ACCENT_PALETTES = [
  { id: 'giallo-dark', label: 'Giallo dark', accentName: 'giallo oro', accent: '#b39b00' },
  { id: 'rosso-dark', label: 'Rosso dark', accentName: 'rosso vivo', accent: '#ff4d4d' },
  { id: 'arancio-dark', label: 'Arancio dark', accentName: 'arancio acceso', accent: '#f97316' },
  { id: 'verde-dark', label: 'Verde dark', accentName: 'verde smeraldo', accent: '#3fae5a' },
  { id: 'turchese-dark', label: 'Turchese dark', accentName: 'turchese', accent: '#21b8b0' },
  { id: 'blu-dark', label: 'Blu dark', accentName: 'azzurro elettrico', accent: '#4a9eff' },
  { id: 'viola-dark', label: 'Viola dark', accentName: 'viola lilla', accent: '#a97bff' },
  { id: 'ciclamino-dark', label: 'Ciclamino dark', accentName: 'magenta', accent: '#f062a8' },
];

/** The colour of raised surfaces in the dark lists, which the menu page builds from the same accents. */
export const DARK_LIST_ELEVATED_COLOR = '#27272a';

/**
 * Needs nothing but the accentName, so an entry of DARK_ACCENT_PALETTES can be passed whole. For
 * 'giallo-dark' it gives 'Lista total black — categorie e prezzi giallo oro'. The preset for the
 * bar writes its own hint from the same name, so a changed accentName shows up in both texts.
 */
export const darkMenuListHint = ({ accentName }: { accentName: string }) =>
  `Lista total black — categorie e prezzi ${accentName}`;

/** The places where the venue's website can show its social media icons. */

export const SOCIAL_POSITION_OPTIONS = [
  { value: 'NAV', label: 'Nella barra di navigazione (predefinito)' },
  { value: 'TOP_LEFT', label: "Sull'immagine — in alto a sinistra" },
  { value: 'TOP_RIGHT', label: "Sull'immagine — in alto a destra" },
  { value: 'BOTTOM_LEFT', label: "Sull'immagine — in basso a sinistra" },
  { value: 'BOTTOM_RIGHT', label: "Sull'immagine — in basso a destra" },
] as const;

/**
 * Derived from the list, so a new option widens the type by itself. Without "as const" above, this
 * would be any string.
 */
export type SocialPosition = (typeof SOCIAL_POSITION_OPTIONS)[number]['value'];

/**
 * Has to match the option whose label says "predefinito".
 */
export const DEFAULT_SOCIAL_POSITION: SocialPosition = 'NAV';

export const SOCIAL_POSITION_MENU_NOTE =
  'Sulla pagina Menu, se hai disattivato lo slideshow, non c’è un’immagine su cui appoggiarle: lì restano nella barra di navigazione.';

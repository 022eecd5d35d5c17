/*
 * Translates between the stored customization and the form, and holds the theme choices with the
 * words that explain them. Loading goes through `toAppearanceForm` and saving through
 * `toCustomization`, which must stay inverse to each other: a missing title is null in the record
 * and an empty string in the form, and a missing venue theme is undefined in the form.
 */
import { corpoEmailAssistenza } from '../../core/page/contattaci';
import {
  parseThemeMode,
  type AdminThemeChoice,
  type ThemeDecision,
  type ThemeMode,
} from '../../core/theme/adminTheme';
import type { AdminCustomization } from '../navigation/adminCustomizationModel';

export interface AppearanceForm {
  title: string;
  logoUrl: string | null;
  /** A list, because edits are found and merged by comparing list entries. Two sets would always look the same. */
  hidden: readonly string[];
  /**
   * Undefined means that the venue leaves the choice to each device.
   */
  mode: ThemeMode | undefined;
}

export const toAppearanceForm = (record: AdminCustomization): AppearanceForm => ({
  title: record.brandTitle ?? '',
  logoUrl: record.logoUrl,
  hidden: record.hiddenKeys,
  mode: parseThemeMode(record.theme),
});

/**
 * The stored words for the venue's theme. Having no preference is also stored as a word, not as
 * null.
 */
const THEMES = { light: 'LIGHT', dark: 'DARK', none: 'OVT' } as const;

/**
 * A title of spaces is trimmed to nothing and saved as null, while " Bar " is saved as "Bar". The
 * keys are copied because the form's list is read-only.
 */
export const toCustomization = ({ title, logoUrl, hidden, mode }: AppearanceForm): AdminCustomization => ({
  logoUrl,
  brandTitle: title.trim() || null,
  theme: THEMES[mode ?? 'none'],
  hiddenKeys: [...hidden],
});

/**
 * `as const` keeps the values as literal types, so once `none` is ruled out the theme card can
 * pass the rest on as a theme mode.
 */
export const VENUE_THEME_OPTIONS = [
  { value: 'light', label: 'Chiaro', detail: 'Il pannello che vedi oggi: fondo bianco.' },
  { value: 'dark', label: 'Scuro', detail: 'Fondo scuro. Comodo di sera e sui tablet in sala.' },
  {
    value: 'none',
    label: 'Lascia decidere a ogni dispositivo',
    detail: 'Ogni schermo segue l’impostazione chiaro/scuro del proprio sistema. È come è adesso.',
  },
] as const;

export const DEVICE_THEME_OPTIONS = [
  { value: 'light', label: 'Chiaro', detail: 'Solo su questo browser, anche se il locale ha scelto scuro.' },
  { value: 'dark', label: 'Scuro', detail: 'Solo su questo browser, anche se il locale ha scelto chiaro.' },
  {
    value: 'system',
    label: 'Come il sistema di questo dispositivo',
    detail: 'Segue l’impostazione chiaro/scuro del telefono o del computer, e ignora la scelta del locale.',
  },
  {
    value: 'none',
    label: 'Come ha deciso il locale',
    detail: 'Toglie la tua preferenza da questo dispositivo e ti rimette in riga con gli altri.',
  },
] as const;

const MODE_WORDS = { light: 'chiaro', dark: 'scuro' };

/** Explains which theme the user sees, and whose choice it is. */
export function explainThemeDecision(
  decision: ThemeDecision,
  device?: AdminThemeChoice,
  venueMode?: ThemeMode,
) {
  // Taken from the decision, so it names the theme actually in force, even where the venue is set
  // to the other one.
  const mode = MODE_WORDS[decision.mode];
  const venue = venueMode
    ? `il locale è impostato su ${MODE_WORDS[venueMode]}`
    : 'il locale non ha espresso una preferenza';
  const system = 'il sistema di questo dispositivo';
  // Checked before `decidedBy`, because following the system is itself a choice made on this
  // device: the origin named is the system, but the text must still say that the venue's choice is
  // passed over.
  if (device === 'system') {
    const detail = `Su questo dispositivo hai scelto «Come il sistema», quindi la scelta del locale non si applica qui (${venue}).`;
    return { mode, origin: system, detail };
  }
  // With `light` on the device and `dark` for the venue, this gives "chiaro" and adds that the
  // venue is set to "scuro".
  if (decision.decidedBy === 'user') {
    const detail = `Vale solo su questo browser: gli altri schermi del locale non cambiano (${venue}). Per rimetterti in riga scegli «Come ha deciso il locale».`;
    return { mode, origin: 'la tua scelta su questo dispositivo', detail };
  }
  if (decision.decidedBy === 'restaurant') {
    const detail =
      'Su questo dispositivo non hai scelto niente, quindi vale quello che è stato scelto per tutto il locale.';
    return { mode, origin: 'la scelta del locale', detail };
  }
  // Reached when neither the device nor the venue decided, so the system's setting is named as the
  // origin.
  const detail =
    'Non ha scelto nessuno: né tu su questo dispositivo, né il locale. Il pannello segue l’impostazione chiaro/scuro del telefono o del computer.';
  return { mode, origin: system, detail };
}

export const bespokeRequestBody = (venueName: string | null) =>
  corpoEmailAssistenza(
    [
      'vorrei fissare un appuntamento gratuito per parlare del tema e delle personalizzazioni del mio pannello.',
    ],
    venueName,
  );

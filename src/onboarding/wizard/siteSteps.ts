/*
 * Defines the wizard steps that fill in the website: theme, pages, reservations and settings. Each
 * step names the stored records it reads, turns them into form fields, and turns the fields back
 * into the body of its call. Pages that hold a single block of content share one builder, which
 * finds the page by type and writes the content under a field name of its own. Home, reservations
 * and settings have their own definitions because they read other records or more than one field.
 */
import {
  DEFAULT_RESERVATION_CONFIG,
  bookingCtaHrefValue,
  validateReservationConfig,
} from '../../reservations/settings/reservationConfig';
import {
  DEFAULT_RESERVATIONS_HERO,
  parseReservationsHero,
  serializeReservationsHero,
} from '../../reservations/settings/reservationSections';
import { readMenuLanguages, storeMenuLanguages } from '../../menu/languages/menuLanguages';
import { CONTACTS_PAGE } from '../../site/contacts/contactsContent';
import { findMissingMapAddress } from '../../site/contacts/findMissingMapAddress';
import { readStoredContent, writeContent, type PageKind } from '../../site/editor/contentModel';
import { MENU_PAGE } from '../../site/menu-page/menuPageContent';
import { ABOUT_PAGE } from '../../site/pages/aboutContent';
import { HOME_PAGE } from '../../site/pages/homeContent';
import { VERTICAL_PAGE_VARIANTS } from '../../site/pages/verticalContent';
import { isSiteThemeComplete, parseSiteTheme, themeLinkProblems } from '../../site/theme/siteTheme';
import type { SitePage } from '../../venue/sitePagesApi';
import { fitBookingTexts } from '../../site/pages/bookingTexts';
import { withSuggestedHeroTitle } from './heroTitle';
import { CannotSend, defineStep } from './wizardStep';

/** The venue's website: its theme, its pages, and how it is found. */

export const themeStep = defineStep({
  reads: ['venue'],
  // The theme is stored as text on the venue: parsed here, and turned back into JSON for the call.
  toForm: ({ venue }) => ({ onboardingTheme: parseSiteTheme(venue.themeColors) }),
  path: 'complete-theme',
  toBody: ({ onboardingTheme }) => ({ themeColors: JSON.stringify(onboardingTheme) }),
  // Colours are checked first, so a link problem only shows once the theme is complete.
  problem({ onboardingTheme }) {
    if (!isSiteThemeComplete(onboardingTheme))
      return 'Completa i colori del tema (formato esadecimale #rrggbb).';
    // themeLinkProblems gives one entry per link, and a single filled entry is enough to stop the
    // step.
    return Object.values(themeLinkProblems(onboardingTheme)).some(Boolean)
      ? 'Correggi i link dei pulsanti nella Sezione Benvenuti.'
      : undefined;
  },
  failed: 'Non è stato possibile salvare il tema. Controlla colori (# esadecimale) e riprova.',
});

export const homePageStep = defineStep({
  reads: ['venue'],
  // The stored content is read first, then its booking texts are fitted to the venue's categories,
  // and the hero title is suggested last, on the result. These changes sit only in the form until
  // the step is saved.
  toForm: ({ venue }) => ({
    onboardingHomeContent: withSuggestedHeroTitle(
      fitBookingTexts(readStoredContent(HOME_PAGE, venue.homeContent), venue.businessCategories),
      venue,
    ),
  }),
  path: 'complete-home-page',
  toBody: ({ onboardingHomeContent }) => ({ homeContent: writeContent(HOME_PAGE, onboardingHomeContent) }),
  failed: 'Non è stato possibile salvare la home. Controlla i campi e riprova.',
});

/** A page of the site, saved under a name of its own in the step's call. */
const pageStep = <Field extends string, Content extends object>(
  kind: PageKind<Content>,
  field: Field,
  { path, sentAs, page }: { path: string; sentAs: string; page: string },
) =>
  defineStep({
    reads: ['sitePages'],
    // A computed key loses its literal type in TypeScript, so the cast restores it. Without it,
    // form[field] below would not be known as Content.
    toForm: ({ sitePages }) =>
      ({ [field]: readStoredContent(kind, contentOf(sitePages, kind.pageType)) }) as Record<Field, Content>,
    path,
    // The form field and the name in the body differ on purpose: the menu page is edited as
    // onboardingMenuContent but sent as menuPageContent.
    toBody: (form) => ({ [sentAs]: writeContent(kind, form[field]) }),
    failed: `Non è stato possibile salvare la pagina ${page}. Controlla i campi e riprova.`,
  });

/**
 * Gives undefined where the venue has no page of that type yet, and passes on whatever content a
 * found page has.
 */
const contentOf = (pages: readonly SitePage[], type: string) =>
  pages.find(({ pageType }) => pageType === type)?.content;

export const aboutPageStep = pageStep(ABOUT_PAGE, 'onboardingAboutContent', {
  path: 'complete-about-page',
  sentAs: 'aboutContent',
  page: 'Chi siamo',
});
export const menuPageStep = pageStep(MENU_PAGE, 'onboardingMenuContent', {
  path: 'complete-site-menu-page',
  sentAs: 'menuPageContent',
  page: 'Menu del sito',
});
/**
 * Takes everything the shared builder makes and adds one more function, so changes to pageStep
 * reach this step too.
 */
export const contactsPageStep = defineStep({
  ...pageStep(CONTACTS_PAGE, 'onboardingContactsContent', {
    path: 'complete-contacts-page',
    sentAs: 'contactsContent',
    page: 'Contatti',
  }),
  // Asynchronous, and returns only the field it fills in rather than the whole form.
  complete: async (form) => ({
    onboardingContactsContent: await findMissingMapAddress(form.onboardingContactsContent),
  }),
});
/**
 * Rooms and beach are two variants of the same kind of page, so they differ only in variant, field
 * and names.
 */
export const roomsPageStep = pageStep(VERTICAL_PAGE_VARIANTS.rooms, 'onboardingRoomsContent', {
  path: 'complete-rooms-page',
  sentAs: 'roomsContent',
  page: '«Le nostre camere»',
});
export const beachPageStep = pageStep(VERTICAL_PAGE_VARIANTS.beach, 'onboardingBeachContent', {
  path: 'complete-beach-page',
  sentAs: 'beachContent',
  page: '«Balneazione»',
});

/**
 * Missing or empty text is read as an empty object, so the parser sees valid JSON. Text the parser
 * throws on gives the default hero instead, which keeps the form usable when the stored hero can't
 * be read.
 */
function readHero(json: string | null | undefined) {
  try {
    return parseReservationsHero(json || '{}');
  } catch {
    return DEFAULT_RESERVATIONS_HERO;
  }
}

export const reservationsPageStep = defineStep({
  reads: ['reservationConfig', 'sitePages'],
  // Stored settings are spread over the defaults, so a field the venue never saved takes its
  // default, and a venue with no settings starts from the defaults alone. A field stored as null
  // still replaces its default.
  toForm: ({ reservationConfig, sitePages }) => ({
    onboardingReservationConfig: { ...DEFAULT_RESERVATION_CONFIG, ...reservationConfig },
    onboardingReservationsHero: readHero(contentOf(sitePages, 'reservations')),
  }),
  path: 'complete-reservations-page',
  // One call carries two separate JSON texts: the booking rules and the hero of the reservations
  // page.
  toBody({ onboardingReservationConfig: config, onboardingReservationsHero: hero }) {
    // The check runs while the body is being built, and throwing means no body is returned. Only
    // the booking rules are checked here, not the hero.
    const problem = validateReservationConfig(config);
    if (problem) throw new CannotSend(problem);
    return {
      // An empty address takes the custom link away; null would leave it.
      reservationConfigJson: JSON.stringify({ ...config, bookingCtaHref: bookingCtaHrefValue(config) }),
      reservationsPageHeroJson: serializeReservationsHero(hero),
    };
  },
  failed: 'Non è stato possibile salvare le prenotazioni. Controlla i campi e riprova.',
});

/**
 * Languages, title, description and keywords all live on the venue. Missing search texts become
 * empty strings, which inputs can show, and an emptied field is sent as an empty string rather
 * than left out.
 */
export const settingsPageStep = defineStep({
  reads: ['venue'],
  toForm({ venue }) {
    const { defaultLocale, extraLocales } = readMenuLanguages(venue);
    return {
      onboardingSettingsMenuDefaultLocale: defaultLocale,
      onboardingSettingsMenuLocalesPicked: extraLocales,
      onboardingSettingsSeoTitle: venue.seoTitle ?? '',
      onboardingSettingsSeoDescription: venue.seoDescription ?? '',
      onboardingSettingsSeoKeywords: venue.seoKeywords ?? '',
    };
  },
  path: 'complete-settings-page',
  // storeMenuLanguages decides the shape in which the languages are stored; its fields are spread
  // next to the search texts, so it must undo what readMenuLanguages does.
  toBody: (form) => ({
    ...storeMenuLanguages({
      defaultLocale: form.onboardingSettingsMenuDefaultLocale.trim(),
      extraLocales: form.onboardingSettingsMenuLocalesPicked,
    }),
    seoTitle: form.onboardingSettingsSeoTitle.trim(),
    seoDescription: form.onboardingSettingsSeoDescription.trim(),
    seoKeywords: form.onboardingSettingsSeoKeywords.trim(),
  }),
  // Trimmed as in toBody, so a language made of spaces counts as missing. The search texts may all
  // stay blank.
  problem: (form) =>
    form.onboardingSettingsMenuDefaultLocale.trim() ? undefined : 'Seleziona la lingua predefinita del menu.',
  failed: 'Non è stato possibile salvare le impostazioni. Controlla i dati e riprova.',
});

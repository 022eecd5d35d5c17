/*
 * Defines how each site page travels between the server's data and the wizard's form. `toForm`
 * builds the form from the data named in `reads`, and `toBody` turns the form into the body of the
 * call to `path`. Most pages share `pageStep`, which finds the stored content by page type. Home
 * reads its content from the venue instead, and reservations combines a configuration with a hero.
 */
import { WordedError } from '../../core/http/errors';
import {
  DEFAULT_RESERVATION_CONFIG,
  bookingCtaHrefValue,
  validateReservationConfig,
} from '../../reservations/settings/reservationConfig';
import {
  readReservationsHero,
  serializeReservationsHero,
} from '../../reservations/settings/reservationSections';
import { CONTACTS_PAGE } from '../../site/contacts/contactsContent';
import { findMissingMapAddress } from '../../site/contacts/findMissingMapAddress';
import { readStoredContent, writeContent, type PageKind } from '../../site/editor/contentModel';
import { MENU_PAGE } from '../../site/menu-page/menuPageContent';
import { ABOUT_PAGE } from '../../site/pages/aboutContent';
import { withSuggestedHeroTitle } from '../../site/pages/heroTitle';
import { HOME_PAGE } from '../../site/pages/homeContent';
import { VERTICAL_PAGE_VARIANTS } from '../../site/pages/verticalContent';
import type { SitePage } from '../../venue/sitePagesApi';
import { fitSampleTexts } from '../../site/pages/bookingTexts';
import { defineStep } from '../steps/wizardStep';

/** The steps for the pages of the venue's website. */

export const homePageStep = defineStep({
  reads: ['venue'],
  // The sample texts are fitted to the venue's categories first, then the stored content is read
  // against them, and last a hero title may be suggested from the venue. The suggestion has to
  // come last, because it works on the content that was read.
  toForm: ({ venue }) => ({
    content: withSuggestedHeroTitle(
      readStoredContent(fitSampleTexts(HOME_PAGE, venue.businessCategories), venue.homeContent),
      venue,
    ),
  }),
  path: 'complete-home-page',
  // Content is read and written with the same `HOME_PAGE` model, and returns under the field name
  // it has in the venue.
  toBody: ({ content }) => ({ homeContent: writeContent(HOME_PAGE, content) }),
  failed: 'Non è stato possibile salvare la home. Controlla i campi e riprova.',
});

/** Returns the step for one page. `sentAs` is the page's field in the step's call. */
const pageStep = <Content extends object>(
  kind: PageKind<Content>,
  { path, sentAs, page }: { path: string; sentAs: string; page: string },
) =>
  defineStep({
    reads: ['sitePages', 'venue'],
    // The venue is needed just for its categories, which choose the sample texts. The content
    // itself comes from the list of site pages.
    toForm: ({ sitePages, venue }) => ({
      content: readStoredContent(
        fitSampleTexts(kind, venue.businessCategories),
        contentOf(sitePages, kind.pageType),
      ),
    }),
    path,
    // The computed key makes `sentAs` the single field of the body: for the about page the result
    // is an object with `aboutContent`.
    toBody: ({ content }) => ({ [sentAs]: writeContent(kind, content) }),
    failed: `Non è stato possibile salvare la pagina ${page}. Controlla i campi e riprova.`,
  });

/**
 * Returns undefined when the site has no page of that type yet, and the readers in this module are
 * given that as it is. The first match counts if a type occurs twice.
 */
const contentOf = (pages: readonly SitePage[], type: string) =>
  pages.find(({ pageType }) => pageType === type)?.content;

/**
 * The page name in these options is inserted into the Italian failure message, after "la pagina",
 * so it has to read on from there.
 */
export const aboutPageStep = pageStep(ABOUT_PAGE, {
  path: 'complete-about-page',
  sentAs: 'aboutContent',
  page: 'Chi siamo',
});
/**
 * Here `sentAs` is `menuPageContent`. The field names follow no common pattern, so they cannot be
 * derived from the path.
 */
export const menuPageStep = pageStep(MENU_PAGE, {
  path: 'complete-site-menu-page',
  sentAs: 'menuPageContent',
  page: 'Menu del sito',
});
/**
 * An ordinary page step with one addition. The spread keeps the reads, the path and the body, and
 * `complete` is added after it.
 */
export const contactsPageStep = defineStep({
  ...pageStep(CONTACTS_PAGE, {
    path: 'complete-contacts-page',
    sentAs: 'contactsContent',
    page: 'Contatti',
  }),
  // Asynchronous, unlike `toForm` and `toBody`, because the map address may have to be looked up.
  // It returns a new `content` and leaves the form it was given to its owner.
  complete: async (form) => ({
    content: await findMissingMapAddress(form.content),
  }),
});
/**
 * Rooms and beach use two variants of one content model. Each variant carries its own page type,
 * which keeps their stored contents apart.
 */
export const roomsPageStep = pageStep(VERTICAL_PAGE_VARIANTS.rooms, {
  path: 'complete-rooms-page',
  sentAs: 'roomsContent',
  page: '«Le nostre camere»',
});
export const beachPageStep = pageStep(VERTICAL_PAGE_VARIANTS.beach, {
  path: 'complete-beach-page',
  sentAs: 'beachContent',
  page: '«Balneazione»',
});

/**
 * Written out instead of using `pageStep`, since the configuration is a separate source and the
 * body has two fields.
 */
export const reservationsPageStep = defineStep({
  reads: ['reservationConfig', 'sitePages', 'venue'],
  // The stored configuration is spread over the defaults, so a setting missing from it keeps its
  // default and a stored one wins. With no stored configuration at all, the defaults remain.
  toForm: ({ reservationConfig, sitePages, venue }) => ({
    config: { ...DEFAULT_RESERVATION_CONFIG, ...reservationConfig },
    content: readReservationsHero(contentOf(sitePages, 'reservations'), venue.businessCategories),
  }),
  path: 'complete-reservations-page',
  // Validation comes first, so an invalid configuration throws before a body exists. The error
  // carries the validator's own wording, which says more than the general `failed` text. The
  // configuration is sent as a JSON string, with the link replaced by its prepared value.
  toBody({ config, content }) {
    const problem = validateReservationConfig(config);
    if (problem) throw new WordedError(problem);
    return {
      // An empty string removes the custom link. Null would keep it.
      reservationConfigJson: JSON.stringify({ ...config, bookingCtaHref: bookingCtaHrefValue(config) }),
      reservationsPageHeroJson: serializeReservationsHero(content),
    };
  },
  failed: 'Non è stato possibile salvare le prenotazioni. Controlla i campi e riprova.',
});

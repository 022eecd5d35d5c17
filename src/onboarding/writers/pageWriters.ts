import {
  parseReservationsHero,
  type ReservationsHero,
} from '../../reservations/settings/reservationSections';
import { CONTACTS_PAGE } from '../../site/contacts/contactsContent';
import type { ContentFormat } from '../../site/editor/contentModel';
import type { AiScope, ContentDrafter } from '../../site/editor/siteAiModel';
import type { SectionRework } from '../../site/editor/useSectionReworks';
import { draftHomeContent, pageDrafter } from '../../site/editor/siteEditorApi';
import { MENU_PAGE } from '../../site/menu-page/menuPageContent';
import { ABOUT_PAGE } from '../../site/pages/aboutContent';
import { HOME_PAGE } from '../../site/pages/homeContent';
import { ABOUT_REWORKS, HOME_REWORKS } from '../../site/pages/pageReworks';
import { VERTICAL_PAGE_VARIANTS } from '../../site/pages/verticalContent';

/** How the AI writes a page: on its own, together with all pages, or section by section. */

export interface PageWriter<Content> {
  /** Shown while all pages are being written: "Scrivo la Home… (1/5)". */
  progress: string;
  parse: ContentFormat<Content>['parse'];
  draft: ContentDrafter;
  /** The sections to write for a whole page. */
  whole: AiScope;
  /** The sections to write when all pages are written at once. By default, the same. */
  amongAll?: AiScope;
  /** The instructions if the owner gives none. */
  fallback: string;
  /** The error message for an answer that can't be read. */
  unreadable?: string;
}

const NO_HOME_SECTIONS = {
  sectionWelcome: false,
  sectionIntro: false,
  sectionCards: false,
  sectionQuality: false,
  sectionElegance: false,
  sectionClosing: false,
};

const FITTING_TEXTS = 'Proponi testi coerenti con il profilo del locale.';
const STORY_AND_CLOSING = { sectionIntro: true, sectionInfo: true, sectionClosing: true };

export const PAGE_WRITERS = {
  HOME_PAGE: {
    progress: 'Scrivo la Home',
    parse: HOME_PAGE.parse,
    draft: (request, contentJson) => draftHomeContent({ ...NO_HOME_SECTIONS, ...request }, contentJson),
    whole: {
      sectionWelcome: true,
      sectionIntro: true,
      sectionCards: true,
      sectionQuality: true,
      sectionElegance: true,
      sectionClosing: true,
    },
    fallback: FITTING_TEXTS,
  } satisfies PageWriter<typeof HOME_PAGE.defaults>,
  ABOUT_PAGE: {
    progress: 'Scrivo Chi siamo',
    parse: ABOUT_PAGE.parse,
    draft: pageDrafter('about'),
    whole: { sectionA: true, sectionB: true, sectionC: true, sectionClosing: true },
    fallback: FITTING_TEXTS,
  } satisfies PageWriter<typeof ABOUT_PAGE.defaults>,
  MENU_PAGE: {
    progress: 'Scrivo la pagina Menu',
    parse: MENU_PAGE.parse,
    draft: pageDrafter('menu'),
    whole: { sectionClosing: true, sectionMenuAppearance: true, sectionSlideshow: true },
    amongAll: { sectionClosing: true },
    fallback: 'Proponi impostazioni coerenti con il tema e il locale.',
  } satisfies PageWriter<typeof MENU_PAGE.defaults>,
  CONTACTS_PAGE: {
    progress: 'Scrivo i Contatti',
    parse: CONTACTS_PAGE.parse,
    draft: pageDrafter('contacts'),
    whole: { sectionIntro: true, sectionClosing: true },
    fallback: 'Proponi testi coerenti con il locale.',
  } satisfies PageWriter<typeof CONTACTS_PAGE.defaults>,
  RESERVATIONS_PAGE: {
    progress: 'Scrivo le Prenotazioni',
    parse: parseReservationsHero,
    draft: pageDrafter('reservations'),
    whole: {},
    fallback: 'Proponi titoli accoglienti per la pagina prenotazioni.',
    unreadable: 'Risposta AI non valida.',
  } satisfies PageWriter<ReservationsHero>,
  ROOMS_PAGE: {
    progress: 'Scrivo Le nostre camere',
    parse: VERTICAL_PAGE_VARIANTS.rooms.parse,
    draft: pageDrafter('rooms'),
    whole: STORY_AND_CLOSING,
    fallback: FITTING_TEXTS,
  } satisfies PageWriter<typeof VERTICAL_PAGE_VARIANTS.rooms.defaults>,
  BEACH_PAGE: {
    progress: 'Scrivo la Balneazione',
    parse: VERTICAL_PAGE_VARIANTS.beach.parse,
    draft: pageDrafter('beach'),
    whole: STORY_AND_CLOSING,
    fallback: FITTING_TEXTS,
  } satisfies PageWriter<typeof VERTICAL_PAGE_VARIANTS.beach.defaults>,
};

// ── Single sections ─────────────────────────────────────────────────────────────────────────────────

/** As in the site's editors, but with other instructions for the quality section. */
export const HOME_STEP_REWORKS = {
  ...HOME_REWORKS,
  quality: {
    flag: 'sectionQuality',
    instructions:
      "Rielabora solo titolo e testo della sezione Qualità: più chiari e accoglienti, in italiano, coerenti con il profilo del locale. Se c'è già testo, miglioralo senza stravolgere il messaggio.",
  },
} satisfies Record<string, SectionRework>;

/** As in the site's editors, but with other instructions for the closing section. */
export const ABOUT_STEP_REWORKS = {
  ...ABOUT_REWORKS,
  closing: {
    flag: 'sectionClosing',
    instructions:
      'Rielabora solo titolo e paragrafo della fascia hero di chiusura (parallax sopra immagine): invito chiaro e caloroso, in italiano, leggibile su foto scura. Restituisci solo closingTitle e closingText (non overlay né testi/link dei pulsanti).',
    scope: { closingTextOnly: true },
  },
} satisfies Record<string, SectionRework>;

/*
 * Defines what the contacts page stores and how the editor sums up each section.
 * CONTACTS_PAGE_DEFAULTS is the root: the content type is derived from it, and
 * parseContactsPageContent merges stored JSON with it. CONTACTS_PAGE bundles the defaults and the
 * parser for the shared editor. The section list plays the same part for ContactsSection, which
 * keys the titles and the summaries. The map helpers judge a pasted Google map, and
 * summarizeContactsSection combines that with the state of the pin, which comes from the profile
 * and not from this content.
 */
import {
  HIDDEN_SECTION,
  mergeContentJson,
  summarizeClosing,
  summarizeHero,
  summarizeOptional,
  truncateSummary,
  type PageKind,
  type SectionMeta,
} from '../editor/contentModel';
import { googleMapEmbedOf, type MapEmbed } from '../maps/mapEmbed';

/**
 * Phone numbers, addresses and hours come from the venue's profile, and empty colours from the theme. Overrides only
 * apply to this page.
 */
export const CONTACTS_PAGE_DEFAULTS = {
  heroTitle: 'Contatti',
  heroSubtitle: 'Siamo qui per te',
  heroImageUrl: '',
  heroBgColor: '#1a1a1a',
  heroTextColor: '',
  introEnabled: false,
  introText: '',
  introTextColor: '',
  addressTextColor: '#1a1a1a',
  quickActionsEnabled: true,
  quickActionsCallEnabled: true,
  quickActionsWhatsappEnabled: true,
  quickActionsDirectionsEnabled: true,
  quickActionsEmailEnabled: true,
  quickActionsBgColor: '',
  quickActionsTextColor: '',
  quickActionsAccentColor: '',
  detailsBgColor: '',
  detailsAccentColor: '',
  detailsEnabled: true,
  detailsAddressTitle: 'Dove siamo',
  detailsContactTitle: 'Parlaci',
  detailsShowAddress: true,
  detailsShowPhone: true,
  detailsShowWhatsapp: true,
  detailsShowEmail: true,
  detailsAddressOverride: '',
  detailsPhoneOverride: '',
  detailsWhatsappOverride: '',
  detailsEmailOverride: '',
  detailsPhoneNote: '',
  detailsWhatsappNote: '',
  detailsEmailNote: '',
  detailsDirectionsEnabled: false,
  detailsDirectionsText: '',
  hoursEnabled: true,
  hoursTitle: 'Orari di apertura',
  hoursShowStatus: true,
  hoursNote: '',
  mapPinEnabled: true,
  mapEnabled: false,
  mapEmbedUrl: '',
  mapResolvedUrl: '',
  mapDirectionsLinkEnabled: true,
  mapBgColor: '',
  mapTextColor: '',
  mapAccentColor: '',
  socialEnabled: true,
  socialEyebrow: 'Seguici',
  socialTitle: 'Le nostre pagine',
  socialBgColor: '',
  socialTextColor: '',
  socialAccentColor: '',
  contactFormEnabled: false,
  contactFormTitle: 'Scrivici',
  contactFormText: 'Compila il modulo: ti rispondiamo appena possibile.',
  contactFormButtonText: 'Invia messaggio',
  contactFormBgColor: '',
  contactFormTextColor: '',
  contactFormAccentColor: '',
  closingEnabled: false,
  closingImageUrl: '',
  closingOverlay: 'rgba(0,0,0,0.55)',
  closingTitle: 'Vieni a trovarci',
  closingText: 'Ti aspettiamo.',
  closingCta1Text: 'Prenota un tavolo',
  closingCta1Link: 'prenotazioni',
  closingCta2Text: 'Consulta il menu',
  closingCta2Link: 'menu',
  closingTextColor: '',
  legalShowAddress: true,
  legalExtraText: '',
  legalBgColor: '',
  legalTextColor: '',
};

/**
 * Derived from the defaults, so a field added there joins the type without further work. The
 * defaults aren't declared as const, so the type of heroTitle is string and not the literal
 * "Contatti".
 */
export type ContactsPageContent = typeof CONTACTS_PAGE_DEFAULTS;

/**
 * A caller's base replaces single page defaults before the stored JSON is merged in. A key that is
 * present in base with the value undefined would also replace its default, so leave such keys out.
 */
export const parseContactsPageContent = (
  json: string,
  base: Partial<ContactsPageContent> = {},
): ContactsPageContent => mergeContentJson(json, { ...CONTACTS_PAGE_DEFAULTS, ...base });

export const CONTACTS_PAGE: PageKind<ContactsPageContent> = {
  pageType: 'contacts',
  pageLabel: 'contatti',
  defaults: CONTACTS_PAGE_DEFAULTS,
  parse: parseContactsPageContent,
};

/**
 * The tuple is constant so that ContactsSection becomes a union of exactly these names. Adding a
 * name here makes the compiler ask for an entry in each Record keyed by that type, such as the
 * section titles and the summaries.
 */
export const CONTACTS_PAGE_SECTIONS = [
  'hero',
  'intro',
  'quickActions',
  'details',
  'hours',
  'map',
  'social',
  'contactForm',
  'closing',
  'legal',
] as const;
export type ContactsSection = (typeof CONTACTS_PAGE_SECTIONS)[number];

export const CONTACTS_PAGE_SECTION_META: Record<ContactsSection, SectionMeta> = {
  hero: { title: 'Hero', fieldCount: 5 },
  intro: { title: 'Testo introduttivo', fieldCount: 2 },
  quickActions: { title: 'Azioni rapide', fieldCount: 8 },
  details: { title: 'Recapiti', fieldCount: 18 },
  hours: { title: 'Orari di apertura', fieldCount: 4 },
  map: { title: 'Mappa incorporata', fieldCount: 7 },
  social: { title: 'Social', fieldCount: 6 },
  contactForm: { title: 'Modulo di contatto', fieldCount: 7 },
  closing: { title: 'Chiusura', fieldCount: 9 },
  legal: { title: "Dati d'impresa", fieldCount: 4 },
};

export const MAP_PIN_SOURCE_HINT =
  'La mappa della pagina viene dal pin che centri nella Posizione sulla mappa del Profilo: è una mappa di OpenStreetMap e compare da sola quando il pin c’è. Il visitatore la carica solo se la chiede o se ha accettato i cookie.';
export const MAP_EMBED_OPTIONAL_HINT =
  'Facoltativo: se incolli il codice di Google Maps, sulla pagina compare la mappa di Google al posto di quella del pin.';

/**
 * The content can hold a Google map while its switch is off, so summarizeMap tests mapEnabled
 * beside this check.
 */
export const hasGoogleMapEmbed = (map: MapEmbed) => googleMapEmbedOf(map) !== null;

/** True if the owner pasted something in which the server found a link, but no map to embed. */
export const isMapLinkNotEmbed = (map: MapEmbed) =>
  !hasGoogleMapEmbed(map) && map.mapEmbedUrl.trim() !== '' && map.mapResolvedUrl.trim() !== '';

/**
 * Describes the map that takes precedence: an enabled Google map, then the pin's map, then what is
 * left without either. With the pin's map on, no pin and the directions link on, the result is
 * "Manca il pin · solo indicazioni stradali".
 */
function summarizeMap(content: ContactsPageContent, hasPin: boolean | undefined): string {
  if (content.mapEnabled && hasGoogleMapEmbed(content)) return 'Mappa di Google';
  // Only a definite false rules the pin out. While hasPin is undefined the summary is "Mappa dal
  // pin del Profilo, se c'è", and the ending goes away once the pin is known to exist.
  if (content.mapPinEnabled && hasPin !== false)
    return `Mappa dal pin del Profilo${hasPin ? '' : ", se c'è"}`;
  const rest = content.mapDirectionsLinkEnabled ? 'solo indicazioni stradali' : 'sezione nascosta';
  // Reached only if the pin's map is off or the pin is known to be missing, so an enabled switch
  // here means that the pin is the problem.
  return `${content.mapPinEnabled ? 'Manca il pin' : 'Mappa del pin spenta'} · ${rest}`;
}

/**
 * Sums up a section made of independent switches. Two of the four quick actions give "2 azioni su
 * 4", one gives "1 azione su 4", and zero gives the text for none. A section that is off is
 * reported as hidden, whatever its inner switches say.
 */
function countSwitches(isEnabled: boolean, switches: boolean[], [none, one, many]: [string, string, string]) {
  if (!isEnabled) return HIDDEN_SECTION;
  const count = switches.filter(Boolean).length;
  return count === 0 ? none : `${count} ${count === 1 ? one : many} su ${switches.length}`;
}

/** `hasPin` is undefined until the profile is loaded. */
export function summarizeContactsSection(
  section: ContactsSection,
  content: ContactsPageContent,
  hasPin?: boolean,
): string {
  // All the summaries are built on each call and one is returned. The Record type is what makes
  // the compiler reject a section without a summary. Titles that are cut down to nothing fall back
  // to a fixed text, so that the line isn't blank.
  const summaries: Record<ContactsSection, string> = {
    hero: summarizeHero(content),
    intro: summarizeOptional(content.introEnabled, content.introText),
    quickActions: countSwitches(
      content.quickActionsEnabled,
      [
        content.quickActionsCallEnabled,
        content.quickActionsWhatsappEnabled,
        content.quickActionsDirectionsEnabled,
        content.quickActionsEmailEnabled,
      ],
      ['Nessuna azione attiva', 'azione', 'azioni'],
    ),
    details: countSwitches(
      content.detailsEnabled,
      [
        content.detailsShowAddress,
        content.detailsShowPhone,
        content.detailsShowWhatsapp,
        content.detailsShowEmail,
      ],
      ['Nessun recapito mostrato', 'recapito', 'recapiti'],
    ),
    hours: content.hoursEnabled
      ? truncateSummary(content.hoursTitle) || 'Orari del profilo'
      : 'Orari nascosti',
    map: summarizeMap(content, hasPin),
    social: summarizeOptional(content.socialEnabled, content.socialTitle, 'Pagine social del profilo'),
    contactForm: content.contactFormEnabled
      ? truncateSummary(content.contactFormTitle) || 'Modulo attivo'
      : 'Modulo spento',
    closing: summarizeClosing(content),
    legal: content.legalShowAddress ? 'Con la sede' : 'Senza la sede',
  };
  return summaries[section];
}

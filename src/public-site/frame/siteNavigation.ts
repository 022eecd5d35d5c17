/*
 * Holds the labels, addresses and menus that the navigation bar and footer share. The lists are
 * plain data in display order, and the components choose which fields to show. They use `to` as
 * the React key, so an address may appear in several lists but not twice in one.
 */
import { platformUrl } from '../../core/page/platformAddresses';

export interface SiteLink {
  label: string;
  /**
   * A path within the site, which may end in a fragment, as in "/menu-digitale#seo-steps-title".
   */
  to: string;
}

/**
 * The two additional fields appear in the desktop dropdowns; the panel and the footer show just
 * the label.
 */
export interface MenuLink extends SiteLink {
  emoji: string;
  desc: string;
}

/** Defined here, so that pages don't have to load `landingCopy.ts` for the label of a button. */
export const NAV_CTA = 'Inizia ora';
export const CTA_PRIMARY = 'Registra il tuo locale';

export const SIGN_IN_PATH = '/admin/login';
export const REGISTER_PATH = '/admin/register';
/**
 * Goes through `platformUrl`, unlike the paths above, because the footer opens it with
 * `ExternalLink`.
 */
export const DEMO_URL = platformUrl('/demo');

/** Links to separate pages, because "/" opens the marketplace, which doesn't have these two sections. */
export const NAV_SECTION_LINKS: SiteLink[] = [
  { label: 'Funzionalità', to: '/funzioni' },
  { label: 'Come funziona', to: '/menu-digitale#seo-steps-title' },
];

/**
 * All four parameters are text, so the compiler doesn't notice swapped arguments. The order is
 * emoji, label, description, address.
 */
const entry = (emoji: string, label: string, desc: string, to: string): MenuLink => ({
  emoji,
  label,
  desc,
  to,
});

export const NAV_SOLUTIONS = [
  entry('📱', 'Menu digitale', 'Menu con QR, creato dalla foto della carta', '/menu-digitale'),
  entry(
    '🍽️',
    'Gestionale ristorante',
    'Comande, cucina, conto e chiusura di giornata',
    '/gestionale-ristorante',
  ),
  entry('📅', 'Prenotazioni ristorante', 'Prenotazione dei tavoli online', '/prenotazioni-ristorante'),
  entry('🏨', 'Gestionale hotel e B&B', 'Check-in, housekeeping e booking engine', '/gestionale-hotel'),
  entry(
    '🏖️',
    'Gestionale stabilimento balneare',
    'Mappa degli ombrelloni e prenotazioni',
    '/gestionale-stabilimento-balneare',
  ),
];

export const NAV_DISCOVER = [
  entry('🍽️', 'Cerca ristoranti', 'Trova e prenota un tavolo', '/cerca-ristoranti'),
  entry('🏨', 'Cerca hotel', 'Hotel e B&B con prenotazione', '/cerca-hotel'),
  entry('🏖️', 'Cerca lidi', 'Stabilimenti balneari e ombrelloni', '/cerca-lidi'),
  entry('🎪', 'Eventi', 'Rassegne gastronomiche', '/eventi'),
  entry('💳', 'Carta fedeltà', 'Il portale dei clienti', '/cliente/accedi'),
];

export const NAV_RESOURCES = [
  entry('🧩', 'Tutte le funzioni', 'La mappa completa del prodotto', '/funzioni'),
  entry('📱', 'App per il personale', 'Sala, cucina e cassa dal telefono', '/app'),
  entry('❓', 'FAQ', 'Domande frequenti', '/faq'),
  entry('📖', 'Blog', 'Guide e novità', '/blog'),
  entry('🤝', 'Programma consulenti', 'Diventa partner', '/programma-consulenti'),
  entry('✉️', 'Contatti', 'Scrivi al team', '/contatti'),
];

/*
 * Builds a checklist for one venue and lets staff confirm the items that the platform can't judge.
 * Items with an isDone test are computed from the venue's record on each request, so nothing about
 * them is stored. For the others, a dated confirmation is kept per venue and counts for 30 days.
 * Both routes that change a confirmation go through forget first, and then return the whole list
 * again.
 */
import type { SeoChecklistItem } from '../../src/site/seo/seoChecklistModel';
import type { Restaurant } from '../../src/venue/restaurant';
import { DAY } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { findTown } from '../venue/italy';
import { restaurants } from '../venue/venues';

/** A checklist for being found online. The platform checks some items, and asks staff about the others each month. */

interface Check extends Omit<SeoChecklistItem, 'status' | 'manual'> {
  /** Undefined if only staff can tell. */
  isDone?: (venue: Stored<Restaurant>) => boolean;
}

const SEARCH_SETTINGS = { actionLabel: 'Apri SEO e visibilità', actionPath: '/admin/site/seo' };
const PROFILE = { actionLabel: 'Apri il profilo', actionPath: '/admin/profile' };

const CHECKS: Check[] = [
  {
    key: 'seo-title',
    title: 'Il titolo per Google, con la città',
    detail: 'Chi cerca scrive quasi sempre anche dove: metti il nome della città nel «Titolo SEO».',
    // An unknown town leaves the item open, whatever the title says. Both sides are put in lower
    // case, so "Osteria a RIMINI" counts for Rimini.
    isDone: ({ seoTitle, geoMunicipalityId }) => {
      const town = findTown(geoMunicipalityId)?.denominazione.toLowerCase();
      return Boolean(town && seoTitle?.toLowerCase().includes(town));
    },
    ...SEARCH_SETTINGS,
  },
  {
    key: 'indexed',
    title: 'Il sito si trova su Google',
    detail: 'Spegni «Escludi il sito dai motori di ricerca»: da acceso, il sito sparisce dai risultati.',
    // A missing value counts as done here, whereas the searchable item below needs an explicit
    // true.
    isDone: ({ searchEngineNoindex }) => !searchEngineNoindex,
    ...SEARCH_SETTINGS,
  },
  {
    key: 'searchable',
    title: 'Il locale si trova nella ricerca',
    detail: 'Accendi «Rendi trovabile il locale»: da spento ti trova solo chi conosce già il tuo indirizzo.',
    isDone: ({ searchable }) => searchable === true,
    ...PROFILE,
  },
  {
    key: 'company-name',
    title: 'La ragione sociale',
    detail: "Si legge in fondo al sito, e dice a chi cerca che dietro al nome c'è un locale vero.",
    isDone: ({ ragioneSociale }) => Boolean(ragioneSociale.trim()),
    ...PROFILE,
  },
  {
    key: 'social-links',
    title: 'I link ai tuoi social',
    detail: 'Il sito li mostra, e chi ti segue lì trova le novità.',
    // One link is enough.
    isDone: ({ socialFacebookUrl, socialInstagramUrl, socialTiktokUrl }) =>
      Boolean(socialFacebookUrl || socialInstagramUrl || socialTiktokUrl),
    ...PROFILE,
  },
  {
    key: 'home-page',
    title: 'La Home del sito',
    detail: 'È la prima pagina che si apre da Google: scegli titolo, immagine e testi.',
    isDone: ({ homeContent }) => Boolean(homeContent),
    actionLabel: 'Apri la Home',
    actionPath: '/admin/site/home',
  },
  {
    key: 'google-listing',
    title: 'La scheda su Google',
    detail: 'Rivendicala, e controlla orari, telefono e il link al tuo sito.',
  },
  {
    key: 'google-reviews',
    title: 'Le recensioni su Google',
    detail: 'Rispondi alle ultime, anche a quelle brevi: una risposta si vede quanto la recensione.',
  },
  {
    key: 'directories',
    title: 'Mappe e directory',
    detail: 'Nome, indirizzo e telefono devono essere uguali ovunque.',
  },
];

/** When staff last confirmed an item. */
const confirmations = venueTable<{ id: number; key: string; at: string }>('visibilityConfirmations');
const GOOD_FOR = 30 * DAY;

function listChecks(platform: Platform, venue: Venue): SeoChecklistItem[] {
  const record = restaurants(platform).get(venue.id);
  // Written in the same ISO format as the stored dates, so that comparing the texts compares the
  // times.
  const limit = new Date(platform.clock.now().getTime() - GOOD_FOR).toISOString();

  // Taking isDone out of the item keeps the function out of the answer.
  return CHECKS.map(({ isDone, ...item }) => {
    if (isDone) return { ...item, manual: false, status: isDone(record) ? 'OK' : 'TODO' };
    const confirmed = confirmations(venue).find(({ key }) => key === item.key);
    return { ...item, manual: true, status: !confirmed ? 'TODO' : confirmed.at > limit ? 'OK' : 'RECHECK' };
  });
}

export function visibilityRoutes(server: Server): void {
  const PATH = '/api/restaurant/seo-checklist';
  const mayTell = staff('DASHBOARD', 'SITE_BUILDER');

  server.get(PATH, mayTell, ({ platform, venue }) => listChecks(platform, venue));

  // Removes the confirmation of a manual item. Automatic items and unknown or missing keys are
  // refused with a 404, so staff can't override what the platform checks itself.
  function forget(venue: Venue, key: string | undefined): void {
    if (!CHECKS.some((check) => check.key === key && !check.isDone))
      refuse(404, 'Questa voce non si conferma a mano.');
    confirmations(venue).removeWhere((row) => row.key === key);
  }

  server.post(`${PATH}/:key/done`, mayTell, ({ platform, venue, params: { key = '' } }) => {
    // Removing the old row before adding the new one keeps at most one confirmation per key.
    // listChecks takes the first row it finds, so an older one left behind could hide the new
    // date.
    forget(venue, key);
    confirmations(venue).add({ key, at: platform.clock.now().toISOString() });
    return listChecks(platform, venue);
  });
  server.delete(`${PATH}/:key/done`, mayTell, ({ platform, venue, params: { key } }) => {
    forget(venue, key);
    return listChecks(platform, venue);
  });
}

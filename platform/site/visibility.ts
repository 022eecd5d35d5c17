import type { SeoChecklistItem } from '../../src/site/seo/seoChecklistModel';
import type { Restaurant } from '../../src/venue/restaurant';
import { dishes } from '../menu/catalogue';
import { DAY } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** What makes a venue easy to find. Some of it the platform sees by itself; for the rest it asks, each month. */

interface Check extends Omit<SeoChecklistItem, 'status' | 'manual'> {
  /** Without it only the staff can tell. */
  isDone?: (venue: Stored<Restaurant>, dishCount: number) => boolean;
}

const PROFILE = { actionLabel: 'Apri il profilo', actionPath: '/admin/profile' };

const CHECKS: Check[] = [
  {
    key: 'description',
    title: 'Una descrizione del locale',
    detail: 'Due o tre frasi su cosa trova chi viene da te: è il testo che si legge sotto il nome.',
    isDone: ({ description }) => description.trim().length >= 50,
    ...PROFILE,
  },
  {
    key: 'contacts',
    title: 'Indirizzo e telefono',
    detail: 'Senza, sulle mappe non compari e nessuno può chiamarti.',
    isDone: ({ address, phone }) => Boolean(address.trim() && phone.trim()),
    ...PROFILE,
  },
  {
    key: 'photos',
    title: 'Almeno tre foto',
    detail: 'Chi sceglie dal telefono guarda prima le foto, poi tutto il resto.',
    isDone: ({ photos }) => photos.length >= 3,
    ...PROFILE,
  },
  {
    key: 'menu',
    title: 'Un listino da sfogliare',
    detail: 'Con almeno cinque voci il tuo menu si trova anche cercando un piatto.',
    isDone: (_venue, dishCount) => dishCount >= 5,
    actionLabel: 'Apri il listino',
    actionPath: '/admin/dishes',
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

/** When the staff last said that it is in order. */
const confirmations = venueTable<{ id: number; key: string; at: string }>('visibilityConfirmations');
const GOOD_FOR = 30 * DAY;

function listChecks(platform: Platform, venue: Venue): SeoChecklistItem[] {
  const record = restaurants(platform).get(venue.id);
  const dishCount = dishes(venue).all().length;
  const limit = new Date(platform.clock.now().getTime() - GOOD_FOR).toISOString();

  return CHECKS.map(({ isDone, ...item }) => {
    if (isDone) return { ...item, manual: false, status: isDone(record, dishCount) ? 'OK' : 'TODO' };
    const confirmed = confirmations(venue).find(({ key }) => key === item.key);
    return { ...item, manual: true, status: !confirmed ? 'TODO' : confirmed.at > limit ? 'OK' : 'RECHECK' };
  });
}

export function visibilityRoutes(server: Server): void {
  const PATH = '/api/restaurant/seo-checklist';
  const mayTell = staff('DASHBOARD', 'SITE_BUILDER');

  server.get(PATH, mayTell, ({ platform, venue }) => listChecks(platform, venue));

  function forget(venue: Venue, key: string | undefined): void {
    if (!CHECKS.some((check) => check.key === key && !check.isDone))
      refuse(404, 'Questa voce non si conferma a mano.');
    confirmations(venue).removeWhere((row) => row.key === key);
  }

  server.post(`${PATH}/:key/done`, mayTell, ({ platform, venue, params: { key = '' } }) => {
    forget(venue, key);
    confirmations(venue).add({ key, at: platform.clock.now().toISOString() });
    return listChecks(platform, venue);
  });
  server.delete(`${PATH}/:key/done`, mayTell, ({ platform, venue, params: { key } }) => {
    forget(venue, key);
    return listChecks(platform, venue);
  });
}

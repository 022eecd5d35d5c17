/*
 * Gathers the customer's data from several requests, joins it in the browser and saves it as one
 * JSON file. Orders take a second round, because they are requested by venue and day, and those
 * pairs are derived from the loyalty history. The button runs this through useAction, which
 * supplies the busy state.
 */
import { readRecordOr } from '../../core/http/apiClient';
import { isNativeApp } from '../../core/native/plugins';
import { platformUrl } from '../../core/page/platformAddresses';
import { saveFile } from '../../core/page/saveFile';
import {
  getCustomerCards,
  getCustomerFavorites,
  getCustomerLoyaltyHistory,
  getCustomerOrders,
} from '../../core/session/customerAccountApi';
import type { CustomerSession } from '../../core/session/customerSession';
import { asArray } from '../../core/text/values';
import type { LoyaltyHistoryEntry } from '../../marketing/loyalty/loyaltyModel';
import { ExternalLink } from '../../ui/ExternalLink';
import { useAction } from '../../ui/writing/useAction';

async function readBookings(scope: 'upcoming' | 'past'): Promise<unknown[]> {
  // Only the first page is requested, with a size of 1,000 bookings.
  const params = { scope, page: 0, size: 1_000 };
  return asArray(
    (await readRecordOr<{ items?: unknown }>('/api/customer/me/bookings', {}, { params })).items,
  );
}

/** Saves a single file with all data that the platform shows to the customer. */
async function savePersonalData(anagrafica: CustomerSession): Promise<void> {
  // These reads don't depend on each other, so they run at the same time. If one rejects, the
  // whole export stops before a file is written.
  const [inArrivo, passate, carte, punti, preferiti] = await Promise.all([
    readBookings('upcoming'),
    readBookings('past'),
    getCustomerCards(),
    getCustomerLoyaltyHistory<LoyaltyHistoryEntry>(),
    getCustomerFavorites(),
  ]);
  // Reduces the loyalty entries to one per venue and day, so that the same orders aren't requested
  // and written twice. Two entries of venue 7, at 12:10 and 20:40 on one day, produce the same key
  // and leave one request. The key is a text because a Map compares arrays by identity and would
  // keep both.
  const visits = new Map(
    punti.map(({ restaurantId, createdAt }) => {
      // Takes the date as it is written at the start of the timestamp, with no time zone
      // conversion.
      const day = createdAt.slice(0, 10);
      return [`${restaurantId} ${day}`, [restaurantId, day] as const];
    }),
  );
  const ordini = await Promise.all([...visits.values()].map((visit) => getCustomerOrders(...visit)));
  const data = {
    anagrafica,
    prenotazioni: [...inArrivo, ...passate],
    ordini: ordini.flat(),
    carte,
    punti,
    preferiti,
  };
  saveFile('i-miei-dati.json', new Blob([JSON.stringify(data, null, 2)], { type: 'application/json' }));
}

/** The phone app can't save files, so it links to this page on the website. */
export function PersonalData({ customer }: { customer: CustomerSession }) {
  // The export only reads from the server, so there is no write whose outcome could be in doubt.
  const { run, busy } = useAction(() => savePersonalData(customer), {
    failed: 'Non è stato possibile scaricare i dati. Riprova.',
    ifUnconfirmed: false,
  });
  const isApp = isNativeApp();
  return (
    <>
      {isApp ? (
        <ExternalLink className="button button--line" href={platformUrl('/cliente/account')}>
          Scarica i miei dati dal sito
        </ExternalLink>
      ) : (
        <button type="button" className="button button--line" disabled={busy} onClick={() => void run()}>
          {busy ? 'Download in corso…' : 'Scarica i miei dati'}
        </button>
      )}
      <p className="xs soft">
        Un file con quello che abbiamo di tuo: anagrafica, prenotazioni, ordini, carte fedeltà e preferiti.
        {isApp &&
          ' Si apre il sito nel browser: accedi con lo stesso account e scaricalo da «Il mio account».'}
      </p>
    </>
  );
}

import { HOUR, MINUTE } from '../kit/clock';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { platformTable, type Venue } from '../kit/store';
import { staff } from './staff';
import { restaurants } from './venues';

/** Data export: members download their own data, and owners also that of their venue. */

const downloads = platformTable<{ id: number; accountId: number; at: number }>('dataExportDownloads');

/** The tables that are exported. All others stay out, because some hold keys and tokens. */
const REGISTERS =
  /^(categories|subCategories|dishes|menus|orders|hotelReviews)$|reservations$|stays$|^loyalty/i;
const SECRET_FIELD = /token|hash|print|secret/i;

function registersOf({ store, id }: Venue): object {
  const tables = Object.entries(store.shelf(id)).filter(([name]) => REGISTERS.test(name));
  const written = JSON.stringify(Object.fromEntries(tables), (field, value: unknown) =>
    SECRET_FIELD.test(field) ? undefined : value,
  );
  return JSON.parse(written) as object;
}

export function dataExportRoutes(server: Server): void {
  // The file is created on download, so there is nothing to prepare.
  server.post('/api/gdpr/export', staff(), () => undefined);

  server.get('/api/gdpr/export/data', staff(), ({ platform, member, venue }) => {
    const now = platform.clock.now();
    downloads(platform).removeWhere(({ at }) => at <= now.getTime() - HOUR);
    const last = downloads(platform).find(({ accountId }) => accountId === member.id);
    if (last) {
      const minutes = Math.ceil((last.at + HOUR - now.getTime()) / MINUTE);
      refuse(429, `Hai già scaricato i tuoi dati: puoi rifarlo fra ${minutes} min.`);
    }
    downloads(platform).add({ accountId: member.id, at: now.getTime() });
    return {
      exportedAt: now.toISOString(),
      account: { email: member.email, owner: member.owner, marketingConsent: member.marketingConsent },
      ...(member.owner && { restaurant: restaurants(platform).get(venue.id), ...registersOf(venue) }),
    };
  });
}

import type { ActionLogCategory, ActionLogEntry } from '../../src/admin/action-log/actionLogModel';
import { DAY } from '../kit/clock';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { owner, type StaffRequest } from './staff';

/** Who did what. Each kind of event has its own retention, and after six months nobody's name is told. */

const CATEGORIES = {
  ASSISTENTE: { label: 'Assistente', retentionDays: 180 },
  FISCALE: { label: 'Dati fiscali', retentionDays: 3650 },
  ACCOUNT: { label: 'Account del personale', retentionDays: 730 },
};
const NAMES_LAST = 183 * DAY;

type LoggedAction = ActionLogEntry & { categoria: keyof typeof CATEGORIES; quando: string };

export const actionLog = venueTable<LoggedAction>('actionLog');

export function logAction(
  { platform, member, venue }: StaffRequest & { platform: Platform },
  action: Omit<LoggedAction, 'id' | 'quando'>,
): void {
  actionLog(venue).add({
    quando: platform.clock.now().toISOString(),
    autore: member.email,
    ruolo: member.consultant ? 'CONSULENTE' : member.owner ? 'OWNER' : 'STAFF',
    canale: 'PANNELLO',
    esito: 'OK',
    ...action,
  });
}

export function actionLogRoutes(server: Server): void {
  server.get('/api/restaurant/action-log/categories', owner, (): ActionLogCategory[] =>
    Object.entries(CATEGORIES).map(([code, category]) => ({ code, ...category })),
  );

  server.get('/api/restaurant/action-log', owner, ({ platform, venue, query }) => {
    const ageOf = ({ quando }: LoggedAction) => platform.clock.now().getTime() - Date.parse(quando);
    const rows = actionLog(venue)
      .where((row) => ageOf(row) <= CATEGORIES[row.categoria].retentionDays * DAY)
      .filter(({ categoria }) => !query.category || categoria === query.category)
      .toSorted((a, b) => b.quando.localeCompare(a.quando) || b.id - a.id);
    const size = Number(query.size) || 25;
    const first = (Number(query.page) || 0) * size;
    const content = rows.slice(first, first + size).map((row) => ({
      ...row,
      categoriaDescrizione: CATEGORIES[row.categoria].label,
      ...(ageOf(row) > NAMES_LAST && { autore: null, attribuzioneScaduta: true }),
    }));
    return { content, totalElements: rows.length, totalPages: Math.ceil(rows.length / size) };
  });
}

/*
 * Records actions of staff per venue and shows them to the owner. Other modules write through
 * logAction or its two shortcuts, which fill in the category. The retention periods and the hiding
 * of names are applied when the log is read: the route filters and masks its answer, and leaves
 * the stored rows unchanged.
 */
import type { ActionLogCategory, ActionLogEntry } from '../../src/admin/action-log/actionLogModel';
import { DAY } from '../kit/clock';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { isVisiting, owner, type StaffRequest } from './staff';

/** The log of who did what. Each category is kept for its own period, and names are hidden after six months. */

/** The privacy notice promises these retention periods. */
const CATEGORIES = {
  ASSISTENTE: { label: 'Assistente', retentionDays: 2 * 365 },
  CONSULENTE: { label: 'Accessi dei consulenti', retentionDays: 2 * 365 },
  FISCALE: { label: 'Dati fiscali', retentionDays: 8 * 365 },
  ACCOUNT: { label: 'Account del personale', retentionDays: 5 * 365 },
};
const NAMES_LAST = 183 * DAY;

type LoggedAction = ActionLogEntry & { categoria: keyof typeof CATEGORIES; quando: string };

export const actionLog = venueTable<LoggedAction>('actionLog');

/**
 * Fills in the time, the author and the usual values. The action is spread last, so a caller can
 * override defaults such as the outcome. Visiting is checked before ownership, so a visitor is
 * logged as CONSULENTE in either case.
 */
export function logAction(
  request: StaffRequest & { platform: Platform },
  action: Omit<LoggedAction, 'id' | 'quando'>,
): void {
  const { platform, member, venue } = request;
  actionLog(venue).add({
    quando: platform.clock.now().toISOString(),
    autore: member.email,
    ruolo: isVisiting(request) ? 'CONSULENTE' : member.owner ? 'OWNER' : 'STAFF',
    canale: 'PANNELLO',
    esito: 'OK',
    ...action,
  });
}

/** Logs a change to a staff account or an invitation. */
export const logStaffChange = (
  request: StaffRequest & { platform: Platform },
  oggetto: string,
  azioneDescrizione: string,
  values: Pick<LoggedAction, 'valorePrecedente' | 'valoreNuovo'> = {},
) => logAction(request, { categoria: 'ACCOUNT', oggetto, azioneDescrizione, ...values });

/** Logs a change to the data on receipts and invoices. Does nothing if the value is the same. */
export function logFiscalChange(
  request: StaffRequest & { platform: Platform },
  azioneDescrizione: string,
  before: string | null,
  after: string | null,
  oggetto?: string,
): void {
  // Compares before null is turned into an empty text, so a change from null to '' is still
  // logged, with both values empty.
  if (before === after) return;
  const values = { valorePrecedente: before ?? '', valoreNuovo: after ?? '' };
  logAction(request, { categoria: 'FISCALE', azioneDescrizione, oggetto, ...values });
}

export function actionLogRoutes(server: Server): void {
  server.get('/api/restaurant/action-log/categories', owner, (): ActionLogCategory[] =>
    Object.entries(CATEGORIES).map(([code, category]) => ({ code, ...category })),
  );

  // Returns one page of the log, newest first. Entries with the same time are ordered by id, the
  // higher one first, so that pages don't overlap.
  server.get('/api/restaurant/action-log', owner, ({ platform, venue, query }) => {
    const ageOf = ({ quando }: LoggedAction) => platform.clock.now().getTime() - Date.parse(quando);
    const rows = actionLog(venue)
      .where((row) => ageOf(row) <= CATEGORIES[row.categoria].retentionDays * DAY)
      .filter(({ categoria }) => !query.category || categoria === query.category)
      .toSorted((a, b) => b.quando.localeCompare(a.quando) || b.id - a.id);
    // A missing, zero or unreadable size becomes 25. Pages count from 0: with 60 rows, page 2
    // starts at row 50 and holds the last 10, and totalPages is 3.
    const size = Number(query.size) || 25;
    const first = (Number(query.page) || 0) * size;
    // From the 184th day on, the author is replaced by null in the answer, but the role stays.
    const content = rows.slice(first, first + size).map((row) => ({
      ...row,
      categoriaDescrizione: CATEGORIES[row.categoria].label,
      ...(ageOf(row) > NAMES_LAST && { autore: null, attribuzioneScaduta: true }),
    }));
    return { content, totalElements: rows.length, totalPages: Math.ceil(rows.length / size) };
  });
}

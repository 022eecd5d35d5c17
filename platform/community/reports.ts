import { randomInt } from 'node:crypto';
import {
  REPORT_CATEGORIES,
  REPORT_MESSAGE_MAX,
  type ContentReportState,
  type ContentReportStatus,
} from '../../src/community/reports/contentReports';
import { filledText, matching, oneOf, read, textUpTo } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, Reply, type Server } from '../kit/server';
import { platformTable } from '../kit/store';
import { restaurants } from '../venue/venues';

/** Reports about content published by venues. Only people who have a report's code can see its status. */

interface Report extends ContentReportState {
  id: number;
  reference: string;
  category: string;
  message: string;
  targetUrl: string;
  email: string;
  name: string;
}

const reports = platformTable<Report>('contentReports');

/** Leaves out letters and digits that look alike. */
const SIGNS = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
const newReference = () => `SG-${Array.from({ length: 10 }, () => SIGNS[randomInt(SIGNS.length)]).join('')}`;

const NEXT: Partial<Record<ContentReportStatus, ContentReportStatus[]>> = {
  RICEVUTA: ['IN_ESAME', 'SENZA_OGGETTO', 'NON_DI_COMPETENZA'],
  IN_ESAME: ['ACCOLTA', 'SENZA_OGGETTO', 'NON_DI_COMPETENZA', 'RESPINTA'],
};

interface Decision {
  motivazione: string;
  baseDellaDecisione?: string;
  haDeciso: 'AUTOMATICA' | 'PERSONA';
}

/** Changes the status of a report, as the platform's moderators do. A decision closes it. */
export function moveReport(
  platform: Platform,
  reference: string,
  status: ContentReportStatus,
  decision?: Decision,
): void {
  const report = reports(platform).find((candidate) => candidate.reference === reference);
  if (!report || !NEXT[report.status]?.includes(status))
    throw new Error(`The report ${reference} can't become ${status}.`);
  const chiusaIl = decision ? platform.clock.now().toISOString() : null;
  reports(platform).change(report.id, { status, chiusaIl, ...decision });
}

/** Decides reports that nobody has to check: about pages elsewhere, and about venues that no longer exist. */
function decideAtOnce(platform: Platform, { reference, targetUrl }: Report): void {
  if (!URL.canParse(targetUrl)) return;
  const address = new URL(targetUrl);
  const haDeciso = 'AUTOMATICA';
  const own = [platform.options.origin, 'https://www.orvetta.example'];
  if (!own.includes(address.origin))
    return moveReport(platform, reference, 'NON_DI_COMPETENZA', {
      motivazione: "L'indirizzo che hai indicato non è di una pagina pubblicata attraverso Orvetta.",
      haDeciso,
    });
  const slug = address.pathname.split('/')[1];
  if (slug && !restaurants(platform).find((restaurant) => restaurant.slug === slug))
    moveReport(platform, reference, 'SENZA_OGGETTO', {
      motivazione: "A questo indirizzo non c'è più nessun locale.",
      haDeciso,
    });
}

export function reportRoutes(server: Server): void {
  const EMAIL = matching(/^(\S+@\S+\.\S+)?$/, "Controlla l'indirizzo email.");

  server.post('/api/public/reports', anyone, ({ platform, body }) => {
    const required = read(body, {
      category: oneOf(...REPORT_CATEGORIES.map(({ value }) => value)),
      message: textUpTo(REPORT_MESSAGE_MAX),
    });
    const { category, message } = required;
    if (!category || !message) refuse(400, 'Scegli di che cosa si tratta e racconta che cosa succede.');
    const optional = read(body, { targetUrl: filledText, email: EMAIL, name: filledText });
    const report = reports(platform).add({
      category,
      message,
      targetUrl: optional.targetUrl ?? '',
      email: optional.email ?? '',
      name: optional.name ?? '',
      reference: newReference(),
      status: 'RICEVUTA',
      createdAt: platform.clock.now().toISOString(),
      chiusaIl: null,
    });
    decideAtOnce(platform, report);
    return new Reply(201, { reference: report.reference });
  });

  server.get('/api/public/reports/:code', anyone, ({ platform, params }) => {
    const code = params.code?.toUpperCase();
    const report =
      reports(platform).find(({ reference }) => reference === code) ??
      refuse(404, 'Nessuna segnalazione con questo codice.');
    const { status, createdAt, chiusaIl, motivazione, baseDellaDecisione, haDeciso } = report;
    return { status, createdAt, chiusaIl, motivazione, baseDellaDecisione, haDeciso };
  });
}

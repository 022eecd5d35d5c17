import { filledText, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import { venueTable, type Venue } from '../kit/store';
import { staff } from '../venue/staff';

/** The venue's library of texts and tables. */

export const csvDocuments = venueTable<{
  id: number;
  kind: string;
  name: string;
  content: string;
  updatedAt: string;
}>('csvDocuments');

export const addCsvDocument = (platform: Platform, venue: Venue, fields: { name: string; content: string }) =>
  csvDocuments(venue).add({ ...fields, kind: 'TEXT', updatedAt: platform.clock.now().toISOString() });

export function csvDocumentRoutes(server: Server): void {
  server.post('/api/csv-documents', staff('AI_CHAT'), ({ platform, venue, body }) =>
    addCsvDocument(platform, venue, readAll(body, { name: filledText, content: text })),
  );
}

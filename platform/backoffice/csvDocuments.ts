/*
 * Stores documents in two kinds: texts that users write and edit here, and uploaded files whose
 * text is extracted once, on upload. Both keep their text in the same field, so readers of the
 * library need not tell them apart. The file itself lies in the platform's file storage, and the
 * record holds the key to it. Records and files must therefore be removed together.
 */
import type { CsvDocument } from '../../src/backoffice/documents/documentsModel';
import { filledText, read, readAll, text } from '../kit/fields';
import { pick } from '../kit/pick';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { extractFileText } from './fileText';
import { handOut, keepFile, readUpload, type KeptFile } from './keptFiles';

/** The venue's library of texts, tables, and files with their extracted text. */

interface StoredDocument extends Partial<KeptFile> {
  id: number;
  /**
   * TEXT or FILE. It decides whether the content can be edited.
   */
  kind: string;
  name: string;
  content: string;
  extractionStatus?: string;
  updatedAt: string;
}

export const csvDocuments = venueTable<StoredDocument>('csvDocuments');

/**
 * The default kind comes before the fields, so an upload can replace it with FILE. The time comes
 * last and is set here for each new document.
 */
export const addCsvDocument = (
  platform: Platform,
  venue: Venue,
  fields: Omit<StoredDocument, 'id' | 'kind' | 'updatedAt'> & { kind?: string },
) => csvDocuments(venue).add({ kind: 'TEXT', ...fields, updatedAt: platform.clock.now().toISOString() });

/**
 * The list sends the length of the content instead of the content, which can be long.
 */
const inTheList = (document: Stored<StoredDocument>): CsvDocument => ({
  ...pick(document, 'id', 'name', 'kind', 'originalName', 'sizeBytes', 'updatedAt'),
  contentLength: document.content.length,
});

/**
 * Takes out the storage key, so that it doesn't leave the server with the document.
 */
const describe = ({ storedAs: _place, ...document }: Stored<StoredDocument>): CsvDocument => document;

const LIBRARY_FILES = /\.(csv|txt|pdf|docx?|xlsx?)$/i;

export function csvDocumentRoutes(server: Server): void {
  const reader = staff('AI_CHAT');

  // The times are ISO strings in UTC, so comparing them as text puts the newest first.
  server.get('/api/csv-documents', reader, ({ venue }) =>
    csvDocuments(venue)
      .all()
      .toSorted((left, right) => right.updatedAt.localeCompare(left.updatedAt))
      .map(inTheList),
  );
  server.get('/api/csv-documents/:id', reader, ({ venue, id }) => describe(csvDocuments(venue).get(id)));

  server.post('/api/csv-documents', reader, ({ platform, venue, body }) =>
    describe(addCsvDocument(platform, venue, readAll(body, { name: filledText, content: text }))),
  );

  server.put('/api/csv-documents/:id', reader, ({ platform, venue, id, body }) => {
    const isFile = csvDocuments(venue).get(id).kind === 'FILE';
    // Read separately, because the content may be absent here. For a file, sending any content is
    // refused instead of being ignored, even if it is unchanged.
    const { content } = read(body, { content: text });
    if (isFile && content !== undefined) refuse(400, 'Di un file si può cambiare solo il nome.');
    const changes = isFile
      ? readAll(body, { name: filledText })
      : readAll(body, { name: filledText, content: text });
    const updatedAt = platform.clock.now().toISOString();
    return describe(csvDocuments(venue).change(id, { ...changes, updatedAt }));
  });

  server.delete('/api/csv-documents/:id', reader, ({ platform, venue, id }) => {
    // Fetch the key before the record goes, because nothing else here leads to the file. Written
    // texts have none.
    const { storedAs } = csvDocuments(venue).get(id);
    csvDocuments(venue).remove(id);
    if (storedAs) platform.files.remove(storedAs);
  });

  server.post('/api/csv-documents/upload', reader, async ({ platform, venue, form }) => {
    const sent = await readUpload(form, LIBRARY_FILES);
    const named = String(form.get('name') ?? '').trim();
    // Extraction comes before keepFile, so if it fails, no file is stored without a record.
    const extracted = await extractFileText(sent.bytes);
    // Without a given name, "listino.estate.pdf" becomes "listino.estate". A file called just
    // ".pdf" would end up with no name, so it keeps the original one.
    const name = named || sent.originalName.replace(/\.[^.]*$/, '') || sent.originalName;
    return describe(
      addCsvDocument(platform, venue, { kind: 'FILE', name, ...extracted, ...keepFile(platform, sent) }),
    );
  });

  server.get('/api/csv-documents/:id/file', reader, ({ platform, venue, id }) =>
    handOut(platform, csvDocuments(venue).get(id).storedAs),
  );
}

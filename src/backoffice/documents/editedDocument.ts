import { isFileDocument, type CsvDocument } from './documentsModel';

/** The parts of a document that users can edit. */
export interface DocumentText {
  name: string;
  content: string;
}

export interface EditedDocument extends DocumentText {
  /** Undefined for a new document. */
  id?: number;
  /** Only set if the document was uploaded as a file. */
  file?: Pick<CsvDocument, 'originalName' | 'sizeBytes' | 'extractionStatus'>;
  /** The document as it was opened. A save only changes what differs from it. */
  base: DocumentText;
  /** True if the text is shown although it could be a table. Typing sets this, so that the text stays visible. */
  showsSource: boolean;
}

const BLANK = { name: '', content: '' };
export const NEW_DOCUMENT: EditedDocument = { ...BLANK, base: BLANK, showsSource: false };

export const textOf = ({ name, content }: Pick<CsvDocument, 'name' | 'content'>): DocumentText => ({
  name,
  content: content ?? '',
});

export function toEdited(document: CsvDocument): EditedDocument {
  const { id, originalName, sizeBytes, extractionStatus } = document;
  return {
    id,
    ...textOf(document),
    base: textOf(document),
    file: isFileDocument(document) ? { originalName, sizeBytes, extractionStatus } : undefined,
    showsSource: false,
  };
}

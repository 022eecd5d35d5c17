import { isFileDocument, type CsvDocument } from './documentsModel';

/** What a person can change of a document. */
export interface DocumentText {
  name: string;
  content: string;
}

/** A document as it stands in the editor. */
export interface EditedDocument extends DocumentText {
  /** None for a new document. */
  id?: number;
  /** Only for a document that was uploaded as a file. */
  file?: Pick<CsvDocument, 'originalName' | 'sizeBytes' | 'extractionStatus'>;
  /** As it was opened: a save changes only what differs from it. */
  base: DocumentText;
  /** Whether the text itself is shown where it could be a table. Who types in it goes on seeing it. */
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

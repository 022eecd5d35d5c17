import { useDeferredValue, useMemo } from 'react';
import { isTabularText } from './documentsModel';
import { maxRowWidth, parseSimpleCsv } from './simpleCsv';
import type { DocumentEditor } from './useDocumentEditor';

/** The text in the editor as a table, where it makes one. */
export function useDocumentTable({
  content,
  file,
  showsSource,
}: Pick<DocumentEditor, 'content' | 'file' | 'showsSource'>) {
  // A long text is read again when the keyboard rests.
  const settled = useDeferredValue(content);
  const rows = useMemo(() => parseSimpleCsv(settled), [settled]);
  const isPossible = file ? isTabularText(rows) : maxRowWidth(rows) > 0;
  return { rows, isPossible, isShown: isPossible && !showsSource };
}

export type DocumentTable = ReturnType<typeof useDocumentTable>;

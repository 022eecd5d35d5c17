import { useDeferredValue, useMemo } from 'react';
import { isTabularText } from './documentsModel';
import { maxRowWidth, parseSimpleCsv } from './simpleCsv';
import type { DocumentEditor } from './useDocumentEditor';

/** Returns the text in the editor as a table, if it is one. */
export function useDocumentTable({
  content,
  file,
  showsSource,
}: Pick<DocumentEditor, 'content' | 'file' | 'showsSource'>) {
  // Deferred, so that parsing a long text doesn't slow down typing.
  const settled = useDeferredValue(content);
  const rows = useMemo(() => parseSimpleCsv(settled), [settled]);
  const isPossible = file ? isTabularText(rows) : maxRowWidth(rows) > 0;
  return { rows, isPossible, isShown: isPossible && !showsSource };
}

export type DocumentTable = ReturnType<typeof useDocumentTable>;

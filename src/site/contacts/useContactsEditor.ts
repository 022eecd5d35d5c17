/*
 * Opens the contacts page in the shared page editor. The complete step comes after the options, so
 * they can't replace it.
 */
import type { EditorOptions } from '../editor/useContentEditor';
import { usePageEditor } from '../editor/usePageEditor';
import { CONTACTS_PAGE } from './contactsContent';
import { findMissingMapAddress } from './findMissingMapAddress';

export const useContactsEditor = (options?: EditorOptions & { textsOnly?: boolean }) =>
  usePageEditor(CONTACTS_PAGE, { ...options, complete: findMissingMapAddress });

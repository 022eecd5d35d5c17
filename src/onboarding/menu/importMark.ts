import { keepDraft, readDraft } from '../../core/session/drafts';

/** How far the import of a menu has come: known after a reload too, until the step is saved. */
interface ImportMark {
  /** The ids of the dishes from before the first try, while it isn't known whether one has worked. */
  before?: number[];
  /** It has worked, and only the step's completion is left. */
  isImported?: boolean;
}

const NAME = 'set-up-menu-import';

export const readImportMark = (): ImportMark => readDraft(NAME) ?? {};

export const keepImportMark = (mark?: ImportMark) => keepDraft(NAME, mark);

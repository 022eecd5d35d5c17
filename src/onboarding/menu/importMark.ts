import { keepDraft, readDraft } from '../../core/session/drafts';
import { useAuth } from '../../core/session/staffSession';

/** How far the import of a menu has come: known after a reload too, until the step is saved. */
interface ImportMark {
  /** The ids of the dishes from before the first try, while it isn't known whether one has worked. */
  before?: number[];
  /** It has worked, and only the step's completion is left. */
  isImported?: boolean;
}

/** Each venue has its own: a consultant sets up several in one window. */
export function useImportMark() {
  const name = `set-up-menu-import:${useAuth().me?.restaurantId}`;
  return {
    read: (): ImportMark => readDraft(name) ?? {},
    keep: (mark?: ImportMark) => keepDraft(name, mark),
  };
}

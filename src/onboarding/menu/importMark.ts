import { keepDraft, readDraft } from '../../core/session/drafts';
import { useAuth } from '../../core/session/staffSession';

/** The progress of a menu import. It survives a reload, and is kept until the step is saved. */
interface ImportMark {
  /** The IDs of the dishes from before the first attempt, while it is unknown whether one has succeeded. */
  before?: number[];
  /** True if the import has succeeded, and only the step's completion is left. */
  isImported?: boolean;
}

/** Each venue has its own mark, because a consultant may set up several in one window. */
export function useImportMark() {
  const name = `set-up-menu-import:${useAuth().me?.restaurantId}`;
  return {
    read: (): ImportMark => readDraft(name) ?? {},
    keep: (mark?: ImportMark) => keepDraft(name, mark),
  };
}

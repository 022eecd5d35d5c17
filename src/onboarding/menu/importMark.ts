import { keepDraft, readDraft } from '../../core/session/drafts';

/** A menu was imported, and only the step's completion is left: known after a reload too, until the step is saved. */

const NAME = 'set-up-menu-imported';

export const isMenuImported = () => readDraft(NAME) !== undefined;

export const markMenuImported = (isImported: boolean) =>
  keepDraft(NAME, isImported ? { isImported } : undefined);

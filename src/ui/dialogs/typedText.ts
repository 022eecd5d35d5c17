import { typedInDialogs, hasText } from './useCloseQuestion';

/** True if a reload would lose text typed in a dialog. */
export const isDialogTextUnsaved = () => [...typedInDialogs].some(hasText);

/** Marks the text as saved, for a form in a dialog that stays open. */
export const takeDialogTextAsSaved = () => [...typedInDialogs].at(-1)?.clear();

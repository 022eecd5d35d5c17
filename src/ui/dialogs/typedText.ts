import { typedInDialogs, hasText } from './useCloseQuestion';

/** Whether a reload would take away what was typed into a dialog. */
export const isDialogTextUnsaved = () => [...typedInDialogs].some(hasText);

/** For a form that has been saved in a dialog which stays open. */
export const takeDialogTextAsSaved = () => [...typedInDialogs].at(-1)?.clear();

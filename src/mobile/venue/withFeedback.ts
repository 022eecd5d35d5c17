import { hapticFeedback } from '../../core/native/haptics';

/** Lets the hand feel how a save has ended. */
export async function withFeedback(saving: Promise<boolean>): Promise<boolean> {
  const worked = await saving;
  hapticFeedback(worked ? 'success' : 'error');
  return worked;
}

/** For a sheet: it stays open while there is something to say. */
export const closeAfter = (onClose: () => void) => async (saving: Promise<boolean>) => {
  if (await withFeedback(saving)) onClose();
};

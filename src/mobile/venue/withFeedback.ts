import { hapticFeedback } from '../../core/native/haptics';

/** Lets the hand feel how a save has ended. */
export async function withFeedback(saving: Promise<boolean>): Promise<boolean> {
  const worked = await saving;
  hapticFeedback(worked ? 'success' : 'error');
  return worked;
}

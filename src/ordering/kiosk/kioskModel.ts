import type { PublicDish } from '../publicVenueModel';

/** The counter at which guests order and pay by themselves, and are called by a number. */

export interface KioskMenuCategory {
  categoryId: number;
  categoryName?: string;
  dishes?: PublicDish[];
}

export interface KioskQueueState {
  /** None or 0 until the first number is called. */
  currentServing?: number | null;
  pendingCount?: number | null;
}

export const isValidKioskEmail = (email: string) => /^[^\s@]+@[^\s@]+$/.test(email);

export const readQueueNumber = (text: string | null | undefined) =>
  Number.parseInt(text ?? '', 10) || undefined;

/** A higher number is being served; or the guest was called, and staff have since reset the monitor. */
export const hasTurnPassed = (own: number, serving: number, wasCalled: boolean) =>
  serving > own || (wasCalled && serving === 0);

import type { HousekeepingStatus } from '../hotelModel';

/** The next status in the cleaning cycle. */
export const HOUSEKEEPING_NEXT_STATUS: Record<HousekeepingStatus, HousekeepingStatus> = {
  DIRTY: 'CLEANING',
  CLEANING: 'CLEAN',
  CLEAN: 'INSPECTED',
  INSPECTED: 'DIRTY',
};

/** The label of the button that leads to the next status. */
export const HOUSEKEEPING_ACTION_LABELS: Record<HousekeepingStatus, string> = {
  DIRTY: 'Inizia pulizia',
  CLEANING: 'Segna pulita',
  CLEAN: 'Ispeziona',
  INSPECTED: 'Rimetti da pulire',
};

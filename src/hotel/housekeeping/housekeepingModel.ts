import type { HousekeepingStatus } from '../hotelModel';

/** The cycle of a room's cleaning. */
export const HOUSEKEEPING_NEXT_STATUS: Record<HousekeepingStatus, HousekeepingStatus> = {
  DIRTY: 'CLEANING',
  CLEANING: 'CLEAN',
  CLEAN: 'INSPECTED',
  INSPECTED: 'DIRTY',
};

/** What the button says that leads out of each state. */
export const HOUSEKEEPING_ACTION_LABELS: Record<HousekeepingStatus, string> = {
  DIRTY: 'Inizia pulizia',
  CLEANING: 'Segna pulita',
  CLEAN: 'Ispeziona',
  INSPECTED: 'Rimetti da pulire',
};

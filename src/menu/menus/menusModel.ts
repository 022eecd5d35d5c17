/** A selection of dishes that guests see at certain times. */
export interface Menu {
  id: number;
  name: string;
  description: string;
  displayOrder: number;
  /** Off, it is never shown; on, as its schedules allow. */
  active: boolean;
  imageUrl: string;
  kioskAvailable: boolean;
  dishCount: number;
}

/** When a menu is shown. Days are 2026-03-05, times 12:30. */
export interface MenuSchedule {
  id: number;
  scheduleType: 'MANUAL' | 'DAILY_RECURRING' | 'WEEKLY' | 'DATE_RANGE';
  startTime: string | null;
  endTime: string | null;
  /** "1,2,5": Monday is 1. */
  daysOfWeek: string | null;
  startDate: string | null;
  endDate: string | null;
  enabled: boolean;
}

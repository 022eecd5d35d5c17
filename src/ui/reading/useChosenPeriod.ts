import { useState } from 'react';
import { monthPeriod, presetPeriod, type ChosenPeriod, type PeriodPreset } from '../../core/text/period';
import { useToday } from './useToday';

/**
 * The period of a `PeriodBar`. "Oggi" moves on at midnight, but selected dates stay. So does a month that ends in the
 * meantime, with all its days: staff close its books on the last night, and the new month would be empty.
 */
export function useChosenPeriod(first: PeriodPreset) {
  useToday();
  const [chosen, choose] = useState<ChosenPeriod>(() => presetPeriod(first));
  return [periodNow(chosen), choose] as const;
}

function periodNow(chosen: ChosenPeriod): ChosenPeriod {
  if (chosen.preset === 'custom') return chosen;
  const now = presetPeriod(chosen.preset);
  const hasEnded = chosen.preset === 'thisMonth' && now.from !== chosen.from;
  return hasEnded ? { preset: 'custom', ...monthPeriod(chosen.from) } : now;
}

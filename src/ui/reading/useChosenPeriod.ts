import { useState } from 'react';
import { monthPeriod, presetPeriod, type ChosenPeriod, type PeriodPreset } from '../../core/text/period';
import { useToday } from './useToday';

/**
 * The period of a `PeriodBar`. "Oggi" goes on over midnight; days that were chosen one by one stay. So does a month
 * that has ended meanwhile, in full: its books are closed on the last night, and would be empty at midnight.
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

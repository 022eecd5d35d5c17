import { useState } from 'react';
import { presetPeriod, type ChosenPeriod, type PeriodPreset } from '../../core/text/period';
import { useToday } from './useToday';

/** The period of a `PeriodBar`. "Oggi" goes on over midnight; days that were chosen one by one stay. */
export function useChosenPeriod(first: PeriodPreset) {
  useToday();
  const [chosen, choose] = useState<ChosenPeriod>(() => presetPeriod(first));
  return [chosen.preset === 'custom' ? chosen : presetPeriod(chosen.preset), choose] as const;
}

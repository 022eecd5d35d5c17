import type { ReactNode } from 'react';
import { presetPeriod, type ChosenPeriod, type PeriodPreset } from '../core/text/period';
import { PeriodDayField } from './fields/PeriodDayField';
import { Tabs } from './Tabs';
import '../styles/ui/period-bar.css';

interface PeriodBarProps {
  presets: readonly { id: PeriodPreset; label: string }[];
  value: ChosenPeriod;
  onChange: (period: ChosenPeriod) => void;
  /** Actions for the period, such as an export. */
  children?: ReactNode;
}

/** Selects the days that a page shows: a preset, or two dates. A date on the wrong side of the other one moves it. */
export function PeriodBar({ presets, value, onChange, children }: PeriodBarProps) {
  const edit = (days: Partial<ChosenPeriod>) => onChange({ ...value, ...days, preset: 'custom' });
  return (
    <div className="period-bar">
      <Tabs<ChosenPeriod['preset']>
        label="Periodo"
        options={presets}
        value={value.preset}
        onChange={(preset) => preset !== 'custom' && onChange(presetPeriod(preset))}
      />
      <div className="period-bar__days">
        <PeriodDayField
          label="Dal"
          value={value.from}
          isInOrder={(from) => from <= value.to}
          onChange={(from) => edit({ from, to: latest(from, value.to) })}
        />
        <PeriodDayField
          label="Al"
          value={value.to}
          isInOrder={(to) => to >= value.from}
          onChange={(to) => edit({ from: earliest(value.from, to), to })}
        />
        {children}
      </div>
    </div>
  );
}

const earliest = (one: string, other: string) => (one < other ? one : other);
const latest = (one: string, other: string) => (one > other ? one : other);

import { useState, type ReactNode } from 'react';
import { PERIOD_PRESETS, presetPeriod, type ChosenPeriod, type PeriodPreset } from '../core/text/period';
import { TextField } from './fields/Field';
import { Tabs } from './Tabs';
import '../styles/ui/period-bar.css';

interface PeriodBarProps {
  presets: readonly PeriodPreset[];
  value: ChosenPeriod;
  onChange: (period: ChosenPeriod) => void;
  /** What is done with the period: an export. */
  children?: ReactNode;
}

/** The days that a page shows: a preset, or two days that bound each other. */
export function PeriodBar({ presets, value, onChange, children }: PeriodBarProps) {
  const edit = (days: Partial<ChosenPeriod>) => onChange({ ...value, ...days, preset: 'custom' });
  return (
    <div className="period-bar">
      <Tabs<ChosenPeriod['preset']>
        label="Periodo"
        options={presets.map((id) => ({ id, label: PERIOD_PRESETS[id].label }))}
        value={value.preset}
        onChange={(preset) => preset !== 'custom' && onChange(presetPeriod(preset))}
      />
      <div className="period-bar__days">
        <DayField label="Dal" value={value.from} max={value.to} onChange={(from) => edit({ from })} />
        <DayField label="Al" value={value.to} min={value.from} onChange={(to) => edit({ to })} />
        {children}
      </div>
    </div>
  );
}

interface DayFieldProps {
  label: string;
  value: string;
  min?: string;
  max?: string;
  onChange: (day: string) => void;
}

/** Typing passes through empty days and the year 2: only a day within the bounds is reported. */
function DayField({ value, min = '2000-01-01', max = '2999-12-31', onChange, label }: DayFieldProps) {
  const [typing, setTyping] = useState<string>();
  return (
    <TextField
      type="date"
      label={label}
      min={min}
      max={max}
      value={typing ?? value}
      onChange={(day) => {
        const isAllowed = day >= min && day <= max;
        setTyping(isAllowed ? undefined : day);
        if (isAllowed) onChange(day);
      }}
      onBlur={() => setTyping(undefined)}
    />
  );
}

import { useState, type ReactNode } from 'react';
import { presetPeriod, type ChosenPeriod, type PeriodPreset } from '../core/text/period';
import { TextField } from './fields/Field';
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
        <DayField
          label="Dal"
          value={value.from}
          isInOrder={(from) => from <= value.to}
          onChange={(from) => edit({ from, to: latest(from, value.to) })}
        />
        <DayField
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

interface DayFieldProps {
  label: string;
  value: string;
  /** True if the period's other date can stay. */
  isInOrder: (day: string) => boolean;
  onChange: (day: string) => void;
}

const [FIRST, LAST] = ['2000-01-01', '2999-12-31'];

/**
 * While a date is being typed, it can be empty, in the year 2, or on the wrong side of the other one. So a date that
 * would move the other one is only reported when the field loses the focus.
 */
function DayField({ label, value, isInOrder, onChange }: DayFieldProps) {
  const [typing, setTyping] = useState<string>();
  const isDay = (day: string) => day >= FIRST && day <= LAST;
  return (
    <TextField
      type="date"
      label={label}
      min={FIRST}
      max={LAST}
      value={typing ?? value}
      onChange={(day) => {
        const isSettled = isDay(day) && isInOrder(day);
        setTyping(isSettled ? undefined : day);
        if (isSettled) onChange(day);
      }}
      onBlur={({ target }) => {
        if (typing && isDay(target.value)) onChange(target.value);
        setTyping(undefined);
      }}
    />
  );
}

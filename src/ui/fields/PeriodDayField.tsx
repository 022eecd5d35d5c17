import { useState } from 'react';
import { TextField } from './Field';

interface PeriodDayFieldProps {
  label: string;
  min?: string;
  value: string;
  /** True if the user can clear the date. */
  isOptional?: boolean;
  /** True if the period's other date can stay. */
  isInOrder: (day: string) => boolean;
  onChange: (day: string) => void;
}

const [FIRST, LAST] = ['2000-01-01', '2999-12-31'];
const isDay = (day: string) => day >= FIRST && day <= LAST;

/**
 * One of a period's two dates. While a date is being typed, it can be empty, in the year 2, or on the wrong side of the
 * other one. So a date that would move the other one is only reported when the field loses the focus.
 */
export function PeriodDayField({
  label,
  min = FIRST,
  value,
  isOptional = false,
  isInOrder,
  onChange,
}: PeriodDayFieldProps) {
  const [typing, setTyping] = useState<string>();
  return (
    <TextField
      type="date"
      label={label}
      min={min}
      max={LAST}
      value={typing ?? value}
      onChange={(day) => {
        const isSettled = isDay(day) && isInOrder(day);
        setTyping(isSettled ? undefined : day);
        if (isSettled) onChange(day);
      }}
      onBlur={({ target }) => {
        // A date that is only half typed is empty, too.
        const isCleared = isOptional && target.value === '' && !target.validity.badInput;
        if (typing !== undefined && (isCleared || isDay(target.value))) onChange(target.value);
        setTyping(undefined);
      }}
    />
  );
}

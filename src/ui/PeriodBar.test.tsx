/*
 * Checks how the two date fields of the bar correct each other. A host component keeps the period
 * in state and prints it, so the test can compare the text after each change and each blur.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import type { ChosenPeriod } from '../core/text/period';
import { PeriodBar } from './PeriodBar';

test('a date on the wrong side of the other one moves it, but only when the field is left', () => {
  function Host() {
    const [period, setPeriod] = useState<ChosenPeriod>({
      preset: 'custom',
      from: '2026-11-01',
      to: '2026-11-30',
    });
    return (
      <>
        <PeriodBar presets={[]} value={period} onChange={setPeriod} />
        <output>{`${period.from} ${period.to}`}</output>
      </>
    );
  }
  render(<Host />);
  const type = (label: string, value: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  // An `output` element has the role "status" by default.
  const shown = () => screen.getByRole('status').textContent;

  type('Dal', '2026-12-05');
  expect(shown()).toBe('2026-11-01 2026-11-30');
  fireEvent.blur(screen.getByLabelText('Dal'));
  expect(shown()).toBe('2026-12-05 2026-12-05');

  // The first value is before the start, 2026-12-05. If it were applied while typing, it would
  // pull the start back to 2026-12-02, and the second value couldn't undo that.
  type('Al', '2026-12-02');
  type('Al', '2026-12-20');
  fireEvent.blur(screen.getByLabelText('Al'));
  expect(shown()).toBe('2026-12-05 2026-12-20');

  // Browsers read the "25" in "31/12/25" as the year 25.
  type('Al', '0025-12-31');
  // The year 25 becomes 2025, which is before the start, so the start moves as well.
  fireEvent.blur(screen.getByLabelText('Al'));
  expect(shown()).toBe('2025-12-31 2025-12-31');
});

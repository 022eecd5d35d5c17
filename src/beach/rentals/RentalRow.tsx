/*
 * Renders one rental as a list item, with the caller's actions as children. The state is decided
 * in order: running today, else ended if the rental is still kept, else cancelled.
 */
import type { ReactNode } from 'react';
import { formatDayMonthIt, formatPaddedShortDateIt, todayInRome } from '../../core/text/dates';
import { displayEuroCents } from '../../core/text/money';
import { joinWithDots } from '../../core/text/values';
import { isKeptRental, isRunningRental, type BeachRental } from '../beachModel';

interface RentalRowProps {
  rental: BeachRental;
  title: string;
  withDaysLeft?: boolean;
  children?: ReactNode;
}

export function RentalRow({ rental, title, withDaysLeft, children }: RentalRowProps) {
  // The typeof checks let a price of 0 or 0 remaining days appear in the details, where a plain
  // truth test would drop them. A null or missing value gives false instead of a text.
  const { startDate, endDate, priceCents, daysRemaining } = rental;
  return (
    <li className="record">
      <div className="record__main">
        <span className="record__title">{title}</span>
        <span className="record__detail">
          {joinWithDots(
            `${formatDayMonthIt(startDate)} → ${formatPaddedShortDateIt(endDate)}`,
            typeof priceCents === 'number' && displayEuroCents(priceCents),
            withDaysLeft && typeof daysRemaining === 'number' && `${daysRemaining}gg residui`,
          )}
        </span>
      </div>
      {isRunningRental(rental, todayInRome()) ? (
        <span className="state state--success">Attivo</span>
      ) : (
        <span className="state">{isKeptRental(rental) ? 'Concluso' : 'Annullato'}</span>
      )}
      {children}
    </li>
  );
}

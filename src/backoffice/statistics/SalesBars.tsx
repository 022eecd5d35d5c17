/*
 * Draws two ranked or dated bar lists from figures that the caller has already loaded. Each
 * section takes one scale from its whole list with `scaleOf` and hands it to its rows, and a row
 * turns its own value into a percentage width with `barWidth`. The bars are hidden from screen
 * readers, because the same figures stand beside them as text.
 */
import { formatDayMonthIt } from '../../core/text/dates';
import { eurosToCents, formatEuroPoint } from '../../core/text/money';
import { barWidth, scaleOf, type DailySalesPoint, type TopDishSales } from './statisticsModel';
import { StatisticsSection } from './StatisticsSection';

/** Bar charts of days and dishes, with the figures next to each bar. */

const Bar = ({ width }: { width: number }) => (
  <span className="statistics__track" aria-hidden="true">
    <span className="statistics__bar" style={{ width: `${width}%` }} />
  </span>
);

export function DailyRevenueSection({ days }: { days: DailySalesPoint[] }) {
  // One scale for the whole list keeps the bars comparable: a row can't work it out, since it sees
  // only its own day. This runs before the check for an empty list, so `scaleOf` must also accept
  // an empty array.
  const highest = scaleOf(days.map(({ revenue }) => revenue));
  return (
    <StatisticsSection
      title="Andamento giornaliero"
      about="Barre proporzionali al giorno con fatturato più alto nel periodo."
    >
      {days.length === 0 ? (
        <p className="soft">Nessun ordine nel periodo.</p>
      ) : (
        // A year would fill twelve screens, so this region scrolls, and the keyboard must be able to focus it.
        // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
        <div className="statistics__scroll" role="region" aria-label="Andamento giornaliero" tabIndex={0}>
          <ol className="statistics__bars">
            {days.map((day) => (
              <DailyRevenueRow key={day.date} day={day} highest={highest} />
            ))}
          </ol>
        </div>
      )}
    </StatisticsSection>
  );
}

/**
 * The bar uses the revenue in euros, like the scale, while the text converts it to cents first
 * because the formatter is given cents. The soft number after the dot is the day's order count.
 */
const DailyRevenueRow = ({ day, highest }: { day: DailySalesPoint; highest: number }) => (
  <li>
    <time dateTime={day.date}>{formatDayMonthIt(day.date)}</time>
    <Bar width={barWidth(day.revenue, highest)} />
    <span className="amount">
      {formatEuroPoint(eurosToCents(day.revenue))} <span className="soft">· {day.orderCount}</span>
    </span>
  </li>
);

/**
 * Rows appear in the order of the array, without sorting here, so the caller must pass the best
 * seller first. The key joins id and name, which keeps two rows apart if they share an id under
 * different names.
 */
export function TopDishesSection({ dishes }: { dishes: TopDishSales[] }) {
  const highest = scaleOf(dishes.map(({ quantitySold }) => quantitySold));
  return (
    <StatisticsSection
      title="Piatti più venduti"
      about="Per quantità ordinata nel periodo. Barre proporzionali al piatto più venduto."
    >
      {dishes.length === 0 ? (
        <p className="soft">Nessun dato nel periodo.</p>
      ) : (
        <ol className="statistics__bars statistics__bars--ranked">
          {dishes.map((dish, index) => (
            <TopDishRow
              key={`${dish.dishId} ${dish.dishName}`}
              dish={dish}
              place={index + 1}
              highest={highest}
            />
          ))}
        </ol>
      )}
    </StatisticsSection>
  );
}

interface TopDishRowProps {
  dish: TopDishSales;
  /**
   * The position in the list, from 1. Dishes with equal quantities still get different places.
   */
  place: number;
  highest: number;
}

/**
 * Places 1 to 3 keep the plain style, and the follower class starts at place 4. The bar measures
 * portions, so the revenue at the end of the row doesn't affect its width.
 */
const TopDishRow = ({ dish, place, highest }: TopDishRowProps) => (
  <li className={place > 3 ? 'statistics__follower' : undefined}>
    <span className="statistics__place num">{place}</span>
    <span className="statistics__dish as-typed" title={dish.dishName}>
      {dish.dishName}
    </span>
    <Bar width={barWidth(dish.quantitySold, highest)} />
    <span className="amount">
      <b>{dish.quantitySold}</b> pz · {formatEuroPoint(eurosToCents(dish.revenue))}
    </span>
  </li>
);

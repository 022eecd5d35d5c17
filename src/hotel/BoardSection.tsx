import type { ComponentProps } from 'react';
import '../styles/hotel/boards.css';

interface BoardSectionProps extends ComponentProps<'section'> {
  title: string;
  count: number;
  tone: string;
  hint?: string;
  /** Shown instead of the cards if there are none. */
  empty?: string;
}

/** More than 11 cards make the whole board more compact, and more than 20 also widen their column. */
const crowdOf = (count: number) =>
  count > 20
    ? ' hotel-board__section--full hotel-board__section--crowded'
    : count > 11
      ? ' hotel-board__section--full'
      : '';

/** A column of the reception boards, or the strip of pending bookings above them. Its cards scroll separately. */
export const BoardSection = ({
  title,
  count,
  tone,
  hint,
  empty,
  children,
  ...section
}: BoardSectionProps) => (
  <section className={`hotel-board__section${crowdOf(count)}`} aria-label={title} {...section}>
    <header>
      <h2>
        {title} <span className={`state state--${tone} num`}>{count}</span>
      </h2>
      {hint && <p className="help">{hint}</p>}
    </header>
    {count === 0 ? (
      <p className="hotel-board__empty">{empty}</p>
    ) : (
      <div className="hotel-board__cards">{children}</div>
    )}
  </section>
);

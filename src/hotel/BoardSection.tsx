import type { ComponentProps } from 'react';
import '../styles/hotel/boards.css';

interface BoardSectionProps extends ComponentProps<'section'> {
  title: string;
  count: number;
  tone: string;
  hint?: string;
  /** Stands in place of the cards while there are none. */
  empty?: string;
}

/** A dozen cards make the board close up, and more than twenty make their column wider. */
const crowdOf = (count: number) =>
  count > 20
    ? ' hotel-board__section--full hotel-board__section--crowded'
    : count > 11
      ? ' hotel-board__section--full'
      : '';

/** A column of the reception's boards, or the band of pending bookings above them. Its cards scroll by themselves. */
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

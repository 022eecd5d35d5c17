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
  <section className="hotel-board__section" aria-label={title} {...section}>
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

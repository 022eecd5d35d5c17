/*
 * Draws a titled section with a count in its heading. Other section attributes pass through, but
 * `className` and `aria-label` follow the spread, so callers can't replace them.
 */
import type { ComponentProps } from 'react';
import '../styles/hotel/reception.css';

interface BoardColumnFrameProps extends ComponentProps<'section'> {
  title: string;
  count: number;
  tone: string;
}

/** One column of the reception's boards. */
export const BoardColumnFrame = ({ title, count, tone, children, ...section }: BoardColumnFrameProps) => (
  <section {...section} className="reception__column" aria-label={title}>
    <h2>
      {title} <span className={`state state--${tone} num`}>{count}</span>
    </h2>
    {children}
  </section>
);

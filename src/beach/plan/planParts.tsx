import type { ComponentProps, ReactNode } from 'react';
import type { SeaSide } from '../beachModel';
import type { Position } from './planModel';
import '../../styles/beach/plan.css';

/** Parts shared by the plan and its editor. */

export type Legend = readonly { status: string; label: string }[];

export function BeachPlanLegend({ items = [] }: { items?: Legend }) {
  if (items.length === 0) return null;
  return (
    <ul className="beach-plan__legend" aria-label="Legenda">
      {items.map(({ status, label }) => (
        <li key={status}>
          <span className="beach-plan__swatch" data-status={status} aria-hidden="true" />
          {label}
        </li>
      ))}
    </ul>
  );
}

/** Draws the sea and the entrance on opposite sides of the umbrellas. */
export function BeachBands({ seaSide, children }: { seaSide: SeaSide; children: ReactNode }) {
  const sea = <p className="beach-plan__band beach-plan__band--sea">🌊 Mare</p>;
  const entrance = <p className="beach-plan__band">🏖️ Ingresso / Lido</p>;
  const isSeaFirst = seaSide === 'TOP' || seaSide === 'LEFT';
  const isSideways = seaSide === 'LEFT' || seaSide === 'RIGHT';
  return (
    <div className={isSideways ? 'beach-plan__shore beach-plan__shore--sideways' : 'beach-plan__shore'}>
      {isSeaFirst ? sea : entrance}
      <div className="beach-plan__sand">{children}</div>
      {isSeaFirst ? entrance : sea}
    </div>
  );
}

interface BeachCellProps extends ComponentProps<'button'> {
  status: string;
  /** Undefined if cells can't be selected. */
  selected?: boolean;
  /** The position on the canvas. Cells in a row have none. */
  at?: Position | null;
}

export function BeachCell({ status, selected, at, ...button }: BeachCellProps) {
  return (
    <button
      type="button"
      className="beach-plan__cell num"
      data-status={status}
      aria-pressed={selected}
      aria-label={button.title}
      style={at ? { left: `${at.x * 100}%`, top: `${at.y * 100}%` } : undefined}
      {...button}
    />
  );
}

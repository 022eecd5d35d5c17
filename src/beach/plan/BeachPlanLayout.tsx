/*
 * Draws the read-only beach plan in one of two ways. In canvas mode, umbrellas with a position are
 * placed on the map and the others are listed below it; otherwise planSections groups them all by
 * sector and row. Both ways build their cells with the same helper, so status, title, content and
 * selection follow the same callbacks from the caller.
 */
import type { ReactNode } from 'react';
import type { SeaSide } from '../beachModel';
import { planSections, positionOf, type Names, type PlanUmbrella, type Position } from './planModel';
import { BeachBands, BeachCell, BeachPlanLegend, type Legend } from './planParts';

interface BeachPlanLayoutProps<Umbrella> {
  umbrellas: readonly Umbrella[];
  rows?: Names;
  sectors?: Names;
  seaSide?: SeaSide;
  /**
   * Anything but "canvas", including no value, draws rows.
   */
  mode?: 'flow' | 'canvas';
  /** Returns the status that colours the cell: the umbrella's own, or `INACTIVE`. */
  statusOf: (umbrella: Umbrella) => string;
  /**
   * Without this object a click on a cell has no effect, and `selected` stays undefined, so the
   * button isn't announced as a toggle.
   */
  interactive?: { selectedId: number | null | undefined; onSelect: (umbrella: Umbrella) => void };
  cellDisabled?: (umbrella: Umbrella) => boolean;
  cellTitle?: (umbrella: Umbrella) => string;
  cellContent?: (umbrella: Umbrella) => ReactNode;
  legend?: Legend;
}

/** Shows the beach as a map to staff and guests: in rows, or with each umbrella where staff placed it. */
export function BeachPlanLayout<Umbrella extends PlanUmbrella>(props: BeachPlanLayoutProps<Umbrella>) {
  const { umbrellas, seaSide = 'TOP', interactive } = props;
  const isCanvas = props.mode === 'canvas';
  // Stays empty in flow mode, where the rows already contain the umbrellas without a position. An
  // umbrella with just one of its two coordinates counts as unplaced.
  const unplaced = isCanvas ? umbrellas.filter((umbrella) => !positionOf(umbrella)) : [];

  // The title also serves as the accessible name of the button. The fallbacks use `??`, so an
  // empty string from a callback is kept, while null or undefined gives the umbrella's number.
  const cell = (umbrella: Umbrella, at?: Position | null) => (
    <BeachCell
      key={umbrella.id}
      at={at}
      status={props.statusOf(umbrella)}
      selected={interactive && interactive.selectedId === umbrella.id}
      disabled={props.cellDisabled?.(umbrella)}
      title={props.cellTitle?.(umbrella) ?? `Ombrellone ${umbrella.number}`}
      onClick={() => interactive?.onSelect(umbrella)}
    >
      {props.cellContent?.(umbrella) ?? umbrella.number}
    </BeachCell>
  );
  // Wraps `cell` in a function because map also passes the index, which would arrive as the `at`
  // parameter.
  const line = (title: string, members: readonly Umbrella[]) => (
    <div key={title} className="beach-plan__row" role="group" aria-label={title}>
      <p>{title}</p>
      <div className="beach-plan__cells">{members.map((umbrella) => cell(umbrella))}</div>
    </div>
  );

  // Passes the whole props to planSections, which reads rows, sectors and seaSide from them. A
  // missing seaSide means the sea is on top for BeachBands, and planSections then keeps its order,
  // since it reverses only for "BOTTOM".
  return (
    <div className="beach-plan">
      <BeachPlanLegend items={props.legend} />
      <BeachBands seaSide={seaSide}>
        {isCanvas ? (
          <>
            <p className="beach-plan__hint">↔ Scorri la mappa di lato per vedere tutti gli ombrelloni.</p>
            <div className="beach-plan__canvas">
              {umbrellas.filter(positionOf).map((umbrella) => cell(umbrella, positionOf(umbrella)))}
            </div>
          </>
        ) : (
          planSections(umbrellas, props).map(({ sector, title, rows }) => (
            <section key={sector} className="beach-plan__sector">
              {title && <h3>{title}</h3>}
              {rows.map((row) => line(`Fila ${row.label}`, row.umbrellas))}
            </section>
          ))
        )}
      </BeachBands>
      {unplaced.length > 0 && line('Altri ombrelloni (non posizionati sulla mappa)', unplaced)}
    </div>
  );
}

/*
 * A full-page question with two buttons, one for all you can eat with its price and one for the
 * normal menu. It keeps no state and only reports the answer to its parent.
 */
import type { TableLink } from './tableLink';
import { aycePriceText, type TableVenue } from './tableVenue';
import type { ServiceMode } from './useServiceMode';

interface ServiceModeChoiceProps {
  link: TableLink;
  venue: TableVenue;
  /**
   * Receives 'ayce' or 'normal'. The buttons stay enabled after a click, so it is up to the parent
   * to replace this screen once a mode is chosen.
   */
  onChoose: (mode: ServiceMode) => void;
}

/** Asks how the guest wants to eat, where the venue offers more than its menu. */
export function ServiceModeChoice({ link, venue, onChoose }: ServiceModeChoiceProps) {
  return (
    <main className="page-message">
      <h1>{venue.name}</h1>
      <p className="soft">Tavolo {link.table} — Scegli la modalità di ordinazione</p>
      <div className="mode-choice">
        <button type="button" className="button button--line button--large" onClick={() => onChoose('ayce')}>
          🍽️ All You Can Eat ({aycePriceText(venue.aycePrice)})
        </button>
        <button
          type="button"
          className="button button--line button--large"
          onClick={() => onChoose('normal')}
        >
          📋 Menu Normale
        </button>
      </div>
    </main>
  );
}

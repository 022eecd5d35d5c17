/*
 * Lists the hotel's room types, each with a select for the channel's room that it corresponds to.
 * The rooms are known only after a verification; until then the saved mappings can be seen but not
 * changed. A choice goes into the unsaved input of `useChannel`, and nothing is sent until the
 * save button runs `map`, which sends all room types together.
 */
import type { Ref } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { Options } from '../../ui/fields/Options';
import { choiceOf, roomOptions, type ChannelRoomTypeLink } from './channelModel';
import type { Channel } from './useChannel';

interface MappingsPanelProps {
  channel: Channel;
  /**
   * Held by the page and not here, because a successful verification opens the panel from outside.
   */
  open: boolean;
  onOpenChange: (open: boolean) => void;
  /**
   * Lets the page find the panel's summary, to scroll to it and focus it.
   */
  panelRef: Ref<HTMLDetailsElement>;
}

/** Maps room types to the channel's rooms. Staff always choose, because rooms with equal names may be different. */
export function MappingsPanel({ channel, ...panel }: MappingsPanelProps) {
  // Undefined `rooms` means that no verification has succeeded yet, which disables the selects and
  // the save button. An empty list is different: the channel answered without rooms, so both stay
  // usable.
  const { state, rooms, map, busy } = channel;
  // Counts the mappings stored on the server, so unsaved choices don't change it.
  const count = state?.mappedCount ?? 0;

  return (
    <AdminCollapsiblePanel
      {...panel}
      title="Tipologie e camere del canale"
      subtitle="Quale camera del canale corrisponde a ciascuna tua tipologia. Nessun accostamento automatico: due nomi uguali possono essere due cose diverse, e sbagliare qui vende camere che non esistono."
      count={count}
      countAriaLabel={`${count} tipologie accostate`}
    >
      {!rooms && (
        <div className="notice">
          <p>
            Le camere del canale si leggono premendo <strong>«Verifica collegamento»</strong> qui sopra.
            Finché non lo fai puoi vedere gli accostamenti già salvati, ma non cambiarli.
          </p>
        </div>
      )}
      <p className="help">
        Una tipologia lasciata su <em>Non distribuita</em> semplicemente non esce verso le OTA: non è un
        errore, è una scelta.
      </p>
      {state && state.roomTypes.length > 0 && (
        <ul className="records">
          {state.roomTypes.map((link) => (
            <MappingRow key={link.roomTypeId} link={link} channel={channel} />
          ))}
        </ul>
      )}
      <div>
        <button
          type="button"
          className="button button--main"
          disabled={busy || !rooms}
          onClick={() => void map.run()}
        >
          {map.busy ? 'Salvataggio…' : 'Salva accostamenti'}
        </button>
      </div>
    </AdminCollapsiblePanel>
  );
}

/**
 * A room type that can't be mapped shows the server's reason instead of a select. It is still part
 * of each save, with its stored mapping.
 */
function MappingRow({ link, channel }: { link: ChannelRoomTypeLink; channel: Channel }) {
  const { rooms, choices, choose } = channel;
  // An unsaved choice wins over the stored room. With room 9 stored and no choice this is "9";
  // after choosing "Non distribuita" it is an empty string, which doesn't fall back to "9".
  const choice = choiceOf(link, choices);
  return (
    <li className="record">
      <div className="record__main">
        <span className="record__title">{link.name}</span>
        <span className="record__detail">Fino a {link.capacity} ospiti</span>
      </div>
      {link.mappable ? (
        <select
          className="input hotel-settings__mapping"
          aria-label={`Camera del canale per ${link.name}`}
          disabled={!rooms}
          value={choice}
          onChange={({ target }) => choose(link.roomTypeId, target.value)}
        >
          <Options of={roomOptions(link, choice, rooms ?? [])} />
        </select>
      ) : (
        <span className="hotel-settings__mapping soft">{link.notMappableReason}</span>
      )}
    </li>
  );
}

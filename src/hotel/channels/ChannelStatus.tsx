/*
 * Draws the channel's card from the last known status: its label and reason, the sending figures,
 * the last error if there is one, and two buttons. Switching needs a stored connection, while
 * queuing everything again needs a channel that is really active. Both buttons run actions from
 * `useChannel`, which put the server's answer in the query cache, and the card is then drawn again
 * from that.
 */
import { channelTone, instantText, switchHint, type ChannelState } from './channelModel';
import type { Channel } from './useChannel';

/** Shows the channel's status as the server reports it, and switches the channel on or off. */
export function ChannelStatus({ state, channel }: { state: ChannelState; channel: Channel }) {
  // `busy` covers all of the channel's actions, so both buttons are disabled while another one,
  // such as a verification, runs. `resync.busy` only changes the label of its own button.
  const { toggle, resync, busy } = channel;
  // Derived from the state code and not from `enabled`: a channel that is switched on but not
  // sending can still get the warning tone.
  const tone = channelTone(state);
  return (
    <section className="card hotel-settings__channel" data-tone={tone} aria-label="Stato del canale">
      <p className="cluster">
        <span className={`state state--${tone}`}>{state.stateLabel}</span>
        {state.provider && <span className="small soft">{state.provider}</span>}
      </p>
      <p>{state.stateReason}</p>
      <dl className="key-figures">
        <Fact name="Ultimo invio riuscito" value={instantText(state.lastSyncAt)} />
        <Fact name="In coda" value={state.pendingCount} />
        <Fact name="Non riusciti" value={state.failedCount} alarming={state.failedCount > 0} />
        <Fact name="Tipologie distribuite" value={`${state.mappedCount} su ${state.mappableCount}`} />
      </dl>
      {state.lastError && (
        <div className="notice notice--danger">
          <p>
            <strong>Ultimo errore del canale</strong> — {state.lastError}
            <br />
            {instantText(state.lastErrorAt)}
          </p>
        </div>
      )}
      <p className="help">{switchHint(state)}</p>
      <div className="cluster">
        <button
          type="button"
          className="button button--line"
          disabled={busy || !state.connected}
          onClick={() => void toggle.run()}
        >
          {state.enabled ? 'Spegni il canale' : 'Accendi il canale'}
        </button>
        <button
          type="button"
          className="button"
          title={
            state.active
              ? 'Rimette in coda la disponibilità di tutte le tipologie accostate'
              : 'Disponibile quando il canale è attivo'
          }
          disabled={busy || !state.active}
          onClick={() => void resync.run()}
        >
          {resync.busy ? 'Rimessa in coda…' : 'Risincronizza tutto'}
        </button>
      </div>
    </section>
  );
}

/**
 * `alarming` only adds a class to the value: 0 failed updates look like the other figures, 1 or
 * more are marked.
 */
function Fact({ name, value, alarming }: { name: string; value: string | number; alarming?: boolean }) {
  return (
    <div>
      <dt>{name}</dt>
      <dd className={alarming ? 'hotel-settings__alarm' : undefined}>{value}</dd>
    </div>
  );
}

/*
 * Shows one umbrella as a list item with its place, status and price, and keeps its actions behind
 * a button. The actions are mounted only while they are open, so closing them also discards their
 * state. The actions that change the umbrella here name the umbrella list as the query to refresh,
 * and the card then shows what its parent passes down. Editing is left to the parent through
 * `onEdit`.
 */
import { useState } from 'react';
import { formatDayMonthIt } from '../../core/text/dates';
import { saveFile } from '../../core/page/saveFile';
import { pluralize, joinWithDots } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import { umbrellasApi, umbrellasQuery } from '../beachApi';
import { formatCentsOrDash, umbrellaPlace, type BeachUmbrella } from '../beachModel';
import { RentButton } from '../rentals/RentButton';
import { rentedLine } from '../rentals/rentalsModel';
import { UMBRELLA_DAY_LABELS, type UmbrellaDayState } from '../umbrellaDay';

/**
 * Each value becomes the end of a `state--` class name. The `Record` type makes a new state
 * without a tone a type error. Some states share a tone, such as `PRENOTATO` and `DA_CONFERMARE`,
 * so the label has to tell them apart.
 */
const TONES: Record<UmbrellaDayState, string> = {
  LIBERO: 'success',
  OCCUPATO: 'danger',
  PRENOTATO: 'warning',
  ABBONATO: 'info',
  DA_CONFERMARE: 'warning',
  IN_RITARDO: 'danger',
};

interface UmbrellaActionsProps {
  umbrella: BeachUmbrella;
  onEdit: (umbrella: BeachUmbrella) => void;
}

interface BeachUmbrellaCardProps extends UmbrellaActionsProps {
  /** Today's status, which also considers bookings. */
  state?: UmbrellaDayState;
}

/**
 * Without a `state`, the card falls back to the status in the umbrella's own record, which knows
 * nothing of bookings. The default also applies when the parent passes undefined, as it does when
 * its map of days has no entry for this umbrella. An inactive umbrella shows neither: it gets a
 * plain label without a tone.
 */
export function BeachUmbrellaCard({ umbrella, state = umbrella.status, onEdit }: BeachUmbrellaCardProps) {
  const { number, rowLabel, sector, lettiniCount, priceCents, active, rentedToName } = umbrella;
  const [isOpen, setOpen] = useState(false);
  return (
    <li className="record">
      <span className="beach-umbrella__number num" aria-hidden="true">
        ⛱️ {number}
      </span>
      <div className="record__main">
        <h3 className="record__title">
          {umbrellaPlace({ umbrellaNumber: number, umbrellaRowLabel: rowLabel })}
        </h3>
        <span className="record__detail">
          {joinWithDots(
            sector,
            pluralize(lettiniCount ?? 0, 'lettino', 'lettini'),
            active ? 'Attivo' : 'Disattivato',
          )}
        </span>
        {rentedToName && (
          <span className="small">{rentedLine(umbrella, (day) => `scade ${formatDayMonthIt(day)}`)}</span>
        )}
      </div>
      <span className={active ? `state state--${TONES[state]}` : 'state'}>
        {active ? UMBRELLA_DAY_LABELS[state] : 'INATTIVO'}
      </span>
      <span className="record__figure">{formatCentsOrDash(priceCents)}</span>
      <button
        type="button"
        className="button button--plain button--small"
        aria-expanded={isOpen}
        onClick={() => setOpen(!isOpen)}
      >
        {isOpen ? 'Nascondi' : 'Azioni'}
      </button>
      {isOpen && <UmbrellaActions umbrella={umbrella} onEdit={onEdit} />}
    </li>
  );
}

const BUTTON = 'button button--line button--small';

/**
 * Downloading and switching run on the first press, while renewing the QR and deleting ask first.
 * Each action has its own `busy` flag, so a running one disables its own button and leaves the
 * others usable.
 */
function UmbrellaActions({ umbrella, onEdit }: UmbrellaActionsProps) {
  const { id, number, active } = umbrella;
  const confirm = useConfirm();
  const refresh = [umbrellasQuery.queryKey];
  // This only reads, so there is nothing to refresh. The request uses the ID, while the file name
  // uses the number that staff know the umbrella by.
  const download = useAction(
    async () => saveFile(`ombrellone-${number}-qr.png`, await umbrellasApi.readQr(id)),
    { failed: 'Errore nel download del QR', describe: alwaysFallback },
  );
  // The other two changes can be looked up in the umbrella list. This one has no such check, so it
  // brings a text for an unknown outcome instead, which tells staff to renew again before
  // printing.
  const renewal = useAction(() => umbrellasApi.regenerateQr(id), {
    failed: 'Errore nella rigenerazione del QR',
    describe: alwaysFallback,
    done: 'QR rigenerato',
    ifUnconfirmed: 'Non sappiamo se il QR è cambiato: rigeneralo di nuovo prima di stamparlo.',
    refresh,
  });
  // Sends the wanted value, not a request to toggle. For an active umbrella that is `false`, and
  // the check looks for this ID with `active` false in the list. An umbrella that is gone from the
  // list doesn't count as switched.
  const switching = useAction(() => umbrellasApi.setActive(id, !active), {
    failed: 'Errore nel cambio stato',
    isDone: confirmedBy(umbrellasQuery, (all) => all.some((one) => one.id === id && one.active === !active)),
    refresh,
  });
  // Here the proof is absence: the removal counts as done when no umbrella in the list has this
  // ID, which also holds for an empty list.
  const removal = useAction(() => umbrellasApi.remove(id), {
    failed: "Errore nell'eliminazione",
    done: 'Ombrellone eliminato',
    isDone: confirmedBy(umbrellasQuery, (all) => !all.some((one) => one.id === id)),
    refresh,
  });

  // Hands `renewal.run` to the dialog instead of calling it, because the QR codes already printed
  // stop working after a renewal.
  const askRenewal = () =>
    confirm(
      {
        title: `Rigenerare il QR dell’ombrellone ${number}?`,
        text: 'Il vecchio QR smetterà di funzionare.',
        confirm: 'Rigenera QR',
      },
      renewal.run,
    );
  const askRemoval = () =>
    confirm(
      {
        title: `Eliminare l’ombrellone ${number}?`,
        text: 'Si elimina solo se non ha mai avuto prenotazioni, ordini o noleggi. Se ne ha, resta: per toglierlo dalla vendita basta disattivarlo.',
        confirm: 'Elimina',
      },
      removal.run,
    );

  return (
    <div className="cluster beach-umbrella__actions">
      <RentButton umbrella={umbrella} className={BUTTON} />
      <button type="button" className={BUTTON} disabled={download.busy} onClick={() => download.run()}>
        Scarica QR
      </button>
      <button type="button" className={BUTTON} disabled={renewal.busy} onClick={askRenewal}>
        Rigenera QR
      </button>
      <button type="button" className={BUTTON} onClick={() => onEdit(umbrella)}>
        Modifica
      </button>
      <button type="button" className={BUTTON} disabled={switching.busy} onClick={() => switching.run()}>
        {active ? 'Disattiva' : 'Attiva'}
      </button>
      <button
        type="button"
        className="button button--danger button--small"
        disabled={removal.busy}
        onClick={askRemoval}
      >
        Elimina
      </button>
    </div>
  );
}

/*
 * Lists the guest age bands and lets staff add, edit, reorder and delete them. One call of
 * `useBandEditing` supplies the list, the open form and the busy flag, and the same object goes to
 * the rows and the editor, so they all work on one state. A row calls `open` with its band, and
 * the editor is shown below the list while `form` is set.
 */
import { joinWithDots } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { FailureLine } from '../../ui/reading/FailureLine';
import {
  ageRangeLabel,
  bandName,
  bandPricingText,
  freeGuestsText,
  MAX_GUEST_AGE_BANDS,
  NO_ADULT_BAND,
} from '../guestAgeBands';
import type { GuestAgeBand } from '../hotelModel';
import { RowActions } from '../RowActions';
import { GuestAgeBandEditor } from './GuestAgeBandEditor';
import { useBandEditing, type BandEditing } from './useBandEditing';

export function GuestAgeBandsTab() {
  const editing = useBandEditing();
  const { read, bands, form, isFull } = editing;
  // The button for a new band is disabled until the list is read, while work is in progress, while
  // a form is open and at the maximum number of bands. The warning needs the length check, because
  // `every` is true for an empty list: bands 0–2 and 3–11 show it, and one band with a null
  // `maxAge` removes it. The editor's key is the band's id, so switching to another band mounts a
  // new editor instead of reusing the old one.
  return (
    <section className="stack">
      <div className="tools">
        <h2 className="hotel-rooms__title">Fasce d’età degli ospiti</h2>
        <button
          type="button"
          className="button button--main tools__end"
          disabled={!read.data || editing.busy || isFull || form !== undefined}
          onClick={() => editing.open('new')}
        >
          + Nuova fascia
        </button>
      </div>
      <p className="help">
        Servono a far pagare in modo diverso chi dorme nella stessa camera: un neonato in culla, un bambino di
        8 anni e un adulto non costano uguale. Le decidi tu — nome, età e prezzo — e sono quelle che l'ospite
        vedrà quando prenota dal sito. <strong>L’età massima è compresa</strong> nella fascia, e le età di due
        fasce non possono sovrapporsi.
      </p>
      {isFull && (
        <p className="notice notice--muted">
          Hai raggiunto il massimo di {MAX_GUEST_AGE_BANDS} fasce. Per aggiungerne un'altra, elimina o
          modifica una di quelle esistenti.
        </p>
      )}
      <AsyncView
        query={read}
        what="le fasce d'età"
        loading="Carico le fasce d’età…"
        failed="Non è stato possibile caricare le fasce d’età."
        empty={NO_BANDS}
      >
        {() => (
          <ul className="records">
            {bands.map((band, place) => (
              <BandRow key={band.id} band={band} place={place} editing={editing} />
            ))}
          </ul>
        )}
      </AsyncView>
      {bands.length > 0 && bands.every(({ maxAge }) => maxAge !== null) && (
        <p className="notice notice--warning">{NO_ADULT_BAND}</p>
      )}
      <FailureLine>{editing.message}</FailureLine>
      {form && <GuestAgeBandEditor key={form.id} {...editing} form={form} />}
    </section>
  );
}

/**
 * Declared below the component that uses it, which works because it's read only during rendering,
 * after the module has loaded.
 */
const NO_BANDS = (
  <>
    <p>
      <strong>Nessuna fascia d'età impostata.</strong> Va benissimo così: la struttura continua a funzionare
      esattamente come adesso — si conta il numero di <strong>adulti</strong>, il prezzo della camera non
      cambia e la capienza è quella dichiarata sulla tipologia.
    </p>
    <p className="small">
      Creale solo se vuoi distinguere i tuoi ospiti per età, per esempio «Neonati 0-2» che non pagano e non
      occupano un posto letto, «Bambini 3-11» a metà prezzo e «Adulti 12 e oltre».
    </p>
  </>
);

function BandRow({ band, place, editing }: { band: GuestAgeBand; place: number; editing: BandEditing }) {
  const confirm = useConfirm();
  // The last fact is `false` for a band that counts toward the capacity, so only the exception is
  // mentioned.
  const facts = [
    bandPricingText(band),
    freeGuestsText(band.freeQuantity),
    !band.countsTowardCapacity && 'non occupa un posto letto',
  ];

  // Hands the deletion to `confirm` as a callback instead of starting it on the click. The text
  // warns about the capacity limits on room types, because they are set elsewhere and can't be
  // seen from this row.
  const askToRemove = () =>
    confirm(
      {
        title: `Eliminare la fascia ${bandName(band)}?`,
        text: 'I limiti di capienza impostati per questa fascia sulle tipologie di camera smetteranno di valere.',
        confirm: 'Elimina',
      },
      () => editing.remove(band),
    );

  // `editing.busy` holds back editing, deleting and moving in all rows at once, because they share
  // the same `editing`.
  return (
    <li className="record">
      <div className="record__main">
        <span className="record__title">
          {band.label} ({ageRangeLabel(band)})
        </span>
        <span className="record__detail">{joinWithDots(...facts)}</span>
      </div>
      <RowActions
        subject={`la fascia ${band.label}`}
        disabled={editing.busy}
        onEdit={() => editing.open(band)}
        onRemove={askToRemove}
      >
        <MoveButtons
          name={band.label}
          place={place}
          count={editing.bands.length}
          up={`Sposta su la fascia ${band.label}`}
          down={`Sposta giù la fascia ${band.label}`}
          held={editing.busy}
          className="button--plain button--icon"
          onMove={(step) => editing.move(band, step)}
        />
      </RowActions>
    </li>
  );
}

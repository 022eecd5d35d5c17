/*
 * Shows the first two parts of the hotel form: the guests' age bands, and the room types with
 * their capacity, price and limits per band. The lists live in the shared form, and each edit
 * hands complete new lists to `change`. The only state kept here is which card was added last, so
 * that it can get the focus. The parts depend on each other: each named band adds a limit field to
 * each room type, and removing a band or a type also updates the rows that refer to it.
 */
import { useState } from 'react';
import { emptyGuestAgeBandForm } from '../../hotel/guestAgeBandForm';
import { MAX_GUESTS_PER_BAND, NO_ADULT_BAND } from '../../hotel/guestAgeBands';
import { leadingInteger, parseWholeNumber } from '../../core/text/wholeNumbers';
import { INVALID_PRICE_MESSAGE, isUnreadablePrice } from '../../hotel/roomPricing';
import { TextField } from '../../ui/fields/Field';
import { newRowId } from '../steps/wizardValues';
import { GuestBandCard } from './GuestBandCard';
import {
  duplicateRoomTypeNames,
  firstGuestBandProblem,
  namedBands,
  type HotelBandRow,
  type HotelTypeRow,
} from './hotelRows';
import type { StructuresFields } from './structuresFields';

/**
 * Both parts get the same form, so a band named in the first gets its limit fields in the second
 * on the same render.
 */
export const HotelBandsAndTypesBlock = (fields: StructuresFields) => (
  <>
    <GuestBands {...fields} />
    <RoomTypes {...fields} />
  </>
);

/**
 * Edits find their band by object identity, so the handlers must work with the very objects of the
 * current `guestBands`. The other bands are passed on unchanged.
 */
function GuestBands({ form, change, disabled }: StructuresFields) {
  const { guestBands: bands, roomTypes: types } = form;
  // Only the first problem is looked up, so no more than one card shows a message at a time. It is
  // matched to its card by `rowId`.
  const problem = firstGuestBandProblem(bands);

  // Undefined at first, so that bands already in the form don't take the focus when the section
  // opens.
  const [addedId, setAddedId] = useState<string>();
  // The same `rowId` goes into the state and the list. That is how the new card is recognized when
  // it first renders, which is when `autoFocus` takes effect.
  function add(): void {
    const band = { ...emptyGuestAgeBandForm(), rowId: newRowId() };
    setAddedId(band.rowId);
    change({ guestBands: [...bands, band] });
  }
  // Room types keep their limits under the band's `rowId`, so the limits for this band must go as
  // well. Otherwise they would stay in the form with no field to edit them.
  function remove({ rowId }: HotelBandRow): void {
    // Copies the type without the band's limit: removing band b turns `{ a: '2', b: '1' }` into `{
    // a: '2' }`. A type without a limit for the band keeps all its limits.
    const withoutBand = ({ bandLimits: { [rowId]: _gone, ...bandLimits }, ...type }: HotelTypeRow) => ({
      ...type,
      bandLimits,
    });
    // Both lists go in one call, so the form never holds limits for a band that is gone.
    change({
      guestBands: bands.filter((band) => band.rowId !== rowId),
      roomTypes: types.map(withoutBand),
    });
  }

  // The warning about the adult band waits for the first named band, and goes away as soon as one
  // named band has no maximum age. With no bands at all, the hint that each guest pays the room
  // price is shown instead.
  return (
    <section className="form-section">
      <h3>🏨 Hotel — 1. Fasce d'età degli ospiti</h3>
      <div className="structures__head">
        <p className="help">
          Servono solo se un bambino paga meno di un adulto: crea una fascia per ogni gruppo di età («Neonati
          0-2», «Bambini 3-11», «Adulti»). Se da te pagano tutti uguale, salta questo blocco: potrai
          aggiungerle in qualsiasi momento dal pannello.
        </p>
        <button type="button" className="button button--line" disabled={disabled} onClick={add}>
          + Aggiungi fascia
        </button>
      </div>
      {bands.length === 0 && (
        <p className="blank">Nessuna fascia: ogni ospite paga il prezzo della camera.</p>
      )}
      {bands.map((band) => (
        <GuestBandCard
          key={band.rowId}
          band={band}
          isNew={band.rowId === addedId}
          problem={problem?.rowId === band.rowId ? problem : undefined}
          disabled={disabled}
          onRemove={() => remove(band)}
          onChange={(fields) =>
            change({
              guestBands: bands.map((other) => (other === band ? { ...band, ...fields } : other)),
            })
          }
        />
      ))}
      {namedBands(bands).length > 0 && !namedBands(bands).some(({ noMaxAge }) => noMaxAge) && (
        <p className="notice notice--warning">⚠️ {NO_ADULT_BAND}</p>
      )}
    </section>
  );
}

/**
 * Takes only the named bands, because a band's name is the label of its limit field. As in the
 * bands above, an edit replaces the type that is the same object.
 */
function RoomTypes({ form, change, disabled }: StructuresFields) {
  const { roomTypes: types, hotelRooms: rooms } = form;
  const bands = namedBands(form.guestBands);
  const repeated = duplicateRoomTypeNames(types);

  const [addedId, setAddedId] = useState<string>();
  // Starts with blank text and no limits. The card shows no error in that state.
  function add(): void {
    const type = { id: newRowId(), name: '', capacity: '', price: '', bandLimits: {} };
    setAddedId(type.id);
    change({ roomTypes: [...types, type] });
  }
  // Rooms of the removed type are kept, but lose their link to it, so that the owner can choose
  // another type instead of entering them again.
  function remove({ id }: HotelTypeRow): void {
    // If 101 is of this type and 102 of another, 101 gets the type '' and 102 stays the same
    // object. No type has the ID '', so the room table marks 101 as wrong. One call changes both
    // lists, so no room points to a missing type in between.
    change({
      roomTypes: types.filter((type) => type.id !== id),
      hotelRooms: rooms.map((room) => (room.typeRowId === id ? { ...room, typeRowId: '' } : room)),
    });
  }

  return (
    <section className="form-section">
      <h3>🏨 Hotel — 2. Tipologie di camera</h3>
      <div className="structures__head">
        <p className="help">
          Prima si dice <strong>che cosa</strong> affitti: «Matrimoniale», «Tripla vista mare», «Suite».
          Capienza e prezzo a notte stanno qui, non sulla singola camera — le camere del punto 3 sono le
          stanze vere (la 101, la 102…) e ognuna appartiene a una tipologia. Foto, dotazioni, letti e tariffe
          stagionali si aggiungono poi dal pannello «Camere».
        </p>
        <button type="button" className="button button--line" disabled={disabled} onClick={add}>
          + Aggiungi tipologia
        </button>
      </div>
      {types.length === 0 && (
        <p className="blank">Nessuna tipologia: creane almeno una, altrimenti non puoi aggiungere camere.</p>
      )}
      {types.length > 0 && bands.length > 0 && (
        <p className="help">
          Quante persone di ogni fascia ci stanno <em>al massimo</em> in questa tipologia. Lascia vuoto se non
          c'è un limite suo: vale comunque la capienza qui sopra. Zero = quella fascia in questa camera non è
          ammessa.
        </p>
      )}
      {types.map((type) => (
        <RoomTypeCard
          key={type.id}
          type={type}
          isNew={type.id === addedId}
          bands={bands}
          disabled={disabled}
          onRemove={() => remove(type)}
          onChange={(fields) =>
            change({
              roomTypes: types.map((other) => (other === type ? { ...type, ...fields } : other)),
            })
          }
        />
      ))}
      {repeated.length > 0 && (
        <p className="notice notice--danger" role="alert">
          ⚠️ Tipologie con lo stesso nome: {repeated.join(', ')}. Dai a ognuna un nome diverso.
        </p>
      )}
    </section>
  );
}

interface RoomTypeCardProps {
  type: HotelTypeRow;
  /**
   * The named bands only, in the order of the form.
   */
  bands: HotelBandRow[];
  disabled: boolean;
  /** True if the type was just added. It then gets the focus. */
  isNew: boolean;
  /**
   * Gets the changed fields only. `bandLimits` is replaced as a whole, so the caller must include
   * the limits of the other bands.
   */
  onChange: (fields: Partial<HotelTypeRow>) => void;
  onRemove: () => void;
}

/**
 * Checks the text while it is typed, and leaves blank fields alone. The capacity must be at least
 * 1: "2" passes, while "0" and text without a readable number, which counts as 0, show the
 * message.
 */
function RoomTypeCard({ type, bands, disabled, isNew, onChange, onRemove }: RoomTypeCardProps) {
  const { name, capacity, price, bandLimits } = type;
  // A missing name only matters once a capacity or price was typed, so a new card doesn't start
  // with an error.
  const isUnnamed = !name.trim() && Boolean(capacity.trim() || price.trim());
  return (
    <div className="structures__card">
      <div className="structures__fields">
        <TextField
          label="Nome tipologia"
          // oxlint-disable-next-line jsx-a11y/no-autofocus -- the card was asked for just now
          autoFocus={isNew}
          placeholder="es. Camera matrimoniale"
          error={isUnnamed && 'Senza nome la tipologia non viene salvata.'}
          disabled={disabled}
          value={name}
          onChange={(typed) => onChange({ name: typed })}
        />
        <TextField
          label="Capienza"
          placeholder="es. 2"
          inputMode="numeric"
          error={capacity.trim() !== '' && (leadingInteger(capacity) ?? 0) < 1 && 'Scrivi un numero da 1.'}
          disabled={disabled}
          value={capacity}
          onChange={(typed) => onChange({ capacity: typed })}
        />
        <TextField
          label="Prezzo/notte €"
          placeholder="es. 80"
          inputMode="decimal"
          error={isUnreadablePrice(price) && INVALID_PRICE_MESSAGE}
          disabled={disabled}
          value={price}
          onChange={(typed) => onChange({ price: typed })}
        />
        <button
          type="button"
          className="button button--danger button--plain structures__remove"
          disabled={disabled}
          onClick={onRemove}
        >
          Rimuovi
        </button>
      </div>
      {bands.length > 0 && (
        <div className="structures__limits">
          {bands.map(({ rowId, label }) => {
            // A band without an entry has no limit yet. The empty string keeps the field
            // controlled from the first render.
            const limit = bandLimits[rowId] ?? '';
            return (
              <TextField
                key={rowId}
                label={label.trim()}
                placeholder="nessun limite"
                inputMode="numeric"
                error={isUnreadableLimit(limit) && `Scrivi un numero da 0 a ${MAX_GUESTS_PER_BAND}.`}
                disabled={disabled}
                value={limit}
                onChange={(typed) => onChange({ bandLimits: { ...bandLimits, [rowId]: typed } })}
              />
            );
          })}
        </div>
      )}
    </div>
  );
}

/**
 * Blank means no limit and is fine, as is "0", which bars the band from the room. Text that can't
 * be read counts as `Infinity`, so one comparison catches both that and numbers above the maximum.
 */
const isUnreadableLimit = (text: string) =>
  text.trim() !== '' && (parseWholeNumber(text) ?? Infinity) > MAX_GUESTS_PER_BAND;

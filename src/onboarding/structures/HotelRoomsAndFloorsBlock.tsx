/*
 * Shows the last two parts of the hotel form: the rooms, each linked to a room type, and the
 * floors they are on. Rooms need a named type first, so the table stays hidden until there is one.
 * The numbers read from the rooms are the boxes offered on each floor. Neither part keeps state:
 * both read the form and pass new lists to `change`.
 */
import { leadingInteger } from '../../core/text/wholeNumbers';
import { newRowId } from '../steps/wizardValues';
import { namedTypes, parseHotelRoomRows, roomsWithoutType, type HotelFloorRow } from './hotelRows';
import { NumberedRows, NumberProblems } from './NumberedRows';
import type { NumberedRowsTexts } from './NumberedRowsColumn';
import { NumberGroups, type NumberGroupsTexts } from './NumberGroups';
import type { StructuresFields } from './structuresFields';

/**
 * Used by the room table, and by the list of number problems that stands in for it while there are
 * no types.
 */
const ROOMS: NumberedRowsTexts = {
  bulkHint: 'Crea in massa: da n. → a n., tutte della stessa tipologia.',
  examples: ['101', '110', '101'],
  tableHint: 'Tabella camere: modifica numero e tipologia, o rimuovi. Ordinata per numero (decrescente).',
  add: '+ Aggiungi camera',
  none: 'Nessuna camera: crea in massa sopra oppure «Aggiungi camera».',
  numberTitle: 'N. camera',
  showAll: 'Mostra tutte',
  counted: ['camera', 'camere'],
  repeated: 'Numeri camera ripetuti',
  mustDiffer: 'Ogni camera deve avere un numero unico.',
  of: 'della camera',
  unnumbered: 'nuova',
  unsavedNote: "Una camera già registrata così resta com'è: la trovi nel pannello «Camere».",
};

const FLOORS: NumberGroupsTexts = {
  hint: 'Crea i piani e spunta le camere che stanno su ciascun piano.',
  add: '+ Aggiungi piano',
  none: 'Nessun piano: usa «Aggiungi piano» (opzionale).',
  remove: 'Rimuovi piano',
  needsNumbers: 'Aggiungi prima delle camere per poterle assegnare.',
  held: 'Camere di questo piano:',
  heldElsewhere: "Già assegnata a un'altro piano",
};

/**
 * A floor left entirely blank is ignored. The message appears if rooms are ticked or text is typed
 * without a readable number. The comparison with undefined matters: floor 0 is a valid number, and
 * a check for a falsy value would reject it.
 */
const floorProblem = ({ floor, roomNumbers }: HotelFloorRow) =>
  leadingInteger(floor) === undefined &&
  (floor.trim() !== '' || roomNumbers.length > 0) &&
  'Senza numero il piano non viene salvato.';

export const HotelRoomsAndFloorsBlock = (fields: StructuresFields) => (
  <>
    <Rooms {...fields} />
    <Floors {...fields} />
  </>
);

/**
 * Without a named type the table is hidden, but rooms may still be in the form, for example after
 * the last type was removed. Their number problems and the notice about missing types are
 * therefore shown in that case too.
 */
function Rooms({ form, change, disabled }: StructuresFields) {
  const { hotelRooms: rooms, roomTypes } = form;
  // Only these types can be chosen, as the name is what the owner sees in the list.
  const types = namedTypes(roomTypes);
  const typeless = roomsWithoutType(rooms, roomTypes);
  return (
    <section className="form-section">
      <h3>🏨 Hotel — 3. Camere</h3>
      {types.length === 0 ? (
        <>
          <p className="help">
            Prima crea almeno una tipologia qui sopra: ogni camera appartiene a una tipologia, ed è da lì che
            prende capienza e prezzo.
          </p>
          <NumberProblems texts={ROOMS} rows={rooms} />
        </>
      ) : (
        <NumberedRows
          texts={ROOMS}
          columns={[
            {
              key: 'typeRowId',
              title: 'Tipologia',
              options: types.map(({ id, name }) => ({ value: id, label: name.trim() })),
              // Checks against the types on offer, so it catches the blank choice as well as a
              // link to a type that has lost its name.
              isWrong: (typeRowId) => !types.some(({ id }) => id === typeRowId),
            },
          ]}
          rows={rooms}
          newRow={(number, { typeRowId = '' }) => ({ id: newRowId(), number, typeRowId })}
          disabled={disabled}
          onChange={(hotelRooms) => change({ hotelRooms })}
        />
      )}
      {typeless.length > 0 && (
        <p className="notice notice--danger" role="alert">
          ⚠️ Scegli la tipologia per le camere {typeless.join(', ')}: ogni camera deve appartenere a una
          tipologia.
        </p>
      )}
    </section>
  );
}

/**
 * The room numbers are turned into strings because the floors store them that way. Boxes look up
 * their floor in a `Map`, where 101 and "101" are different keys, so numbers would never show as
 * ticked.
 */
function Floors({ form, change, disabled }: StructuresFields) {
  return (
    <section className="form-section">
      <h3>🏨 Hotel — 4. Piani</h3>
      <NumberGroups
        texts={FLOORS}
        fields={[{ key: 'floor', label: 'Piano n.', placeholder: 'es. 1', error: floorProblem }]}
        groups={form.floors}
        newGroup={() => ({ id: newRowId(), floor: '', roomNumbers: [] })}
        numbersField="roomNumbers"
        numbers={parseHotelRoomRows(form.hotelRooms).numbers.map(String)}
        disabled={disabled}
        onChange={(floors) => change({ floors })}
      />
    </section>
  );
}

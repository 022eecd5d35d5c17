/*
 * Lists the room types with edit and remove buttons, and opens an editor below the list. One query
 * feeds both the list and the editor: state holds just the id being edited, and the row itself is
 * looked up in the query's data on each render. Removal goes through a confirmation before it
 * runs, then refreshes the queries under `roomKeys`. `TypeFacts` draws the facts of one row.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useAction } from '../../ui/writing/useAction';
import { roomKeys, roomTypesQuery } from '../hotelApi';
import type { RoomType } from '../hotelModel';
import { isRoomTypeGone, removeRoomType } from '../hotelWrites';
import { nightlyRate } from '../rooms/roomsModel';
import { RowActions } from '../RowActions';
import { BILLING_UNIT_LABELS } from './billingLabels';
import { RoomTypeEditor } from './RoomTypeEditor';

export function RoomTypesTab() {
  const read = useQuery(roomTypesQuery);
  const confirm = useConfirm();
  // Undefined means that no editor is open, 'new' opens an empty one, and a number is the id of
  // the type being edited.
  const [editing, setEditing] = useState<number | 'new'>();
  // Looked up again on each render, so the editor gets the refreshed row after a reload. If the id
  // is no longer in the list, this is undefined and the editor isn't rendered. 'new' matches no
  // numeric id, which is why the condition at the bottom tests for it separately.
  const edited = read.data?.find(({ id }) => id === editing);
  // One action serves the whole list, so while a removal runs, `busy` reaches the buttons of each
  // row, not just those of the row being removed.
  const removal = useAction(removeRoomType, {
    isDone: isRoomTypeGone,
    refresh: roomKeys,
    done: 'Tipologia eliminata.',
    failed: 'Errore eliminazione.',
  });

  return (
    <section className="stack">
      <div className="tools">
        <h2 className="hotel-rooms__title">Tipologie camere</h2>
        <button type="button" className="button button--main tools__end" onClick={() => setEditing('new')}>
          + Nuova tipologia
        </button>
      </div>
      <AsyncView
        query={read}
        what="le tipologie"
        loading="Caricamento..."
        empty="Nessuna tipologia. Creane una per iniziare ad aggiungere camere."
      >
        {(types) => (
          <ul className="records">
            {types.map((type) => (
              <li key={type.id} className="record">
                <TypeFacts type={type} />
                <RowActions
                  removing={removal.busy}
                  onEdit={() => setEditing(type.id)}
                  onRemove={() =>
                    confirm({ title: `Eliminare "${type.name}"?`, confirm: 'Elimina' }, () =>
                      removal.run(type.id),
                    )
                  }
                />
              </li>
            ))}
          </ul>
        )}
      </AsyncView>
      {(edited || editing === 'new') && (
        <RoomTypeEditor type={edited} onClose={() => setEditing(undefined)} />
      )}
    </section>
  );
}

/**
 * The badge needs `published` to be exactly false: a type where the field is missing counts as
 * shown.
 */
function TypeFacts({ type }: { type: RoomType }) {
  return (
    <>
      {type.imageUrl && (
        <img className="hotel-fields__thumb" src={platformFile(type.imageUrl)} alt="" loading="lazy" />
      )}
      <div className="record__main">
        <span className="record__title">
          {type.name}{' '}
          {type.published === false && <span className="state state--warning">NON IN VETRINA</span>}
        </span>
        <span className="record__detail">
          {type.capacity} ospiti · {type.billingUnits.map((unit) => BILLING_UNIT_LABELS[unit]).join(', ')}
        </span>
      </div>
      <span className="record__figure">{nightlyRate(type)}</span>
    </>
  );
}

/*
 * Shows the hotel's room types in two panels, one to add a type and one that lists the existing
 * ones. Each list entry is either a card with its actions or, when its id is the edited one, the
 * inline editor in its place. Both uses of the editor and the removal report errors to the page
 * through `onError`, so this component also has to clear that banner when the user moves on. The
 * list itself comes from the parent's query, which a removal refreshes by its key.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { pluralize, joinWithDots } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { useAction } from '../../ui/writing/useAction';
import { amenityLabel, useRoomAmenities } from '../hotelAmenities';
import { hotelRoomsQuery } from '../hotelApi';
import type { RoomType } from '../hotelModel';
import { isRoomTypeGone, removeRoomType } from '../hotelWrites';
import { roomPriceInput } from '../roomPricing';
import { RowActions } from '../RowActions';
import { RoomTypeInlineEditor } from './RoomTypeInlineEditor';

interface RoomTypePanelsProps {
  /**
   * Owned by the caller. The panels only read it, and don't start a query for the rooms
   * themselves.
   */
  read: UseQueryResult<RoomType[]>;
  /** Shows an error in the page's banner. An empty string clears it. */
  onError: (message: string) => void;
}

export function RoomTypePanels({ read, onError }: RoomTypePanelsProps) {
  const confirm = useConfirm();
  // Held here and not in the panel, because starting an edit has to close the creation form.
  const [isCreating, setIsCreating] = useState(false);
  // The id of the type whose editor is open, or undefined for none. A single id means that at most
  // one entry is edited at a time.
  const [editedId, setEditedId] = useState<number>();
  const removal = useAction(removeRoomType, {
    isDone: isRoomTypeGone,
    refresh: [hotelRoomsQuery.queryKey],
    failed: 'Errore eliminazione tipologia',
    onFailed: onError,
    // Removes the message of an earlier failure once the removal is stored.
    onStored: () => onError(''),
  });
  // Undefined until there is data, which the badge shows as a dash. It differs from 0, for which
  // the subtitle invites the user to add a first type.
  const count = read.data?.length;

  // Closing also clears the banner, as its message may belong to the form that goes away. Opening
  // leaves the banner alone.
  function showCreation(open: boolean): void {
    setIsCreating(open);
    if (!open) onError('');
  }
  // Without an id it closes the editor. The comparison is with undefined, so an id of 0 would
  // still count as an edit. Closing leaves the creation form as it is.
  function edit(id?: number): void {
    setEditedId(id);
    onError('');
    if (id !== undefined) setIsCreating(false);
  }
  // Nothing is removed until the user confirms. The promise of the removal is returned to the
  // dialog rather than dropped.
  const askToRemove = ({ id, name }: RoomType) =>
    confirm({ title: `Eliminare la tipologia "${name}"?`, confirm: 'Elimina' }, () => {
      onError('');
      return removal.run(id);
    });

  // The creation editor is mounted only while its panel is open, so closing the panel discards
  // that component's state.
  return (
    <>
      <AdminCollapsiblePanel
        title="Nuova tipologia camera"
        subtitle="Aggiungi una tipologia con nome, capacità, tariffe e amenità."
        count={0}
        countAriaLabel="Crea nuova tipologia"
        open={isCreating}
        onOpenChange={showCreation}
      >
        {isCreating && <RoomTypeInlineEditor onError={onError} onClose={() => showCreation(false)} />}
      </AdminCollapsiblePanel>
      <AdminCollapsiblePanel
        title="Tipologie camere"
        subtitle={
          count !== undefined &&
          pluralize(
            count,
            'tipologia configurata',
            'tipologie configurate',
            'Nessuna tipologia ancora. Aggiungi la prima tipologia sopra.',
          )
        }
        count={count ?? '—'}
        countAriaLabel={`${count ?? '—'} tipologie`}
        defaultOpen
      >
        <AsyncView
          query={read}
          what="le tipologie"
          failed="Errore caricamento"
          empty="Nessuna tipologia ancora. Crea la prima sopra."
        >
          {(types) => (
            <ul className="records hotel-settings__types">
              {types.map((type) => (
                <li key={type.id} className="record">
                  {type.id === editedId ? (
                    <RoomTypeInlineEditor type={type} onError={onError} onClose={() => edit()} />
                  ) : (
                    <>
                      <TypeCard type={type} />
                      <RowActions
                        removing={removal.busy}
                        onEdit={() => edit(type.id)}
                        onRemove={() => askToRemove(type)}
                      />
                    </>
                  )}
                </li>
              ))}
            </ul>
          )}
        </AsyncView>
      </AdminCollapsiblePanel>
    </>
  );
}

/**
 * Shows one room type for reading: its picture if there is one, its capacity and prices, its
 * amenities and its description.
 */
function TypeCard({ type }: { type: RoomType }) {
  // The room type stores amenities as codes, and these options are what `amenityLabel` looks their
  // names up in.
  const { options } = useRoomAmenities();
  // Gives false for a price that isn't set. The test is on the type and not on truthiness, so a
  // price of 0 cents is still shown.
  const rate = (cents: number | null | undefined, unit: string) =>
    typeof cents === 'number' && `€${roomPriceInput(cents)}/${unit}`;
  const facts = [
    pluralize(type.capacity, 'persona', 'persone'),
    rate(type.nightlyPriceCents, 'notte'),
    rate(type.dailyPriceCents, 'giorno'),
    rate(type.hourlyPriceCents, 'ora'),
  ];
  return (
    <>
      {type.imageUrl && (
        <img
          className="hotel-fields__thumb"
          src={platformFile(type.imageUrl)}
          alt={type.name}
          loading="lazy"
        />
      )}
      <div className="record__main">
        <strong className="record__title">{type.name}</strong>
        <span className="num">{joinWithDots(...facts)}</span>
        <span className="hotel-settings__tags">
          {type.amenities.map((code) => (
            <span key={code}>{amenityLabel(code, options)}</span>
          ))}
        </span>
        {type.description && <span className="record__detail">{type.description}</span>}
      </div>
    </>
  );
}

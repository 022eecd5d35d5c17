/*
 * Renders the dropdown for a room type's single view, and below it a warning when that view
 * contradicts the amenities. It holds no value of its own: the choice comes in as `value` and goes
 * out through `onChange`. The warning is worked out on each render, so it disappears as soon as
 * either side changes to agree. It doesn't edit the amenities.
 */
import { DropdownField } from '../../ui/fields/Field';
import { useRoomViews } from '../hotelVocabularies';
import { isSeaViewConflict } from '../hotelWording';
import { VocabularyOptions } from '../VocabularyOptions';

interface RoomViewFieldProps {
  /**
   * An empty string means no view, matching the "Nessuna" option.
   */
  value: string;
  onChange: (view: string) => void;
  /** The room type's amenities, which may contradict the view. */
  amenities: string[];
}

export function RoomViewField({ value, onChange, amenities }: RoomViewFieldProps) {
  const { options } = useRoomViews();
  return (
    <>
      <DropdownField
        label="Vista dalla camera"
        hint="Una sola vista per tipologia. Compare in evidenza nella scheda della camera, sopra le dotazioni."
        value={value}
        onChange={onChange}
      >
        <option value="">Nessuna</option>
        <VocabularyOptions options={options} chosen={value} />
      </DropdownField>
      {isSeaViewConflict(value, amenities) && (
        <div className="notice notice--warning" role="alert">
          <p>
            Fra le dotazioni della camera c'è ancora <strong>Vista mare</strong>, ma qui hai scelto un'altra
            vista. Sul sito vale questa: la dotazione «Vista mare» non verrà mostrata. Toglila dalle
            dotazioni, oppure scegli «Vista mare» qui sopra.
          </p>
        </div>
      )}
    </>
  );
}

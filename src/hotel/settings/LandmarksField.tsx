/*
 * Edits the list of places near the hotel, each with a kind, a name and a distance in metres. The
 * parent owns the list: a row reports its changed copy, the field puts it in the right place and
 * sends the whole new list up. Rows may be incomplete while being edited, and each one shows
 * either a preview of its line on the site or what is still needed.
 */
import { DropdownField, TextField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import type { Landmark } from '../../venue/restaurant';
import { AddRowButton } from '../AddRowButton';
import type { VocabularyOption } from '../createCachedVocabulary';
import { FieldGroup } from '../FieldGroup';
import { useLandmarkKinds } from '../hotelVocabularies';
import { landmarkLine, MAX_LANDMARK_LABEL_LENGTH, MAX_LANDMARK_METERS, MAX_LANDMARKS } from '../hotelWording';
import { leadingInteger } from '../../core/text/wholeNumbers';
import { VocabularyOptions } from '../VocabularyOptions';
import { withLandmarkKind } from './hotelSettingsModel';

interface LandmarksFieldProps {
  value: Landmark[];
  /**
   * Always gets a new array: `with`, `toSpliced` and the spread leave `value` untouched, so the
   * parent can hold it in state.
   */
  onChange: (rows: Landmark[]) => void;
  disabled: boolean;
}

const HINT = (
  <>
    Quanto dista la struttura da mare, stazione, centro… Massimo {MAX_LANDMARKS} voci, nell'ordine in cui le
    inserisci. La distanza si scrive <strong>in metri</strong>: il sito la converte da sola in chilometri
    quando serve.
  </>
);

export function LandmarksField({ value, onChange, disabled }: LandmarksFieldProps) {
  const { options, loading } = useLandmarkKinds();
  // Rows are addressed by index. Removing the second of three calls `toSpliced(1, 1)`, and the
  // former third row becomes number 2. A new row starts blank, with 0 metres, and goes at the end,
  // which matters because the order is the one the hint promises. At `MAX_LANDMARKS` rows, `full`
  // changes from false to the text explaining the limit.
  return (
    <FieldGroup label="Punti di riferimento" hint={HINT} disabled={disabled}>
      {value.length === 0 && (
        <p className="small soft">
          {loading
            ? 'Carico i punti di riferimento…'
            : 'Nessuna distanza dichiarata: la riga «Distanze» non comparirà sul sito.'}
        </p>
      )}
      {value.map((row, index) => (
        <LandmarkRow
          // oxlint-disable-next-line react/no-array-index-key -- a row has no identity but its place
          key={index}
          row={row}
          position={index + 1}
          kinds={options}
          onChange={(changed) => onChange(value.with(index, changed))}
          onRemove={() => onChange(value.toSpliced(index, 1))}
        />
      ))}
      <AddRowButton
        label="+ Aggiungi punto di riferimento"
        full={value.length >= MAX_LANDMARKS && `Massimo ${MAX_LANDMARKS} voci raggiunto`}
        onAdd={() => onChange([...value, { kind: '', label: '', meters: 0 }])}
      />
    </FieldGroup>
  );
}

interface LandmarkRowProps {
  row: Landmark;
  /**
   * Counts from 1. It names the row in the remove button's label as long as the row has no name,
   * so that screen readers can tell the buttons apart.
   */
  position: number;
  kinds: VocabularyOption[];
  onChange: (row: Landmark) => void;
  onRemove: () => void;
}

function LandmarkRow({ row, position, kinds, onChange, onRemove }: LandmarkRowProps) {
  // Empty for an incomplete row, which then shows the warning instead of the preview.
  const line = landmarkLine(row);
  // 0 metres stands for a distance not entered yet: it is shown as an empty field, and clearing
  // the field stores 0 again, so `meters` is always a number. Typing "1500" stores 1500. Name and
  // distance replace just their own value, but a new kind goes through `withLandmarkKind`, which
  // gets the whole row and the list of kinds.
  return (
    <div className="hotel-fields__inset">
      <div className="hotel-fields__row">
        <DropdownField
          label="Tipo"
          value={row.kind}
          onChange={(kind) => onChange(withLandmarkKind(row, kind, kinds))}
        >
          <option value="">Scegli il tipo…</option>
          <VocabularyOptions options={kinds} chosen={row.kind} />
        </DropdownField>
        <TextField
          label="Come si chiama"
          maxLength={MAX_LANDMARK_LABEL_LENGTH}
          placeholder="es. Stazione di Marina Centro"
          value={row.label}
          onChange={(label) => onChange({ ...row, label })}
        />
        <NumberTextField
          label="Distanza (metri)"
          min={1}
          max={MAX_LANDMARK_METERS}
          placeholder="es. 1500"
          value={row.meters || ''}
          onChange={(text) => onChange({ ...row, meters: leadingInteger(text) ?? 0 })}
        />
        <button
          type="button"
          className="button button--plain button--danger"
          aria-label={`Rimuovi il punto di riferimento ${row.label.trim() || `numero ${position}`}`}
          onClick={onRemove}
        >
          Rimuovi
        </button>
      </div>
      {line ? (
        <p className="field__hint">
          Sul sito: <strong>{line}</strong>
        </p>
      ) : (
        <p className="field__hint">
          Riga incompleta: scegli il tipo, scrivi come si chiama e indica i metri, altrimenti non verrà
          salvata.
        </p>
      )}
    </div>
  );
}

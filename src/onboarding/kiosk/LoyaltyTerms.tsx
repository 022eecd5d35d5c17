/*
 * Edits three numbers of the loyalty programme in a form that has no save button. Typing changes
 * only the form's own copy. When a field loses the focus, the blur bubbles up to the outer div,
 * which queues a save behind the one in progress. That save looks at the form when its turn comes,
 * not when the field was left.
 */
import { useRef } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { loyaltyProgramQuery, updateLoyaltyProgram } from '../../marketing/loyalty/loyaltyApi';
import { NumberField } from '../../ui/fields/NumberField';
import { useRecordForm } from '../../ui/forms/useRecordForm';

/** The value of points, and how long they last. Each field is saved when it loses the focus. */
export function LoyaltyTerms() {
  const { form, change, save, dirty } = useRecordForm({
    query: loyaltyProgramQuery,
    // Values the programme lacks get a default: 1 point per euro, and 0 days for both periods.
    toForm: ({ pointsPerEuro, expiryDays, notifyBeforeExpiryDays }) => ({
      pointsPerEuro: pointsPerEuro ?? 1,
      expiryDays: expiryDays ?? 0,
      notifyBeforeExpiryDays: notifyBeforeExpiryDays ?? 0,
    }),
    // The edited terms are spread last, so they win over the loaded programme, whose other fields
    // are sent along unchanged.
    save: (terms, program) => updateLoyaltyProgram({ ...program, ...terms }),
    failed: 'Impostazioni fidelity non salvate. Riprova.',
  });

  // A queued callback can run after later renders, so it reads `save` and `dirty` through this ref
  // instead of closing over old ones.
  const latest = useLatestRef({ save, dirty });
  /** The save in progress. A field that is left in the meantime is saved after it. */
  const turn = useRef<Promise<unknown>>(Promise.resolve());
  // If two fields are left quickly and the first save already covers both, the second turn finds
  // nothing dirty and sends nothing.
  function saveInTurn(): void {
    turn.current = turn.current.then(() => latest.current.dirty && latest.current.save());
  }

  if (!form) return null;
  const days = (name: 'expiryDays' | 'notifyBeforeExpiryDays') => ({
    min: 0,
    value: form[name],
    onChange: (typed = 0) => change({ [name]: typed }),
  });
  return (
    <div className="stack" onBlur={saveInTurn}>
      <div className="form-grid">
        <NumberField
          label="Punti per euro speso"
          decimals={2}
          min={0}
          value={form.pointsPerEuro}
          onChange={(typed) => change({ pointsPerEuro: typed || 1 })}
        />
        <NumberField label="Scadenza punti (giorni, 0 = mai)" {...days('expiryDays')} />
        <NumberField label="Avvisa il cliente (giorni prima)" {...days('notifyBeforeExpiryDays')} />
      </div>
      <p className="help">
        Prima della scadenza il cliente riceve un'email e vede l'avviso nella sua area fedeltà (può
        ignorarlo); un nuovo ordine azzera il conto alla rovescia.
      </p>
    </div>
  );
}

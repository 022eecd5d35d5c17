import { useEffect, useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import { useDebounced } from '../../ui/reading/useDebounced';
import { validateConsultantCode } from './entryApi';

const MIN_LENGTH = 3;

/** The code of the consultant who looks after the venue. An invalid code doesn't block the registration. */
export function ConsultantCodeField({
  value,
  onChange,
}: {
  value: string;
  onChange: (code: string) => void;
}) {
  const settled = useDebounced(value, 500);
  const [answers, setAnswers] = useState<ReadonlyMap<string, unknown>>(new Map());

  useEffect(() => {
    if (settled.length < MIN_LENGTH) return;
    void validateConsultantCode(settled)
      .catch(() => false)
      .then((valid) => setAnswers((known) => new Map(known).set(settled, valid)));
  }, [settled]);

  return (
    <div>
      {/* Keeps the letters as typed, and CSS shows capitals: a new value would move the cursor to the end. */}
      <TextField
        className="input entry__code"
        label="Codice promo / consulente (facoltativo)"
        placeholder="es. CONS123"
        hint="Se ti segue un consulente inserisci il suo codice per essere collegato a lui, oppure lascia vuoto."
        autoComplete="off"
        onChange={(code) => onChange(code.toUpperCase())}
      />
      <p className="entry__check" role="status">
        {value.length >= MIN_LENGTH && !answers.has(value) && '⏳ Verifica in corso...'}
        {answers.get(value) === true && <span className="entry__yes">✓ Codice valido</span>}
        {answers.get(value) === false && <span className="entry__no">✗ Codice non valido</span>}
      </p>
    </div>
  );
}

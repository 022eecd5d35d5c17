/*
 * Edits both ends of a tax period, each with a select for the day and one for the month. The dates
 * remain MM-DD text: DayOfYear parses its value, and every choice is written back as text and
 * handed up in a new period. No choice is stored here, so the parent must pass the changed period
 * back, even when it is half chosen.
 */
import { useId, type PropsWithChildren } from 'react';
import {
  giorniNelMese,
  leggiGiornoMese,
  NOMI_MESI,
  scriviGiornoMese,
  withMonth,
} from './tassaSoggiornoPeriodi';
import type { TassaPeriodo } from './taxModel';

interface PeriodRowProps {
  label: string;
  period: TassaPeriodo;
  error: string | undefined;
  onChange: (period: TassaPeriodo) => void;
}

/** Edits the start and the end of a tax period. With an error, missing days and months are marked. */
export function PeriodRow({ label, period, error, onChange, children }: PropsWithChildren<PeriodRowProps>) {
  // Links the marked selects to the error paragraph. The id is passed on only with an error,
  // because the paragraph doesn't exist otherwise.
  const errorId = useId();
  // Builds the props for one end. The key, "dal" or "al", is also the word in the label, and the
  // copy of the period keeps the other end.
  const end = (name: keyof TassaPeriodo) => ({
    label: `${label} — ${name}`,
    value: period[name],
    errorId: error && errorId,
    onChange: (day: string) => onChange({ ...period, [name]: day }),
  });
  return (
    <>
      <div className="cluster reception__row">
        Dal <DayOfYear {...end('dal')} /> al <DayOfYear {...end('al')} />
        {children}
      </div>
      {error && (
        <p id={errorId} className="field__error">
          {error}
        </p>
      )}
    </>
  );
}

interface DayOfYearProps {
  label: string;
  value: string;
  errorId: string | undefined;
  onChange: (value: string) => void;
}

function DayOfYear({ label, value, errorId, onChange }: DayOfYearProps) {
  const { mese, giorno } = leggiGiornoMese(value);
  // Without a month this is 31, so the day can be chosen first.
  const days = giorniNelMese(mese);
  // Marks only the part that is wrong: for "06-", the day is marked and the month isn't.
  const markedIf = (isMissing: boolean) =>
    errorId && isMissing ? { 'aria-invalid': true, 'aria-describedby': errorId } : {};
  // A new month goes through withMonth, which may clear the day: "01-31" changed to February
  // becomes "02-".
  return (
    <>
      <select
        className="input"
        aria-label={`${label} — giorno`}
        {...markedIf(giorno === 0 || giorno > days)}
        value={giorno}
        onChange={({ target }) => onChange(scriviGiornoMese(mese, Number(target.value)))}
      >
        <option value={0}>giorno</option>
        {Array.from({ length: days }, (_, index) => (
          <option key={index}>{index + 1}</option>
        ))}
      </select>
      <select
        className="input"
        aria-label={`${label} — mese`}
        {...markedIf(mese === 0)}
        value={mese}
        onChange={({ target }) => onChange(withMonth(value, Number(target.value)))}
      >
        {['mese', ...NOMI_MESI].map((name, index) => (
          <option key={name} value={index}>
            {name}
          </option>
        ))}
      </select>
    </>
  );
}

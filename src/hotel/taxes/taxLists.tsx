/*
 * Renders the two editable lists of the tourist tax settings, exemptions and periods, as
 * controlled fields. No state is held here: an edit, addition or removal builds a new array from
 * `rows` and hands it to `onChange`, and the screen changes once the parent passes that array
 * back. Once a list reaches its maximum, the add button gets the message about the limit.
 */
import { clientRequestId } from '../../core/text/values';
import { AddRowButton } from '../AddRowButton';
import { FieldGroup } from '../FieldGroup';
import { PeriodRow } from './PeriodRow';
import { primoPeriodoIncompleto } from './tassaSoggiornoPeriodi';
import {
  MAX_EXEMPTION_LENGTH,
  MAX_EXEMPTIONS,
  MAX_TAX_PERIODS,
  type TassaEsenzione,
  type TassaPeriodo,
} from './taxModel';
import '../../styles/hotel/reception.css';

interface ListProps<Row> {
  rows: Row[];
  /**
   * Receives the complete new list, not just the row that changed. The old array is left as it
   * was.
   */
  onChange: (rows: Row[]) => void;
}

/**
 * `toSpliced` copies the list without one row: index 1 of [a, b, c] gives [a, c]. The comma in
 * `<Row,>` lets the parser read a type parameter in a .tsx file, where `<Row>` would start an
 * element.
 */
const Remove = <Row,>({ rows, onChange, index }: ListProps<Row> & { index: number }) => (
  <button
    type="button"
    className="button button--plain button--danger"
    onClick={() => onChange(rows.toSpliced(index, 1))}
  >
    Togli
  </button>
);

/**
 * A saved exemption is keyed by `id` and a new one by the `rowId` it gets when added, so an input
 * keeps its identity when a row above it is removed. An edit spreads the old row first, which
 * keeps both. Rows with an empty text count towards the limit too.
 */
export const ExemptionsField = ({ rows, onChange }: ListProps<TassaEsenzione>) => (
  <FieldGroup
    label="Chi è esente"
    hint={
      <>
        Ricopia le voci dal regolamento del tuo Comune, con le sue parole. Al momento di chiudere il conto la
        reception dirà quante persone di quel soggiorno rientrano in ciascuna:{' '}
        <strong>l'età degli ospiti non la deduciamo da nulla</strong>, e senza una dichiarazione nessuno
        risulta esente.
      </>
    }
  >
    {rows.map((row, index) => (
      <div key={row.id ?? row.rowId} className="cluster reception__row">
        <input
          className="input"
          aria-label={`Esenzione ${index + 1}`}
          placeholder="es. Minori di 12 anni"
          maxLength={MAX_EXEMPTION_LENGTH}
          value={row.etichetta}
          onChange={({ target }) => onChange(rows.with(index, { ...row, etichetta: target.value }))}
        />
        <Remove rows={rows} onChange={onChange} index={index} />
      </div>
    ))}
    <AddRowButton
      label="Aggiungi esenzione"
      full={rows.length >= MAX_EXEMPTIONS && `Massimo ${MAX_EXEMPTIONS} esenzioni.`}
      onAdd={() => onChange([...rows, { rowId: clientRequestId(), etichetta: '' }])}
    />
  </FieldGroup>
);

/** `error` is shown at the first incomplete period. */
export const PeriodsField = ({ rows, error, onChange }: ListProps<TassaPeriodo> & { error?: string }) => (
  <FieldGroup
    label="Periodi di applicazione"
    hint={
      <>
        Alcuni Comuni la sospendono in bassa stagione. Per ogni periodo scegli giorno e mese di inizio e di
        fine: gli estremi sono compresi, i periodi si ripetono ogni anno e uno può scavalcare il capodanno
        (es. dal 1 dicembre al 31 marzo). <strong>Nessun periodo = tutto l'anno.</strong> Per non applicarla
        affatto togli la spunta qui sotto.
      </>
    }
  >
    {rows.map((row, index) => (
      <PeriodRow
        key={index}
        label={`Periodo ${index + 1}`}
        period={row}
        error={primoPeriodoIncompleto(rows) === index + 1 ? error : undefined}
        onChange={(period) => onChange(rows.with(index, period))}
      >
        <Remove rows={rows} onChange={onChange} index={index} />
      </PeriodRow>
    ))}
    <AddRowButton
      label="Aggiungi periodo"
      full={rows.length >= MAX_TAX_PERIODS && `Massimo ${MAX_TAX_PERIODS} periodi.`}
      onAdd={() => onChange([...rows, { dal: '', al: '' }])}
    />
  </FieldGroup>
);

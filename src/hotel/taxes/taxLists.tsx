import { AddRowButton } from '../AddRowButton';
import { FieldGroup } from '../FieldGroup';
import {
  giorniNelMese,
  leggiGiornoMese,
  NOMI_MESI,
  scriviGiornoMese,
  withMonth,
} from './tassaSoggiornoPeriodi';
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
  onChange: (rows: Row[]) => void;
}

const Remove = <Row,>({ rows, onChange, index }: ListProps<Row> & { index: number }) => (
  <button
    type="button"
    className="button button--plain button--danger"
    onClick={() => onChange(rows.toSpliced(index, 1))}
  >
    Togli
  </button>
);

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
      <div key={index} className="cluster reception__row">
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
      onAdd={() => onChange([...rows, { etichetta: '' }])}
    />
  </FieldGroup>
);

export const PeriodsField = ({ rows, onChange }: ListProps<TassaPeriodo>) => (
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
      <div key={index} className="cluster reception__row">
        Dal{' '}
        <DayOfYear
          label={`Periodo ${index + 1} — dal`}
          value={row.dal}
          onChange={(dal) => onChange(rows.with(index, { ...row, dal }))}
        />
        al{' '}
        <DayOfYear
          label={`Periodo ${index + 1} — al`}
          value={row.al}
          onChange={(al) => onChange(rows.with(index, { ...row, al }))}
        />
        <Remove rows={rows} onChange={onChange} index={index} />
      </div>
    ))}
    <AddRowButton
      label="Aggiungi periodo"
      full={rows.length >= MAX_TAX_PERIODS && `Massimo ${MAX_TAX_PERIODS} periodi.`}
      onAdd={() => onChange([...rows, { dal: '', al: '' }])}
    />
  </FieldGroup>
);

function DayOfYear({
  label,
  value,
  onChange,
}: {
  label: string;
  value: string;
  onChange: (value: string) => void;
}) {
  const { mese, giorno } = leggiGiornoMese(value);
  return (
    <>
      <select
        className="input"
        aria-label={`${label} — giorno`}
        value={giorno}
        onChange={({ target }) => onChange(scriviGiornoMese(mese, Number(target.value)))}
      >
        <option value={0}>giorno</option>
        {Array.from({ length: giorniNelMese(mese) }, (_, index) => (
          <option key={index}>{index + 1}</option>
        ))}
      </select>
      <select
        className="input"
        aria-label={`${label} — mese`}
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

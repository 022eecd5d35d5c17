/*
 * Lets the customer choose an area, a town and a period. Each choice goes to the parent at once as
 * a complete set of filters, so the list and the count update while the panel is open. The only
 * local state is the text typed for a town that is not chosen yet.
 */
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { PeriodDayField } from '../../ui/fields/PeriodDayField';
import { AreaSelects } from '../AreaSelects';
import {
  conDataAl,
  conDataDal,
  dataInizioEffettiva,
  intervalloFineMese,
  intervalloWeekend,
} from './filtriEventi';
import { TownField } from '../TownField';
import type { FiltriProps } from './FiltriAttivi';

interface PannelloProps extends FiltriProps {
  onAzzera: () => void;
  /** How many events match the filters. Undefined until this is known. */
  totale: number | undefined;
  /**
   * Only closes the panel. The filters have been applied by then.
   */
  onChiudi: () => void;
}

export function PannelloFiltriEventi({ filtri, onChange, onAzzera, totale, onChiudi }: PannelloProps) {
  const { reg, prov, com, comNome, al } = filtri;
  const [typed, setTyped] = useState('');
  // An empty first day appears in the field as today, and is also the lower limit for the last
  // day.
  const firstDay = dataInizioEffettiva(filtri);

  // `com: null` has to come before `...area`. A new region or province thus drops the old town,
  // while choosing a town, such as `{ com: 12, comNome: 'Como' }`, overrides the null. In the
  // reverse order, no town could be chosen.
  function chooseArea(area: Partial<typeof filtri>): void {
    setTyped('');
    onChange({ ...filtri, com: null, ...area });
  }

  // Editing the name of a chosen town gives up that choice. While no town is chosen, typing stays
  // local and doesn't send unchanged filters at each key press.
  function typeTown(text: string): void {
    setTyped(text);
    if (com !== null) onChange({ ...filtri, com: null });
  }

  // The two quick periods replace only `dal` and `al`, so area and search text are kept. The order
  // checks compare days as text, and without a last day each first day is in order.
  return (
    <div className="card bk-stack">
      <AreaSelects
        region={reg}
        provinceId={prov}
        onChange={(code, id) => chooseArea({ reg: code, prov: id })}
      />
      <TownField
        label="Comune"
        placeholder="Scrivi un comune"
        text={com === null ? typed : comNome}
        chosenId={com}
        scope={{ regione: reg, provinciaId: prov }}
        onType={typeTown}
        onChoose={({ id, denominazione }) => chooseArea({ com: id, comNome: denominazione })}
      />
      <div className="bk-events__pair">
        <PeriodDayField
          label="Dal"
          isOptional
          value={firstDay}
          isInOrder={(day) => !al || day <= al}
          onChange={(day) => onChange(conDataDal(filtri, day))}
        />
        <PeriodDayField
          label="Al"
          isOptional
          min={firstDay}
          value={al}
          isInOrder={(day) => day >= firstDay}
          onChange={(day) => onChange(conDataAl(filtri, day))}
        />
      </div>
      <div className="bk-events__row">
        <button
          type="button"
          className="chip"
          onClick={() => onChange({ ...filtri, ...intervalloWeekend() })}
        >
          Questo fine settimana
        </button>
        <button
          type="button"
          className="chip"
          onClick={() => onChange({ ...filtri, ...intervalloFineMese() })}
        >
          Questo mese
        </button>
      </div>
      <div className="bk-events__pair">
        <button
          type="button"
          className="button"
          onClick={() => {
            // The typed text is not part of the filters, so the parent's reset can't clear it.
            setTyped('');
            onAzzera();
          }}
        >
          Azzera
        </button>
        <button type="button" className="button button--main" onClick={onChiudi}>
          Mostra {totale === undefined ? 'gli eventi' : pluralize(totale, 'evento', 'eventi')}
        </button>
      </div>
    </div>
  );
}

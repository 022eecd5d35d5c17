/*
 * Shows the active filters as chips that remove themselves when pressed. The component keeps no
 * filters of its own: each chip sends a changed copy through `onChange`, and the parent renders
 * the result. The area's label is looked up by `useAreaName`.
 */
import { useQuery } from '@tanstack/react-query';
import { parseIsoDate } from '../../core/text/dates';
import { geoProvincesQuery, geoRegionsQuery } from '../../ui/geography/geographyApi';
import { conDataDal, haDataDalScelta, haFiltroZona, type FiltriEventi } from './filtriEventi';

export interface FiltriProps {
  filtri: FiltriEventi;
  onChange: (filtri: FiltriEventi) => void;
}

/**
 * "2025-06-14" becomes "14 giu". A text that can't be parsed is shown as it is.
 */
const formatChipDate = (day: string) =>
  parseIsoDate(day)?.toLocaleDateString('it-IT', { day: 'numeric', month: 'short' }) ?? day;

/**
 * Region, province and town share one chip and are cleared together. `comNome` may stay behind,
 * since it is ignored while `com` is null. The first day is removed through `conDataDal`, which
 * also checks the last day against today.
 */
export function FiltriAttivi({ filtri, onChange }: FiltriProps) {
  const area = useAreaName(filtri);
  return (
    <div className="bk-events__row" role="group" aria-label="Filtri attivi">
      {haFiltroZona(filtri) && (
        <ChipFiltro testo={area} onTogli={() => onChange({ ...filtri, reg: '', prov: null, com: null })} />
      )}
      {haDataDalScelta(filtri) && (
        <ChipFiltro
          testo={`Dal ${formatChipDate(filtri.dal)}`}
          onTogli={() => onChange(conDataDal(filtri, ''))}
        />
      )}
      {filtri.al && (
        <ChipFiltro
          testo={`Fino al ${formatChipDate(filtri.al)}`}
          onTogli={() => onChange({ ...filtri, al: '' })}
        />
      )}
    </div>
  );
}

/**
 * The most precise area gives the name: town, then province, then region. Hooks must run on each
 * render, so `enabled` holds back the requests instead of an early return. Until a list has
 * loaded, or if it lacks the id, a general wording is used.
 */
function useAreaName({ reg, prov, com, comNome }: FiltriEventi): string {
  const { data: regions } = useQuery({ ...geoRegionsQuery, enabled: reg !== '' });
  const { data: provinces } = useQuery({ ...geoProvincesQuery(reg), enabled: prov !== null });
  if (com !== null) return comNome || 'Comune scelto';
  if (prov !== null) return provinces?.find(({ id }) => id === prov)?.denominazione ?? 'Provincia scelta';
  return regions?.find(({ codice }) => codice === reg)?.denominazione ?? 'Regione scelta';
}

const ChipFiltro = ({ testo, onTogli }: { testo: string; onTogli: () => void }) => (
  <button type="button" className="chip" aria-label={`Togli il filtro: ${testo}`} onClick={onTogli}>
    {testo} <span aria-hidden="true">✕</span>
  </button>
);

import { useQuery } from '@tanstack/react-query';
import { geoProvincesQuery, geoRegionsQuery, withSigla } from '../ui/geography/geographyApi';
import { SelectField } from './portalControls';

const RETRY_MS = 15_000;

/** Retries a list that couldn't be read, until the server is back. */
const untilRead = ({ state }: { state: { error: unknown } }) => state.error !== null && RETRY_MS;

interface AreaSelectsProps {
  region: string;
  provinceId: number | null;
  /** If the region changes, the province is null. */
  onChange: (region: string, provinceId: number | null) => void;
}

/** Selects a region, then one of its provinces. Each list appears once it is loaded, or while its filter is set. */
export function AreaSelects({ region, provinceId, onChange }: AreaSelectsProps) {
  const { data: regions = [] } = useQuery({ ...geoRegionsQuery, refetchInterval: untilRead });
  const { data: provinces = [] } = useQuery({ ...geoProvincesQuery(region), refetchInterval: untilRead });
  return (
    <>
      {(regions.length > 0 || region) && (
        <SelectField
          label="Regione"
          emptyLabel="Tutta Italia"
          options={regions.map(({ codice, denominazione }) => ({ value: codice, label: denominazione }))}
          value={region}
          onChange={(code) => onChange(code, null)}
        />
      )}
      {(provinces.length > 0 || provinceId) && (
        <SelectField
          label="Provincia"
          emptyLabel="Tutta la regione"
          options={provinces.map(({ id, denominazione, sigla }) => ({
            value: String(id),
            label: withSigla(denominazione, sigla),
          }))}
          value={String(provinceId ?? '')}
          onChange={(id) => onChange(region, id ? Number(id) : null)}
        />
      )}
    </>
  );
}

import { useQuery } from '@tanstack/react-query';
import { useDebounced } from '../reading/useDebounced';
import { geoMunicipalitiesQuery, type MunicipalityScope } from './geographyApi';

/** The municipalities that match a text, asked for once the typing pauses. An empty text has none. */
export function useMunicipalityHits(text: string, scope: MunicipalityScope, pauseMs: number) {
  const wanted = text.trim();
  const asked = useDebounced(wanted, pauseMs);
  const { data, isLoading, isError } = useQuery({
    ...geoMunicipalitiesQuery(asked, scope),
    enabled: wanted !== '' && wanted === asked,
  });
  return {
    hits: (wanted && data) || [],
    searching: wanted !== '' && (wanted !== asked || isLoading),
    failed: isError,
  };
}

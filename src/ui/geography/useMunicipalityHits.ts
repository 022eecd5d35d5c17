import { useQuery } from '@tanstack/react-query';
import { useDebounced } from '../reading/useDebounced';
import { geoMunicipalitiesQuery, type MunicipalityScope } from './geographyApi';

/** Returns the municipalities that match a text, requested once typing pauses. Empty for an empty text. */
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

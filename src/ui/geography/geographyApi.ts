import { queryOptions } from '@tanstack/react-query';
import { readList, readRecord } from '../../core/http/apiClient';

/** Italy's regions, provinces and municipalities, from the national statistics institute. */

export interface GeoRegion {
  codice: string;
  denominazione: string;
}

export interface GeoProvince {
  id: number;
  denominazione: string;
  sigla?: string | null;
}

export interface GeoMunicipality {
  id: number;
  denominazione: string;
  provinciaSigla?: string | null;
  provinciaDenominazione: string;
  regioneDenominazione: string;
}

/** Where to search for municipalities: in all of Italy without a region, and in the province if both are given. */
export interface MunicipalityScope {
  regione?: string;
  provinciaId?: number | null;
  limit?: number;
}

const GEO = '/api/public/geo';

export const fetchGeoRegions = () => readList<GeoRegion>(`${GEO}/regions`);

export const fetchGeoProvinces = async (regione: string) =>
  regione ? readList<GeoProvince>(`${GEO}/provinces?${new URLSearchParams({ regione })}`) : [];

export async function searchGeoMunicipalities(text: string, scope: MunicipalityScope = {}) {
  const { regione, provinciaId, limit = 8 } = scope;
  if (!text.trim()) return [];
  const query = new URLSearchParams({ q: text.trim(), limit: String(limit) });
  if (typeof provinciaId === 'number') query.set('provinciaId', String(provinciaId));
  else if (regione) query.set('regione', regione);
  return readList<GeoMunicipality>(`${GEO}/municipalities?${query}`);
}

const fetchGeoMunicipality = (id: number) => readRecord<GeoMunicipality>(`${GEO}/municipalities/${id}`);

export const geoRegionsQuery = queryOptions({ queryKey: ['geo', 'regions'], queryFn: fetchGeoRegions });

// Disabled without a region, because a query that succeeds without the server would count as proof of a connection.
export const geoProvincesQuery = (regione: string) =>
  queryOptions({
    queryKey: ['geo', 'provinces', regione],
    queryFn: () => fetchGeoProvinces(regione),
    enabled: regione !== '',
  });

export const geoMunicipalitiesQuery = (text: string, scope: MunicipalityScope) =>
  queryOptions({
    queryKey: ['geo', 'municipalities', text, scope],
    queryFn: () => searchGeoMunicipalities(text, scope),
    retry: false,
  });

export const geoMunicipalityQuery = (id: number | null) =>
  queryOptions({
    queryKey: ['geo', 'municipality', id],
    queryFn: () => fetchGeoMunicipality(Number(id)),
    enabled: id !== null,
  });

/** "Forlì-Cesena (FC)" */
export const withSigla = (name: string, sigla?: string | null) => (sigla ? `${name} (${sigla})` : name);

/*
 * Answers the public lookups of regions, provinces and towns, and formats towns and postal
 * addresses for other code. All of it reads the lists built in italy.ts. Searches compare folded
 * text, while the answers keep the accents.
 */
import type { GeoMunicipality } from '../../src/ui/geography/geographyApi';
import { refuse } from '../kit/refusal';
import { anyone, type Server } from '../kit/server';
import { findTown, provinces, regions, towns, type Town } from './italy';

/** Removes accents and upper case, so that "forli" finds Forlì, and "l'aquila" L'Aquila. */
export const folded = (text: string) =>
  text.normalize('NFD').replace(/\p{M}/gu, '').replaceAll('’', "'").toLowerCase().trim();

/** Returns whether the town matches the region, province and municipality in the query. */
export const liesWithin = ({ id, province }: Town, query: Record<string, string>) =>
  (!query.regione || province.region.codice === query.regione) &&
  (!query.provinciaId || province.id === Number(query.provinciaId)) &&
  (!query.municipalityId || id === Number(query.municipalityId));

/**
 * Sorts by Italian rules, so that accented letters stand beside their plain ones.
 */
const byName = (a: { denominazione: string }, b: { denominazione: string }) =>
  a.denominazione.localeCompare(b.denominazione, 'it');

export const describeTown = ({ id, denominazione, province }: Town): GeoMunicipality => ({
  id,
  denominazione,
  provinciaSigla: province.sigla,
  provinciaDenominazione: province.denominazione,
  regioneDenominazione: province.region.denominazione,
});

/** Returns the postal address, or only the town if there is no street. Some owners type the town beside the street. */
export function postalAddress(venue: {
  address: string;
  postalCode: string;
  geoMunicipalityId?: number | null;
}) {
  const { address, postalCode } = venue;
  const town = findTown(venue.geoMunicipalityId);
  // Without a known town there is nothing to add. If the address already contains the town's name,
  // adding it would repeat it.
  if (!town || folded(address).includes(folded(town.denominazione))) return address;
  // An empty address takes its comma with it, which leaves just "47921 Rimini (RN)".
  return `${address && `${address}, `}${postalCode} ${town.denominazione} (${town.province.sigla})`;
}

const GEO = '/api/public/geo';

export function geographyRoutes(server: Server): void {
  // Sorts a copy, because the shared array must keep its order.
  server.get(`${GEO}/regions`, anyone, () => regions.toSorted(byName));

  // Without a region in the query nothing matches, and the list is empty.
  server.get(`${GEO}/provinces`, anyone, ({ query }) =>
    provinces
      .filter(({ region }) => region.codice === query.regione)
      .map(({ id, denominazione, sigla }) => ({ id, denominazione, sigla }))
      .toSorted(byName),
  );

  server.get(`${GEO}/municipalities`, anyone, ({ query }) => {
    // Checked after folding, so blanks alone are refused too. An empty text would match each town.
    const text = folded(query.q ?? '') || refuse(400, 'Scrivi almeno una lettera del comune.');
    const position = ({ denominazione }: Town) => folded(denominazione).indexOf(text);
    // The sign of the position is 0 for names that start with the text and 1 for those that
    // contain it later. For "ro", Roma and Rovigo therefore come before Barolo, and names within a
    // group are alphabetical. A missing or zero limit means 20.
    return towns
      .filter((town) => position(town) >= 0 && liesWithin(town, query))
      .toSorted((a, b) => Math.sign(position(a)) - Math.sign(position(b)) || byName(a, b))
      .slice(0, Number(query.limit) || 20)
      .map(describeTown);
  });

  server.get(`${GEO}/municipalities/:id`, anyone, ({ id }) =>
    describeTown(findTown(id) ?? refuse(404, 'Questo comune non esiste.')),
  );
}

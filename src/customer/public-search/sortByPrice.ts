export const PRICE_SORT_OPTIONS = [
  { value: '', label: 'Ordina: rilevanza' },
  { value: 'price_asc', label: 'Prezzo: dal più basso' },
  { value: 'price_desc', label: 'Prezzo: dal più alto' },
];

/** Without a sort order, the server's order is kept. Items without a price come last in both directions. */
export function sortByPrice<Item>(
  items: Item[],
  sort: string,
  priceOf: (item: Item) => number | null | undefined,
) {
  if (!sort) return items;
  const direction = sort === 'price_asc' ? 1 : -1;
  const rank = (item: Item) => direction * (priceOf(item) ?? direction * Number.MAX_SAFE_INTEGER);
  return items.toSorted((a, b) => rank(a) - rank(b));
}

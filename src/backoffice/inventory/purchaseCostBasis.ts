import { queryOptions } from '@tanstack/react-query';
import { apiClient, readRecord } from '../../core/http/apiClient';
import type { StockItem } from './inventoryModel';

/** Says whether the venue enters its costs with or without VAT, and whether it can deduct that VAT. */
export interface PurchaseCostBasis {
  /** False until the venue has answered. Until then, no figure changes. */
  declared: boolean;
  vatDeductsInputTax: boolean | null;
  purchaseCostBasis: 'LORDO' | 'NETTO' | null;
}

interface PurchaseCostAnswer {
  vatDeductsInputTax: boolean;
  purchaseCostBasis: 'LORDO' | 'NETTO';
}

const PATH = '/api/restaurant/purchase-cost-basis';

export const purchaseCostBasisApi = {
  get: () => readRecord<PurchaseCostBasis>(PATH),
  save: (answer: PurchaseCostAnswer) => apiClient.put(PATH, answer),
};

export const PURCHASE_COST_BASIS_QUERY_KEY = ['purchase-cost-basis'] as const;

export const purchaseCostBasisQuery = queryOptions({
  queryKey: PURCHASE_COST_BASIS_QUERY_KEY,
  queryFn: purchaseCostBasisApi.get,
});

/** In percent, for articles whose rate nobody has chosen. */
export const FALLBACK_VAT_RATE = '10';

/**
 * Returns what a unit really costs the venue: VAT is a cost unless the venue can deduct it, whether costs are entered
 * with or without it. The server calculates stock values and statistics in the same way.
 */
export function costToVenue(
  { costPerUnit, purchaseVatRate }: Pick<StockItem, 'costPerUnit' | 'purchaseVatRate'>,
  basis: PurchaseCostBasis | undefined,
): number | null {
  const isNet = basis?.purchaseCostBasis === 'NETTO';
  if (costPerUnit === null || !basis?.declared || isNet === basis.vatDeductsInputTax) return costPerUnit;
  const withVat = 1 + Number(purchaseVatRate || FALLBACK_VAT_RATE) / 100;
  return isNet ? costPerUnit * withVat : costPerUnit / withVat;
}

export const VAT_INCLUDED = 'IVA inclusa (totale pagato al fornitore).';

/** Explains whether the amount in a cost field includes VAT. Empty while that isn't known. */
export function purchaseCostHint(basis: PurchaseCostBasis | undefined): string {
  if (!basis) return '';
  if (!basis.declared) return VAT_INCLUDED;
  if (basis.purchaseCostBasis === 'NETTO') return 'Importo al netto dell’IVA (imponibile di fattura).';
  return basis.vatDeductsInputTax
    ? 'Importo al lordo dell’IVA (totale pagato). L’IVA che detrai non è un costo: la scorporiamo noi dal valore di magazzino e dal food cost.'
    : 'Importo al lordo dell’IVA (totale pagato). Non detraendo l’IVA, quello che paghi è il tuo costo per intero.';
}

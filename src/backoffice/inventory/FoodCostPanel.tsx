/*
 * Shows what the given rows mean for a dish: feasible portions, cost per portion, list price and
 * gross margin. Each article's cost is first converted by costToVenue, then portionFigures
 * calculates everything from the components, the converted articles and the price. Warnings below
 * the figures say how many articles were left out or have no cost, since both make the food cost
 * too low.
 */
import { useQuery } from '@tanstack/react-query';
import { formatEuro } from '../../core/text/money';
import { portionFigures } from './billOfMaterials';
import { formatStockQuantity, type DishComponent, type StockItem } from './inventoryModel';
import { costToVenue, purchaseCostBasisQuery } from './purchaseCostBasis';

interface FoodCostPanelProps {
  components: readonly DishComponent[];
  items: readonly StockItem[];
  /**
   * Undefined if the dish has no price. The price is then shown as a dash.
   */
  price: number | undefined;
}

/** Shows the portions, the cost and the margin that result from the rows in the editor. */
export function FoodCostPanel({ components, items, price }: FoodCostPanelProps) {
  // The basis is undefined until its query has data, and costToVenue is called with that, too.
  const { data: basis } = useQuery(purchaseCostBasisQuery);
  // Has to stay below the query, because hooks must run in the same order in every render.
  if (components.length === 0) return null;
  // Copies each article before replacing its cost, because the originals belong to the caller and
  // must keep the cost as entered.
  const { feasible, foodCost, withoutCost, switchedOff, margin, foodCostPercent } = portionFigures(
    components,
    items.map((item) => ({ ...item, costPerUnit: costToVenue(item, basis) })),
    price,
  );
  // A dash means that a figure is unknown, which is different from zero: 0 portions are shown as
  // ~0 and highlighted. A margin is highlighted only below zero.
  return (
    <section className="stack" aria-label="Food cost">
      <dl className="key-figures">
        <div>
          <dt>Porzioni fattibili ora</dt>
          <dd className={feasible === 0 ? 'inventory-negative' : undefined}>
            {feasible === undefined ? '—' : `~${formatStockQuantity(feasible)}`}
          </dd>
        </div>
        <div>
          <dt>Food cost / porzione</dt>
          <dd>{formatEuro(foodCost)}</dd>
        </div>
        <div>
          <dt>Prezzo di listino</dt>
          <dd>{price === undefined ? '—' : formatEuro(price)}</dd>
        </div>
        <div className="inventory-stat">
          <dt>Margine lordo</dt>
          <dd>
            <span className={margin !== undefined && margin < 0 ? 'inventory-negative' : undefined}>
              {margin === undefined ? '—' : formatEuro(margin)}
            </span>
            {foodCostPercent !== undefined && <small> (food cost {Math.round(foodCostPercent)}%)</small>}
          </dd>
        </div>
      </dl>
      {switchedOff > 0 && (
        <p className="notice notice--warning">
          ⚠️{' '}
          {switchedOff === 1
            ? '1 articolo è disattivato e non viene contato'
            : `${switchedOff} articoli sono disattivati e non vengono contati`}
          : il food cost è sottostimato e le porzioni possono essere meno.{' '}
          {switchedOff === 1 ? 'Sostituiscilo' : 'Sostituiscili'} nella distinta base.
        </p>
      )}
      {withoutCost > 0 && (
        <p className="notice notice--warning">
          ⚠️ {withoutCost} {withoutCost === 1 ? 'articolo è senza costo' : 'articoli sono senza costo'}: il
          food cost mostrato è sottostimato. Compila «Costo per unità» negli articoli.
        </p>
      )}
    </section>
  );
}

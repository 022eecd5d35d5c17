/*
 * Lists how many portions of each dish the current stock allows and lets permitted staff correct
 * the dish's state on the menu. The portions and the limiting ingredient come from the
 * producibility query, while the price list supplies the dish that a button needs for its update.
 * The two are joined by dish id, and a row without a match simply has no button. After an update,
 * the producibility query is invalidated so that the row shows the new state.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useAuth } from '../../core/session/staffSession';
import { dishesQuery } from '../../menu/catalogueQueries';
import type { Dish } from '../../menu/dishes/dishesModel';
import { useDishUpdate } from '../../menu/dishes/useDishActions';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { producibilityQuery } from './inventoryApi';
import { formatStockQuantity, withUnit, type DishProducibility } from './inventoryModel';

/**
 * The highest number of portions that still counts as a warning: 5 is shown as a warning, 6 as a
 * success.
 */
const FEW = 5;

export function DishFeasibilityTab() {
  const mayChangeDishes = useAuth().hasPermission('MENU_DISHES');
  // Without the permission the price list isn't requested, but data that is already in the cache
  // is still returned.
  const { data: priceList } = useQuery({ ...dishesQuery, enabled: mayChangeDishes });
  // Checks the permission, too: the price list may be cached, because the bill of materials reads it for everybody.
  const storedDish = (id: number) =>
    mayChangeDishes ? priceList?.find((dish) => dish.id === id) : undefined;
  return (
    <AsyncView
      query={useQuery(producibilityQuery)}
      what="la fattibilità dei piatti"
      empty="🍽️ Nessun piatto ha ancora una distinta base. Compilala nella tab «Distinta base»: qui vedrai quante porzioni puoi fare con le scorte attuali."
    >
      {(dishes) => (
        <div className="stack">
          <DataTable
            label="Fattibilità dei piatti"
            columns={['Piatto', 'Fattibilità', 'Ingrediente limitante', 'Stato nel menu', '']}
          >
            {dishes.map((dish) => (
              <DishRow key={dish.dishId} {...dish} stored={storedDish(dish.dishId)} />
            ))}
          </DataTable>
          <p className="help">
            Le porzioni sono calcolate dalla distinta base sulle scorte attuali (l'ingrediente col rapporto
            più basso limita). «Ancora ordinabile» = il piatto non è fattibile ma i clienti possono ordinarlo:
            riordina l'ingrediente o segna il piatto come esaurito (o attiva l'auto-86 nella distinta base per
            farlo in automatico).
          </p>
        </div>
      )}
    </AsyncView>
  );
}

interface DishRowProps extends DishProducibility {
  /** The dish in the price list. Undefined if the user may not change it. */
  stored: Dish | undefined;
}

/**
 * The fields that aren't named here, such as dishAvailable and limitingQuantity, stay together in
 * dish.
 */
function DishRow({ dishName, maxPortions, limitingItemName, stored, ...dish }: DishRowProps) {
  // Only exactly 0 blocks a dish. Any other number is shown as portions.
  const isBlocked = maxPortions === 0;
  // True if the dish was removed from the menu by hand. Neither new stock nor a button here brings it back.
  const isOff = stored?.active === false;
  // The button appears only where stock and menu disagree. A dish with 0 portions that is still
  // available can be marked as sold out, and one with 8 portions that isn't available can be
  // brought back. In the other two cases isBlocked differs from dishAvailable, and there is
  // nothing to correct.
  return (
    <tr>
      <th scope="row">{dishName}</th>
      <td>
        {isBlocked ? (
          <span className="state state--danger">non fattibile</span>
        ) : (
          <span className={`state state--${maxPortions <= FEW ? 'warning' : 'success'}`}>
            {`~${formatStockQuantity(maxPortions)}\u00a0porzioni`}
          </span>
        )}
      </td>
      <td>
        {limitingItemName || '—'}
        {limitingItemName && typeof dish.limitingQuantity === 'number' && (
          <span className="soft"> · restano {withUnit(dish.limitingQuantity, dish.limitingUnit)}</span>
        )}
      </td>
      <td className={isBlocked && dish.dishAvailable ? 'inventory-low' : undefined}>
        {!dish.dishAvailable && 'esaurito (nascosto ai clienti)'}
        {!dish.dishAvailable && !isBlocked && !isOff && <p className="soft">Le scorte ci sono di nuovo.</p>}
        {dish.dishAvailable && (isBlocked ? '⚠️ ancora ordinabile' : 'disponibile')}
      </td>
      <td>{isBlocked === dish.dishAvailable && stored && !isOff && <SaleButton dish={stored} />}</td>
    </tr>
  );
}

/** Marks a dish as sold out or available. Missing stock can mark it as sold out, but a delivery doesn't undo that. */
function SaleButton({ dish }: { dish: Dish }) {
  const client = useQueryClient();
  // Both the label and the value that is sent derive from this one flag, so the button does what
  // it says.
  const { available, name } = dish;
  const label = available ? 'Segna esaurito' : 'Torna disponibile';
  const { run, busy } = useDishUpdate(dish, {
    failed: 'Stato non aggiornato.',
    // The row reads dishAvailable from the producibility query and not from the price list, so
    // that query has to be loaded again.
    onDone: () => void client.invalidateQueries({ queryKey: producibilityQuery.queryKey }),
  });
  return (
    <button
      type="button"
      className="button button--small button--line"
      aria-label={`${label}: ${name}`}
      disabled={busy}
      onClick={() => void run({ available: !available })}
    >
      {label}
    </button>
  );
}

import { useQuery } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { producibilityQuery } from './inventoryApi';
import { formatStockQuantity, withUnit, type DishProducibility } from './inventoryModel';

const FEW = 5;

export const DishFeasibilityTab = () => (
  <AsyncView
    query={useQuery(producibilityQuery)}
    what="la fattibilità dei piatti"
    loading="Caricamento…"
    empty="🍽️ Nessun piatto ha ancora una distinta base. Compilala nella tab «Distinta base»: qui vedrai quante porzioni puoi fare con le scorte attuali."
  >
    {(dishes) => (
      <div className="stack">
        <DataTable
          label="Fattibilità dei piatti"
          columns={['Piatto', 'Fattibilità', 'Ingrediente limitante', 'Stato nel menu']}
        >
          {dishes.map((dish) => (
            <DishRow key={dish.dishId} {...dish} />
          ))}
        </DataTable>
        <p className="help">
          Le porzioni sono calcolate dalla distinta base sulle scorte attuali (l&apos;ingrediente col rapporto
          più basso limita). «Ancora ordinabile» = il piatto non è fattibile ma i clienti possono ordinarlo:
          riordina l&apos;ingrediente o segna il piatto come esaurito (o attiva l&apos;auto-86 nella distinta
          base per farlo in automatico).
        </p>
      </div>
    )}
  </AsyncView>
);

function DishRow({ dishName, maxPortions, limitingItemName, ...dish }: DishProducibility) {
  const isBlocked = maxPortions === 0;
  return (
    <tr>
      <th scope="row">{dishName}</th>
      <td>
        {isBlocked ? (
          <span className="state state--danger">non fattibile</span>
        ) : (
          <span className={`state state--${maxPortions <= FEW ? 'warning' : 'success'}`}>
            ~{formatStockQuantity(maxPortions)} porzioni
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
        {dish.dishAvailable && (isBlocked ? '⚠️ ancora ordinabile' : 'disponibile')}
      </td>
    </tr>
  );
}

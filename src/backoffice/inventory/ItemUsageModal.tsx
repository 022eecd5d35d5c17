/*
 * Lists the dishes that use an article, with the quantity per portion and whether auto-86 is on.
 * The query depends on the article's id, and the dialog closes only through the caller's onClose.
 */
import { useQuery } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { Dialog } from '../../ui/dialogs/Dialog';
import { itemUsageQuery } from './inventoryApi';
import { withUnit, type StockItem } from './inventoryModel';

export function ItemUsageModal({ item, onClose }: { item: StockItem; onClose: () => void }) {
  // The entries carry bare quantities, so the unit is taken from the article itself. If no dish
  // uses the article, AsyncView gets a text that suggests disabling it.
  return (
    <Dialog
      title={`${item.name} — dove si usa`}
      onClose={onClose}
      actions={
        <button type="button" className="button" onClick={onClose}>
          Chiudi
        </button>
      }
    >
      <AsyncView
        query={useQuery(itemUsageQuery(item.id))}
        what="i piatti che lo usano"
        empty="🍽️ Nessun piatto usa questo articolo nella distinta base. Se resta inutilizzato, valuta di disattivarlo."
      >
        {(dishes) => (
          <DataTable label="Piatti" columns={['Piatto', { amount: 'Per porzione' }, 'Auto-86']}>
            {dishes.map(({ dishId, dishName, qtyPerPortion, auto86 }) => (
              <tr key={dishId}>
                <th scope="row">{dishName}</th>
                <td className="amount">{withUnit(qtyPerPortion, item.unit)}</td>
                <td>{auto86 ? 'sì' : '—'}</td>
              </tr>
            ))}
          </DataTable>
        )}
      </AsyncView>
    </Dialog>
  );
}

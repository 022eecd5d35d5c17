/*
 * Warns about dishes whose producible portions are down to zero. One list feeds the whole banner:
 * the blocked dishes give the count and the names, and those among them that are still available
 * decide how urgent it looks.
 */
import { useQuery } from '@tanstack/react-query';
import { producibilityQuery } from './inventoryApi';

/**
 * With seven blocked dishes, five are named and the text adds "e altri 2".
 */
const NAMED = 5;

/** Warns if there isn't enough stock for a dish, especially while guests can still order it. */
export function BlockedDishesBanner({ onOpen }: { onOpen: () => void }) {
  // Until the data arrives the list is empty, so no banner appears.
  const { data: dishes = [] } = useQuery(producibilityQuery);
  // Only an exact 0 blocks a dish. A missing or null `maxPortions` doesn't.
  const blocked = dishes.filter(({ maxPortions }) => maxPortions === 0);
  // One dish that guests can still order is enough to turn the notice from warning to danger and
  // to add the second sentence.
  const orderable = blocked.filter(({ dishAvailable }) => dishAvailable).length;
  if (blocked.length === 0) return null;

  const names = blocked.slice(0, NAMED).map(({ dishName }) => dishName);
  const others = blocked.length - names.length;
  return (
    <div className={`inventory-blocked notice notice--${orderable > 0 ? 'danger' : 'warning'}`} role="alert">
      <p>
        ⚠️{' '}
        <strong>
          {blocked.length === 1
            ? '1 piatto non è più fattibile'
            : `${blocked.length} piatti non sono più fattibili`}
        </strong>{' '}
        con le scorte attuali: <span className="as-typed">{names.join(', ')}</span>
        {others > 0 && ` e altri ${others}`}.
        {orderable > 0 && (
          <>
            {' '}
            Di questi,{' '}
            <strong>
              {orderable === 1
                ? '1 ancora ordinabile dai clienti'
                : `${orderable} ancora ordinabili dai clienti`}
            </strong>{' '}
            — riordina o segna il piatto come esaurito.
          </>
        )}
      </p>
      <button type="button" className="button button--line button--small" onClick={onOpen}>
        Vedi piatti
      </button>
    </div>
  );
}

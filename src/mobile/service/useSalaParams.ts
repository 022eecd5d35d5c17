import { useSearchParams } from 'react-router';

/** Where the waiter is: in the room, at a table, or taking its order. The address keeps it. */
export function useSalaParams() {
  const [query, setQuery] = useSearchParams();
  const tavolo = query.get('tavolo') ?? '';
  const tableNumber = /^\d+$/.test(tavolo) ? Number(tavolo) : undefined;
  return {
    tableNumber,
    isTakingOrder: query.get('vista') === 'comanda',
    openTable: (table: number) => setQuery({ tavolo: String(table) }),
    takeOrder: () => setQuery({ tavolo, vista: 'comanda' }),
    backToTable: () => setQuery({ tavolo }, { replace: true }),
    backToRoom: () => setQuery({}, { replace: true }),
  };
}

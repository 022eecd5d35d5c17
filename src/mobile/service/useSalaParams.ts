import { useSearchParams } from 'react-router';

/** Tells where the waiter is: in the dining room, at a table, or taking its order. This is kept in the address. */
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

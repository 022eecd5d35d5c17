import { useSearchParams } from 'react-router';

/** Tells where the waiter is: in the dining room, at a table, or taking its order. This is kept in the address. */
export function useSalaParams() {
  const [searchParams, setSearchParams] = useSearchParams();
  const tavolo = searchParams.get('tavolo') ?? '';
  const tableNumber = /^\d+$/.test(tavolo) ? Number(tavolo) : undefined;
  return {
    tableNumber,
    isTakingOrder: searchParams.get('vista') === 'comanda',
    openTable: (table: number) => setSearchParams({ tavolo: String(table) }),
    takeOrder: () => setSearchParams({ tavolo, vista: 'comanda' }),
    backToTable: () => setSearchParams({ tavolo }, { replace: true }),
    backToRoom: () => setSearchParams({}, { replace: true }),
  };
}

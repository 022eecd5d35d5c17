import { useQuery } from '@tanstack/react-query';
import { tablesQuery } from './tablesApi';

/** True if a booked table was switched off in the meantime, so that its guests need another one. */
export function useIsSwitchedOff(tableId: number | null | undefined): boolean {
  const { data: tables } = useQuery({ ...tablesQuery, staleTime: 60_000, enabled: tableId != null });
  return tables?.find(({ id }) => id === tableId)?.active === false;
}

import { useQuery } from '@tanstack/react-query';
import { tablesQuery } from './tablesApi';

/** Whether a table that somebody has booked was switched off since: its guests need another one. */
export function useIsSwitchedOff(tableId: number | null | undefined): boolean {
  const { data: tables } = useQuery({ ...tablesQuery, staleTime: 60_000, enabled: tableId != null });
  return tables?.find(({ id }) => id === tableId)?.active === false;
}

import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

const FIGURES = [
  'statistics',
  'statistics-mobile',
  'statistics-heatmap',
  'statistics-menu-matrix',
  'dashboard-economics',
  'trends',
];

/** Since the last visit a bill may have been paid, or a price changed: the kept figures of every period are read again. */
export function useFreshStatistics(): void {
  const client = useQueryClient();
  useEffect(() => {
    for (const name of FIGURES) void client.invalidateQueries({ queryKey: [name] }, { cancelRefetch: false });
  }, [client]);
}

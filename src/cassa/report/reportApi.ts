/*
 * Reads the cash desk report and its CSV export for a period, both from the same path and with the
 * same dates.
 */
import { queryOptions } from '@tanstack/react-query';
import { readFile, readRecord } from '../../core/http/apiClient';
import type { Period } from '../../core/text/period';
import { tidyReport, type CassaReport } from './reportModel';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';

const PATH = '/api/restaurant/cassa/report';

/**
 * Both dates are in the key, so each period is cached separately.
 */
export const cassaReportQuery = ({ from, to }: Period) =>
  queryOptions({
    ...THIS_VISIT_ONLY,
    queryKey: ['cassa', 'report', from, to],
    // Tidying happens before caching, so components can rely on the lists being there.
    queryFn: async () => tidyReport(await readRecord<CassaReport>(PATH, { params: { from, to } })),
  });

export const fetchReportCsv = ({ from, to }: Period) => readFile(`${PATH}/export`, { params: { from, to } });

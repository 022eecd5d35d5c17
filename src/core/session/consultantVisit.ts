import { queryOptions } from '@tanstack/react-query';
import { readRecord } from '../http/apiClient';

export interface ConsultantSwitchStatus {
  /** Set while a consultant works in the panel of one of their venues. */
  switchedByConsultantId?: number | null;
}

export const consultantSwitchQuery = queryOptions({
  queryKey: ['consultant', 'switch-status'],
  queryFn: () => readRecord<ConsultantSwitchStatus>('/api/consultant/switch/status'),
});

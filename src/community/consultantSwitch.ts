import { postRecord, readRecord } from '../core/http/apiClient';
import { enterStaffSession } from '../core/session/sessionLifecycle';
import { getStaffRefreshToken } from '../core/session/tokens';

/** A consultant may work in a venue's panel in place of its staff, and goes back to his own area from there. */

export interface ConsultantSwitchStatus {
  switchedByConsultantId?: number | null;
}

export const fetchConsultantSwitchStatus = () =>
  readRecord<ConsultantSwitchStatus>('/api/consultant/switch/status');

export async function switchBackToConsultant() {
  const answer = await postRecord<{ accessToken?: string }>('/api/consultant/switch/back');
  const refreshToken = await getStaffRefreshToken();
  if (answer.accessToken && refreshToken)
    await enterStaffSession({ accessToken: answer.accessToken, refreshToken });
  else console.error('[consulente] ritorno senza token: la sessione resta quella del locale');
  return answer;
}

import { apiClient } from '../../core/http/apiClient';
import { saveFile } from '../../core/page/saveFile';

export const requestGdprExport = () => apiClient.post('/api/gdpr/export');

/** Saves what the platform keeps of the member and his venue. It can be had once an hour. */
export async function downloadGdprExport(): Promise<void> {
  const { data } = await apiClient.get('/api/gdpr/export/data');
  saveFile('gdpr-export.json', new Blob([JSON.stringify(data, null, 2)], { type: 'application/json' }));
}

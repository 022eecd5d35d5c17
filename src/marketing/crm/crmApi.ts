/*
 * Holds the requests to the CRM endpoints: four list queries built by listOf, and the calls that
 * change something. The queries are plain options objects, so the same object serves useQuery,
 * fetchQuery and, through its queryKey, the refresh after a write. The write functions don't touch
 * the cache; whoever calls them has to refresh the list concerned.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, deleteRecord, postRecord, putRecord, readList } from '../../core/http/apiClient';
import { withDefaults } from '../../core/http/withDefaults';
import type { CrmCampaign, CrmContact, CrmSequence, CrmTemplate } from './crmModel';

const CRM = '/api/crm';

type TemplateFields = Pick<CrmTemplate, 'name' | 'type' | 'subject' | 'bodyHtml'>;
type PresetFields = Pick<CrmTemplate, 'subject' | 'giftText' | 'giftTerms'>;

interface CampaignFields {
  templateId: number;
  name: string;
  /** If left out, the campaign goes to everybody who may get emails. */
  recipientCardIds?: number[];
  /** Half of the recipients get this subject. */
  subjectB?: string;
}

const listOf = <Row extends object>(name: string, defaults: Partial<Row>) =>
  queryOptions({
    queryKey: [`crm-${name}`],
    // Null rows are dropped first, so that the defaults are applied to objects alone.
    queryFn: async () =>
      (await readList<Row | null>(`${CRM}/${name}`))
        .filter((row) => row !== null)
        .map(withDefaults(defaults)),
    staleTime: 0,
  });

export const crmContactsQuery = listOf<CrmContact>('contacts', { email: '', points: 0 });
export const crmTemplatesQuery = listOf<CrmTemplate>('templates', { name: '', subject: '', bodyHtml: '' });
export const crmSequencesQuery = listOf<CrmSequence>('sequences', { name: '' });
export const crmCampaignsQuery = listOf<CrmCampaign>('campaigns', { name: '' });

export const initPresets = () => apiClient.post(`${CRM}/templates/init-presets`);
export const createTemplate = (template: TemplateFields) =>
  postRecord<CrmTemplate>(`${CRM}/templates`, template);
/**
 * The type can't be passed here: it is chosen when the template is created.
 */
export const updateTemplate = (id: number, template: Omit<TemplateFields, 'type'>) =>
  putRecord<CrmTemplate>(`${CRM}/templates/${id}`, template);
export const personalisePreset = (id: number, preset: PresetFields) =>
  putRecord<CrmTemplate>(`${CRM}/templates/${id}/preset`, preset);
export const deleteTemplate = (id: number) => deleteRecord<void>(`${CRM}/templates/${id}`);

export const initSequences = () => apiClient.post(`${CRM}/sequences/init`);
/**
 * Sends no target state, so calling it twice switches the sequence back. Read the current state
 * before calling, and don't simply repeat a call whose answer was lost.
 */
export const toggleSequence = (id: number) => putRecord<CrmSequence>(`${CRM}/sequences/${id}/toggle`);

export const sendCampaign = (campaign: CampaignFields) => apiClient.post(`${CRM}/campaigns`, campaign);

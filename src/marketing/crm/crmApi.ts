import { queryOptions } from '@tanstack/react-query';
import { apiClient, deleteRecord, postRecord, putRecord, readList } from '../../core/http/apiClient';
import type { CrmCampaign, CrmContact, CrmSequence, CrmTemplate } from './crmModel';

const CRM = '/api/crm';

export type TemplateFields = Pick<CrmTemplate, 'name' | 'type' | 'subject' | 'bodyHtml'>;
export type PresetFields = Pick<CrmTemplate, 'subject' | 'giftText' | 'giftTerms'>;

interface CampaignFields {
  templateId: number;
  name: string;
  /** Left out, it goes to everybody who may be written to. */
  recipientCardIds?: number[];
  /** Half of the readers get this subject. */
  subjectB?: string;
}

const listOf = <Row>(name: string) =>
  queryOptions({
    queryKey: [`crm-${name}`],
    queryFn: () => readList<Row>(`${CRM}/${name}`),
    staleTime: 0,
  });

export const crmContactsQuery = listOf<CrmContact>('contacts');
export const crmTemplatesQuery = listOf<CrmTemplate>('templates');
export const crmSequencesQuery = listOf<CrmSequence>('sequences');
export const crmCampaignsQuery = listOf<CrmCampaign>('campaigns');

export const initPresets = () => postRecord<CrmTemplate[]>(`${CRM}/templates/init-presets`);
export const createTemplate = (template: TemplateFields) =>
  postRecord<CrmTemplate>(`${CRM}/templates`, template);
export const updateTemplate = (id: number, template: Omit<TemplateFields, 'type'>) =>
  putRecord<CrmTemplate>(`${CRM}/templates/${id}`, template);
export const personalisePreset = (id: number, preset: PresetFields) =>
  putRecord<CrmTemplate>(`${CRM}/templates/${id}/preset`, preset);
export const deleteTemplate = (id: number) => deleteRecord<void>(`${CRM}/templates/${id}`);

export const initSequences = () => apiClient.post(`${CRM}/sequences/init`);
export const toggleSequence = (id: number) => putRecord<CrmSequence>(`${CRM}/sequences/${id}/toggle`);

export const sendCampaign = (campaign: CampaignFields) => apiClient.post(`${CRM}/campaigns`, campaign);

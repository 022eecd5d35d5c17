import { useQuery, useQueryClient } from '@tanstack/react-query';
import { formatNumericDateIt } from '../../core/text/dates';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { notKnown } from '../../ui/writing/lostAnswers';
import { crmCampaignsQuery, crmContactsQuery, sendCampaign } from './crmApi';
import { isContactable, type CrmTemplate } from './crmModel';

const NOBODY_LEFT = 'Nessuno dei clienti scelti vuole ancora ricevere email.';

type Options = Pick<ActionOptions<[], unknown>, 'failed' | 'describe' | 'onFailed' | 'inPlace'> & {
  template: CrmTemplate | undefined;
  chosen: ReadonlySet<number>;
  onDone: (count: number) => void;
};

/**
 * Sends a template to the chosen contacts. Who of them may still be written to is read again right before: somebody
 * may have withdrawn while the question was open.
 */
export function useCampaignToSelection({ template, chosen, onDone, ...options }: Options) {
  const client = useQueryClient();
  // A campaign whose answer is lost is looked for among those that are new.
  useQuery(crmCampaignsQuery);

  async function send(): Promise<number> {
    if (!template) return 0;
    const contacts = await client.fetchQuery({ ...crmContactsQuery, staleTime: 0 });
    const recipientCardIds = contacts.flatMap((contact) =>
      chosen.has(contact.id) && isContactable(contact) ? [contact.id] : [],
    );
    if (recipientCardIds.length === 0) throw new Error(NOBODY_LEFT);
    await sendCampaign({ templateId: template.id, name: campaignName(template), recipientCardIds });
    return recipientCardIds.length;
  }

  return useAction(send, {
    ...options,
    describe: (error, failed) =>
      error instanceof Error && error.message === NOBODY_LEFT
        ? NOBODY_LEFT
        : (options.describe?.(error, failed) ?? failed),
    ifLost: {
      say: notKnown('l’email è partita', 'la scheda Campagne'),
      find: {
        list: crmCampaignsQuery,
        // The same mail to other people is another campaign.
        key: [template?.id, ...chosen].join(' '),
        isIt: ({ templateId }) => templateId === template?.id,
      },
    },
    refresh: [crmCampaignsQuery.queryKey],
    onDone: (sent) => onDone(typeof sent === 'number' ? sent : chosen.size),
  });
}

const campaignName = ({ name }: CrmTemplate) =>
  `${name || 'Campagna'} — ${formatNumericDateIt(new Date().toISOString())}`;

import { useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { formatNumericDateIt } from '../../core/text/dates';
import { isSame } from '../../ui/forms/mergeEdits';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { crmCampaignsQuery, crmContactsQuery, crmTemplatesQuery, sendCampaign } from './crmApi';
import { isContactable, type CrmTemplate } from './crmModel';

const NOBODY_LEFT = 'Nessuno dei clienti scelti vuole ancora ricevere email.';
const TEMPLATE_GONE = 'Questo template è stato eliminato: scegline un altro.';
const TEMPLATE_CHANGED = 'Questo template è stato appena modificato: rileggilo, poi invia di nuovo.';

type Options = Pick<ActionOptions<[], unknown>, 'failed' | 'describe' | 'onFailed' | 'inPlace'> & {
  template: CrmTemplate | undefined;
  chosen: ReadonlySet<number>;
  onDone: (count: number) => void;
};

/**
 * Sends a template to the chosen contacts. Both are read again right before: while the question was open, somebody
 * may have withdrawn, and a colleague may have written another text.
 */
export function useCampaignToSelection({ template, chosen, onDone, ...options }: Options) {
  const client = useQueryClient();
  // A campaign whose answer is lost is looked for among those that are new.
  useQuery(crmCampaignsQuery);

  /** The template as it was read by whoever sends it. */
  async function send(read: CrmTemplate): Promise<number> {
    const [contacts, templates] = await Promise.all([
      fetchNow(client, crmContactsQuery),
      fetchNow(client, crmTemplatesQuery),
    ]);
    const now = templates.find(({ id }) => id === read.id);
    if (!now) throw new Error(TEMPLATE_GONE);
    if (!isSame(now, read)) throw new Error(TEMPLATE_CHANGED);
    const recipientCardIds = contacts.flatMap((contact) =>
      chosen.has(contact.id) && isContactable(contact) ? [contact.id] : [],
    );
    if (recipientCardIds.length === 0) throw new Error(NOBODY_LEFT);
    await sendCampaign({ templateId: read.id, name: campaignName(read), recipientCardIds });
    return recipientCardIds.length;
  }

  return useAction(send, {
    ...options,
    describe: (error, failed) =>
      error instanceof Error && [NOBODY_LEFT, TEMPLATE_GONE, TEMPLATE_CHANGED].includes(error.message)
        ? error.message
        : (options.describe?.(error, failed) ?? failed),
    ifUnconfirmed: {
      say: unknownWhether('l’email è partita', 'la scheda Campagne'),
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

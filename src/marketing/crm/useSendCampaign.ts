import { useQuery, useQueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { WordedError } from '../../core/http/errors';
import { formatNumericDateIt } from '../../core/text/dates';
import { isSame } from '../../ui/forms/mergeEdits';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { crmCampaignsQuery, crmContactsQuery, crmTemplatesQuery, sendCampaign } from './crmApi';
import { isContactable, type CrmTemplate, type CrmCampaign } from './crmModel';

const NOBODY_LEFT = 'Nessuno dei clienti scelti vuole più ricevere email.';
const NOBODY_AGREED = 'Nessun cliente ha dato il consenso alle promozioni.';
const TEMPLATE_GONE = 'Questo template è stato eliminato: scegline un altro.';
const TEMPLATE_CHANGED = 'Questo template è stato appena modificato: rileggilo, poi invia di nuovo.';

type Wording = 'done' | 'failed' | 'ifUnconfirmed' | 'describe' | 'onFailed' | 'inPlace';
type Options = Pick<ActionOptions<[], unknown>, Wording> & {
  template: CrmTemplate | undefined;
  /** The card ids of the recipients. If left out, everybody who has agreed to get offers is a recipient. */
  chosen?: ReadonlySet<number>;
  /** The campaign's name. Defaults to the template's name and the date. */
  name?: string;
  subjectB?: string;
  /** Called with the number of recipients. */
  onDone: (count: number) => void;
};

/**
 * Sends a template. Right before that, it reads template and contacts again: while the question was open, a customer
 * may have withdrawn, and a colleague may have changed the text.
 */
export function useSendCampaign({ template, chosen, name, subjectB, onDone, ...options }: Options) {
  const client = useQueryClient();
  // Load the list before sending: after a lost answer, it shows which campaign is new.
  useQuery(crmCampaignsQuery);

  async function send(read: CrmTemplate): Promise<number> {
    const [contacts, templates] = await Promise.all([
      fetchNow(client, crmContactsQuery),
      fetchNow(client, crmTemplatesQuery),
    ]);
    const now = templates.find(({ id }) => id === read.id);
    if (!now) throw new WordedError(TEMPLATE_GONE);
    if (!isSame(now, read)) throw new WordedError(TEMPLATE_CHANGED);
    const readers = contacts.filter(
      (contact) => isContactable(contact) && (!chosen || chosen.has(contact.id)),
    );
    if (readers.length === 0) throw new WordedError(chosen ? NOBODY_LEFT : NOBODY_AGREED);
    await sendCampaign({
      templateId: read.id,
      name: name?.trim() || campaignName(read),
      ...(chosen && { recipientCardIds: readers.map(({ id }) => id) }),
      ...(subjectB?.trim() && { subjectB: subjectB.trim() }),
    });
    return readers.length;
  }

  const sendOnce = useSendOnce();
  const isSent = {
    list: crmCampaignsQuery,
    // The same email to other people is another campaign.
    key: [template?.id, name?.trim(), ...(chosen ?? [])].join(' '),
    matches: (campaign: CrmCampaign) =>
      campaign.templateId === template?.id && (!name || campaign.name.trim() === name.trim()),
  };

  return useAction((read: CrmTemplate) => sendOnce(() => send(read), isSent), {
    ifUnconfirmed: unknownWhether("l'email è partita", 'la scheda Campagne'),
    ...options,
    refresh: [crmCampaignsQuery.queryKey],
    onDone: (sent) => onDone(typeof sent === 'number' ? sent : (chosen?.size ?? 0)),
  });
}

const campaignName = ({ name }: CrmTemplate) =>
  `${name || 'Campagna'} — ${formatNumericDateIt(new Date().toISOString())}`;

/*
 * Lets a member choose loyalty contacts on the phone and send them an email made from a saved
 * template. The screen loads the contacts and hands them to a list, where the segment, the search
 * and the selection come from useContactChoice. The selected ids then go to a sheet that loads the
 * templates, sends the campaign and closes itself on success. The sheet is mounted along with the
 * list, open or not, so its state outlives each closing and has to be reset by hand.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { hapticFeedback, hapticTap } from '../../core/native/haptics';
import { pluralize } from '../../core/text/values';
import { crmContactsQuery, crmTemplatesQuery } from '../../marketing/crm/crmApi';
import {
  emailSentText,
  isContactable,
  lastVisitText,
  TEMPLATE_MISSING,
  type CrmContact,
} from '../../marketing/crm/crmModel';
import { useSendCampaign } from '../../marketing/crm/useSendCampaign';
import { useContactChoice } from '../../marketing/crm/useContactChoice';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { SearchInput } from '../../ui/fields/SearchInput';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { PagedList } from '../../ui/reading/PagedList';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTabs } from '../MobileTabs';
import '../../styles/mobile/crm.css';
import '../../styles/mobile/mobile-rows.css';

/**
 * The constant type keeps the ids as literals, so the tabs can only pass on one of these four
 * segments.
 */
const CRM_SEGMENTS = [
  { id: 'all', label: 'Tutti' },
  { id: 'recent', label: 'Di recente' },
  { id: 'inactive', label: 'Inattivi' },
  { id: 'top', label: 'Più fedeli' },
] as const;

export default function MobileCrmScreen() {
  const contacts = useQuery(crmContactsQuery);
  // The header is set before AsyncView decides what to show, so it needs a list even while
  // loading. An empty one leaves the subtitle out instead of showing «0 fidelizzati».
  const all = contacts.data ?? [];
  useMobileHeader({
    title: 'CRM',
    subtitle:
      all.length > 0
        ? `${all.length} fidelizzati · ${all.filter(isContactable).length} contattabili`
        : undefined,
  });
  return (
    <AsyncView
      query={contacts}
      what="i contatti"
      empty="Non hai ancora contatti. Arrivano dai clienti che si iscrivono alla carta fedeltà e lasciano la loro email."
    >
      {(rows) => <Contacts contacts={rows} />}
    </AsyncView>
  );
}

/**
 * The list is keyed by shownKey: when the key changes, React mounts a new PagedList, and paging
 * state from the previous list isn't carried over. The send button counts the whole selection, not
 * just the rows in view.
 */
function Contacts({ contacts }: { contacts: CrmContact[] }) {
  const { segment, shown, selection, choose, ...choice } = useContactChoice(contacts);
  const [isSending, setIsSending] = useState(false);

  return (
    <>
      <MobileTabs
        role="tablist"
        look="strip"
        label="Segmento contatti"
        options={CRM_SEGMENTS}
        value={segment}
        onChange={choice.setSegment}
      />
      <SearchInput
        aria-label="Cerca contatto"
        placeholder="Cerca per nome o email…"
        onSearch={choice.setSearch}
      />
      <PagedList key={choice.shownKey} items={shown} empty="Nessun contatto in questo segmento.">
        {(rows) => (
          <ul className="records m-rows m-crm">
            {rows.map((contact) => (
              <Contact
                key={contact.id}
                {...contact}
                isChosen={selection.has(contact.id)}
                onChoose={(isIn) => {
                  hapticTap();
                  // The selection takes a list of ids, so a single row passes a list of one.
                  choose([contact.id], isIn);
                }}
              />
            ))}
          </ul>
        )}
      </PagedList>
      <div className="save-bar">
        <MobileButton
          block
          disabled={selection.size === 0}
          count={selection.size}
          countNoun={['contatto', 'contatti']}
          onClick={() => setIsSending(true)}
        >
          Invia email
        </MobileButton>
      </div>
      <TemplateSheet open={isSending} selection={selection} onClose={() => setIsSending(false)} />
    </>
  );
}

/**
 * A contact's own fields are spread into the props, next to the two that concern the selection.
 */
interface ContactProps extends CrmContact {
  isChosen: boolean;
  onChoose: (isIn: boolean) => void;
}

/**
 * The rest pattern puts the contact back together without the selection props, because
 * isContactable needs the whole contact. A missing or empty name falls back to the email, in the
 * title and in the checkbox's label.
 */
function Contact({ isChosen, onChoose, ...contact }: ContactProps) {
  const { name, email, points, lastActivityAt } = contact;
  // Contacts that can't be written to stay in the list, marked «escluso», but their checkbox is
  // disabled.
  const canReceive = isContactable(contact);
  return (
    <li>
      <label className={canReceive ? 'record' : 'record m-crm__excluded'}>
        <input
          type="checkbox"
          aria-label={`Seleziona ${name || email}`}
          checked={isChosen}
          disabled={!canReceive}
          onChange={({ target }) => onChoose(target.checked)}
        />
        <span className="record__main">
          <span className="record__title">{name || email}</span>
          <span className="record__detail">
            {points} pt · vista {lastVisitText(lastActivityAt)}
          </span>
        </span>
        {!canReceive && <span className="state">escluso</span>}
      </label>
    </li>
  );
}

interface TemplateSheetProps {
  open: boolean;
  selection: ReadonlySet<number>;
  onClose: () => void;
}

/** Stays mounted while it is closed: a new one wouldn't know that an answer was lost, and could send the mail twice. */
function TemplateSheet({ open, selection, onClose }: TemplateSheetProps) {
  // Nothing is loaded until the sheet is first opened. Opening it again within 60 seconds uses the
  // templates already in the cache.
  const templates = useQuery({ ...crmTemplatesQuery, staleTime: 60_000, enabled: open });
  // Kept as text because the choices use text values; the numeric or text id of a template is
  // converted the same way on both sides of the comparison.
  const [templateId, setTemplateId] = useState<string | null>(null);
  // Undefined before a choice, and also if the chosen template is no longer in a refreshed list,
  // so that one can't be sent.
  const template = templates.data?.find(({ id }) => String(id) === templateId);
  const sending = useSendCampaign({
    template,
    chosen: selection,
    failed: "Non è stato possibile inviare l'email.",
    // The phone doesn't list the campaigns.
    ifUnconfirmed: unknownWhether("l'email è partita", 'le campagne dal computer'),
    describe: mobileErrorMessage,
    onFailed: () => hapticFeedback('error'),
    onDone(sent) {
      hapticFeedback('success');
      toast.success(emailSentText(sent));
      // The sheet stays mounted, so without this the next campaign would open with the last
      // template already chosen.
      setTemplateId(null);
      onClose();
    },
  });
  // The problem is false once a template is found, which lets check pass. The button tests the
  // template again because TypeScript can't tell that from check.
  const { errors, check, reset } = useFieldErrors({ template: !template && TEMPLATE_MISSING });
  const count = selection.size;
  // Clears the messages, which would otherwise still be there at the next opening. The chosen
  // template is kept: only a successful send clears it.
  function close(): void {
    reset();
    onClose();
  }

  return (
    <MobileSheet
      open={open}
      title="Scegli il template"
      busy={sending.busy}
      onClose={close}
      footer={
        <MobileButton
          block
          disabled={!templates.data?.length || sending.busy}
          onClick={() => check() && template && void sending.run(template)}
        >
          {sending.busy ? 'Invio…' : `Invia a ${pluralize(count, 'contatto', 'contatti')}`}
        </MobileButton>
      }
    >
      <AsyncView
        query={templates}
        what="i template"
        empty="Non hai ancora un template salvato. Si crea dal gestionale, in «CRM Email» → Template."
      >
        {(rows) => (
          <ChoiceGroup
            label={<span className="visually-hidden">Template</span>}
            error={errors.template}
            options={rows.map(({ id, name, subject }) => ({
              value: String(id),
              label: name,
              detail: subject,
            }))}
            value={templateId}
            disabled={sending.busy}
            onChange={setTemplateId}
          />
        )}
      </AsyncView>
      <FailureLine>{sending.error}</FailureLine>
    </MobileSheet>
  );
}

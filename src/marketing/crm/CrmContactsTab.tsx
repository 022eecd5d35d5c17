import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { toast } from 'sonner';
import { serverMessage } from '../../core/http/errors';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { SearchInput } from '../../ui/fields/SearchInput';
import { InPages } from '../../ui/reading/InPages';
import { crmContactsQuery, crmTemplatesQuery } from './crmApi';
import {
  contactInSegment,
  CRM_SEGMENT_OPTIONS,
  customersText,
  emailSentText,
  filterCrmContacts,
  isContactable,
  lastVisitText,
  meanPositivePoints,
  type CrmContact,
  type CrmSegment,
  type CrmTemplate,
} from './crmModel';
import { NoTemplates } from './NoTemplates';
import { useCampaignToSelection } from './useCampaignToSelection';

export function CrmContactsTab() {
  return (
    <AsyncView
      query={useQuery(crmContactsQuery)}
      loading="Caricamento contatti…"
      failed="Impossibile caricare i contatti."
      empty={
        <>
          <p className="blank__title">Non hai ancora contatti.</p>
          <p>
            I contatti arrivano dai clienti che si iscrivono alla <b>carta fedeltà</b> e lasciano la loro
            email. Attiva il programma fedeltà per iniziare a raccoglierli.
          </p>
        </>
      }
    >
      {(contacts) => <Contacts contacts={contacts} />}
    </AsyncView>
  );
}

const idsOf = (contacts: readonly CrmContact[]) => contacts.filter(isContactable).map(({ id }) => id);

function Contacts({ contacts }: { contacts: CrmContact[] }) {
  const [segment, setSegment] = useState<CrmSegment>('all');
  const [search, setSearch] = useState('');
  /** Everybody until somebody chooses, also who is only in the answer that follows the remembered one. */
  const [chosen, setChosen] = useState<ReadonlySet<number>>();
  const shown = filterCrmContacts(contacts, segment, search);
  const reachable = idsOf(shown);
  // Whoever has withdrawn since is no longer part of it.
  const selection = new Set(idsOf(contacts).filter((id) => !chosen || chosen.has(id)));
  const allChosen = reachable.length > 0 && reachable.every((id) => selection.has(id));

  function choose(ids: readonly number[], isIn: boolean): void {
    const next = new Set(selection);
    for (const id of ids) {
      if (isIn) next.add(id);
      else next.delete(id);
    }
    setChosen(next);
  }

  function chooseSegment(next: CrmSegment): void {
    const mean = meanPositivePoints(contacts);
    setSegment(next);
    setChosen(new Set(idsOf(contacts.filter((contact) => contactInSegment(contact, next, mean)))));
  }

  return (
    <>
      <ConsentBanner />
      <section className="form-section">
        <div className="cluster">
          <h2>Contatti</h2>
          <span className="soft">
            {contacts.length} fidelizzati · {idsOf(contacts).length} contattabili
          </span>
        </div>
        <div className="cluster" role="group" aria-label="Segmento">
          {CRM_SEGMENT_OPTIONS.map(({ id, label, hint }) => (
            <button
              key={id}
              type="button"
              className="chip"
              title={hint}
              aria-pressed={id === segment}
              onClick={() => chooseSegment(id)}
            >
              {label}
            </button>
          ))}
        </div>
        <SearchInput
          aria-label="Cerca un contatto"
          placeholder="Cerca per nome o email…"
          onSearch={setSearch}
        />
        <InPages key={`${segment} ${search}`} items={shown} size={100}>
          {(rows) => (
            <div className="data-table crm-contacts">
              <table>
                <thead>
                  <tr>
                    <th scope="col">
                      <input
                        type="checkbox"
                        aria-label="Seleziona tutti i visibili"
                        checked={allChosen}
                        disabled={reachable.length === 0}
                        onChange={() => choose(reachable, !allChosen)}
                      />
                    </th>
                    <th scope="col">Cliente</th>
                    <th scope="col" className="amount">
                      Punti
                    </th>
                    <th scope="col">Ultima visita</th>
                    <th scope="col">Consenso</th>
                  </tr>
                </thead>
                <tbody>
                  {rows.map((contact) => (
                    <Contact
                      key={contact.id}
                      {...contact}
                      isChosen={selection.has(contact.id)}
                      onChoose={(isIn) => choose([contact.id], isIn)}
                    />
                  ))}
                  {rows.length === 0 && (
                    <tr>
                      <td colSpan={5}>Nessun contatto in questo segmento.</td>
                    </tr>
                  )}
                </tbody>
              </table>
            </div>
          )}
        </InPages>
      </section>
      <SendBar selection={selection} total={contacts.length} onAsk={() => setChosen(selection)} />
    </>
  );
}

interface ContactProps extends CrmContact {
  isChosen: boolean;
  onChoose: (isIn: boolean) => void;
}

function Contact({ isChosen, onChoose, ...contact }: ContactProps) {
  const { name, email, points, lastActivityAt } = contact;
  const canReceive = isContactable(contact);
  return (
    <tr className={canReceive ? undefined : 'crm-contacts__excluded'}>
      <td>
        <input
          type="checkbox"
          aria-label={`Seleziona ${name || email}`}
          checked={isChosen}
          disabled={!canReceive}
          onChange={({ target }) => onChoose(target.checked)}
        />
      </td>
      <td>
        {name || '—'}
        <span className="crm-contacts__email">{email}</span>
      </td>
      <td className="amount">{points}</td>
      <td>{lastVisitText(lastActivityAt)}</td>
      <td>
        <span className={canReceive ? 'state state--success' : 'state'}>{consentText(contact)}</span>
      </td>
    </tr>
  );
}

function consentText({ unsubscribed, hasConsent }: CrmContact): string {
  if (unsubscribed) return 'disiscritto';
  return hasConsent ? '✓ consenso' : 'escluso';
}

const ConsentBanner = () => (
  <div className="notice">
    <div className="stack">
      <p>
        Puoi inviare email solo ai clienti che hanno dato il <b>consenso</b> alle promozioni: la casella
        «novità e offerte», separata dall'iscrizione alla carta fedeltà — vale sia per le campagne sia per le{' '}
        <b>sequenze automatiche</b>. Gli altri sono mostrati ma esclusi dall'invio.
      </p>
      <p>
        La casella la spunta il cliente <b>dal proprio account</b>, quando aderisce alla carta o più tardi
        dalla sua carta: chi è iscritto senza averla spuntata — compresi i clienti iscritti prima che
        esistesse — resta «escluso» finché non la spunta, e chi ha accumulato punti da un percorso anonimo
        (per esempio un ordine al tavolo senza accedere) non la vede finché non entra con un account. Chi
        risulta <b>disiscritto</b> ha invece chiesto lui di non ricevere più queste email: quella scelta non
        si può annullare dal pannello.
      </p>
    </div>
  </div>
);

interface SendBarProps {
  selection: ReadonlySet<number>;
  total: number;
  /** The question names a number: from here on nobody joins. */
  onAsk: () => void;
}

function SendBar({ selection, total, onAsk }: SendBarProps) {
  const templates = useQuery(crmTemplatesQuery);
  const [templateId, setTemplateId] = useState<number>();
  const template = templates.data?.find(({ id }) => id === templateId);
  const confirm = useConfirm();
  const sending = useCampaignToSelection({
    template,
    chosen: selection,
    failed: "Errore durante l'invio.",
    describe: serverMessage,
    onDone: (count) => toast.success(emailSentText(count)),
  });

  function ask(chosen: CrmTemplate): void {
    onAsk();
    confirm(
      {
        title: `Stai per inviare questa email a ${customersText(selection.size)}. Procedere?`,
        text: `«${chosen.subject}»`,
        confirm: 'Invia email',
        harmless: true,
      },
      () => sending.run(),
    );
  }

  return (
    <div className="tools crm-send">
      <p>
        Invierò a <b>{selection.size}</b> di {total} contatti
      </p>
      <select
        className="input"
        aria-label="Template"
        value={template?.id ?? ''}
        disabled={sending.busy}
        onChange={({ target }) => setTemplateId(Number(target.value) || undefined)}
      >
        <option value="">-- Scegli template --</option>
        {templates.data?.map(({ id, name }) => (
          <option key={id} value={id}>
            {name}
          </option>
        ))}
      </select>
      {templates.error && <p className="field__error">Impossibile caricare i template.</p>}
      {templates.data?.length === 0 && (
        <p className="small">
          <NoTemplates />
        </p>
      )}
      <button
        type="button"
        className="button button--main"
        disabled={sending.busy || selection.size === 0 || !template}
        onClick={() => template && ask(template)}
      >
        {sending.busy ? 'Invio in corso…' : 'Invia email'}
      </button>
    </div>
  );
}

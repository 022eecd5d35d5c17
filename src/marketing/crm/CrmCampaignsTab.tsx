/*
 * Holds two tabs about campaigns: one sends a new campaign to all consenting loyalty customers and
 * lists the earlier ones, the other lists only those already sent. The components share no props
 * for their data; they use the same query definitions, so React Query serves them from one cache.
 * A new campaign goes from the form through its check and a question to `useSendCampaign`, which
 * gets no list of recipients here.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatDateTimeIt, formatShortDateTime } from '../../core/text/dates';
import { joinWithDots } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { Options } from '../../ui/fields/Options';
import { crmCampaignsQuery, crmContactsQuery, crmTemplatesQuery } from './crmApi';
import { customersText, isContactable, type CrmCampaign } from './crmModel';
import { NoTemplates } from './NoTemplates';
import { useSendCampaign } from './useSendCampaign';

/**
 * Both the initial form and the state after a successful send. A `templateId` of 0 means no
 * choice, which matches `Number('')` from the empty option.
 */
const EMPTY = { name: '', templateId: 0, subjectB: '' };

export function CrmCampaignsTab() {
  const templates = useQuery(crmTemplatesQuery);
  // A campaign is joined to its subject through `templateId`. While the templates load, or if the
  // template is no longer in the list, a dash is shown instead.
  const subjectOf = (id: number) => templates.data?.find((template) => template.id === id)?.subject ?? '—';
  return (
    <>
      <div className="notice">
        <p>
          Invio rapido a <b>tutti</b> i clienti con carta fedeltà che hanno dato il consenso alle promozioni
          («novità e offerte»): l'iscrizione alla carta da sola non basta. Per scegliere i destinatari
          (segmenti o singoli clienti) usa il tab <b>Contatti</b>. Inserisci un oggetto alternativo (campo B)
          per l'A/B test.
        </p>
      </div>
      <NewCampaign />
      <section className="form-section">
        <h2>Campagne passate</h2>
        <AsyncView
          query={useQuery(crmCampaignsQuery)}
          failed="Impossibile caricare le campagne."
          empty="Nessuna campagna inviata ancora."
        >
          {(campaigns) => (
            <ul className="records">
              {campaigns.map((campaign) => (
                <Campaign key={campaign.id} {...campaign} subjectA={subjectOf(campaign.templateId)} />
              ))}
            </ul>
          )}
        </AsyncView>
      </section>
    </>
  );
}

/**
 * Keeps the entries in one object, so each field's `onChange` must spread `form` first, or the
 * other entries would be lost. All the fields are disabled during a send, so the text cannot
 * change under a running request.
 */
function NewCampaign() {
  const templates = useQuery(crmTemplatesQuery);
  const [form, setForm] = useState(EMPTY);
  // Undefined if a colleague has deleted the selected template.
  const template = templates.data?.find(({ id }) => id === form.templateId);
  // Each entry is a message or false. The name is trimmed for the test, so one made only of spaces
  // is refused. Subject B is optional and has no check.
  const { errors, check } = useFieldErrors({
    name: !form.name.trim() && 'Inserisci un nome per la campagna.',
    template: !template && 'Seleziona un template.',
  });
  // Stays false while the templates are loading, because undefined is not 0. Once an empty list
  // has arrived, the note serves as the hint, and also replaces the "Seleziona un template."
  // error, which nobody could satisfy.
  const noTemplates = templates.data?.length === 0 && <NoTemplates />;
  const confirm = useConfirm();
  const contacts = useQuery(crmContactsQuery);
  // Undefined until the contacts have loaded, and then the texts leave the number out. That is why
  // they test for undefined: a count of 0 must still be shown. The number is only informative and
  // is not passed to the sending.
  const readers = contacts.data?.filter(isContactable).length;
  // Drops a missing or blank subject before adding the quotes. "Estate" with an empty B gives
  // «Estate»; with B set to "Sconti", the question reads «Estate» o «Sconti».
  const subjects = [template?.subject, form.subjectB.trim()].filter(Boolean).map((text) => `«${text}»`);
  const sending = useSendCampaign({
    template,
    name: form.name,
    subjectB: form.subjectB,
    failed: "Errore durante l'invio della campagna.",
    done: 'Campagna inviata con successo!',
    // Clears the form only after success. After a failure the entries remain for another attempt.
    onDone: () => setForm(EMPTY),
  });

  // Runs when the form is submitted, but sends nothing by itself: the request starts in the second
  // argument of `confirm`, once staff have agreed.
  function ask(): void {
    // `check` comes first so that the messages appear. The test of `template` then lets TypeScript
    // treat it as defined in the question and in `run`.
    if (!check() || !template) return;
    confirm(
      {
        title: 'Sei sicuro?',
        text: (
          <>
            <p>
              L'email verrà inviata a tutti i clienti con carta fedeltà che hanno dato il consenso alle
              promozioni («novità e offerte»){readers !== undefined && `: ${customersText(readers)}`}.
            </p>
            <p>
              Oggetto: <b>{subjects.join(' o ')}</b>
            </p>
          </>
        ),
        confirm: 'Invia campagna',
        harmless: true,
      },
      () => sending.run(template),
    );
  }

  // A missing template takes precedence over a loading failure in the error text. The dropdown's
  // value comes from the template found, not from `form.templateId`, so a deleted template shows
  // as no choice.
  return (
    <Form className="card form-section" onSubmit={ask}>
      <h2>Nuova campagna</h2>
      <TextField
        label="Nome campagna"
        placeholder="es. Newsletter giugno"
        error={errors.name}
        disabled={sending.busy}
        value={form.name}
        onChange={(name) => setForm({ ...form, name })}
      />
      <DropdownField
        label="Template"
        error={
          (errors.template && (noTemplates || errors.template)) ||
          (templates.error && 'Impossibile caricare i template.')
        }
        hint={
          noTemplates ||
          (template &&
            joinWithDots(`Oggetto: «${template.subject}»`, readers !== undefined && customersText(readers)))
        }
        disabled={sending.busy}
        value={template?.id ?? ''}
        onChange={(id) => setForm({ ...form, templateId: Number(id) })}
      >
        <option value="">-- Seleziona template --</option>
        <Options of={templates.data} />
      </DropdownField>
      <TextField
        label="Oggetto alternativo B (A/B test)"
        placeholder="Lascia vuoto per non fare A/B test"
        disabled={sending.busy}
        value={form.subjectB}
        onChange={(subjectB) => setForm({ ...form, subjectB })}
      />
      <div className="cluster">
        <button type="submit" className="button button--main" disabled={sending.busy}>
          {sending.busy ? 'Invio in corso…' : 'Invia campagna'}
        </button>
      </div>
    </Form>
  );
}

/**
 * The one test for a sent campaign, shared by the list of past campaigns and the results tab. Any
 * status other than `SENT` counts as not sent.
 */
const isSent = ({ status }: CrmCampaign) => status === 'SENT';

/**
 * `subjectA` is separated from the rest because it is not part of the campaign: the parent looks
 * it up in the templates. It is shown only next to a subject B, so a campaign without an A/B test
 * has no line about subjects.
 */
function Campaign({ subjectA, ...campaign }: CrmCampaign & { subjectA: string }) {
  const { name, templateName, subjectB, sentAt } = campaign;
  return (
    <li className="record">
      <div className="record__main">
        <h3 className="record__title">{name}</h3>
        <p className="record__detail">
          Template: {templateName} ·{' '}
          {isSent(campaign) && sentAt ? `Inviata il ${formatShortDateTime(sentAt)}` : 'Bozza'}
        </p>
        {subjectB && (
          <p className="record__detail">
            <span className="state">A/B test</span> Oggetto A: {subjectA} · Oggetto B: {subjectB}
          </p>
        )}
      </div>
      <span className={isSent(campaign) ? 'state state--success' : 'state'}>
        {isSent(campaign) ? 'Inviata' : 'Bozza'}
      </span>
    </li>
  );
}

/**
 * `select` filters the result for this component alone. The cached list keeps the campaigns not
 * yet sent, which the other tab still shows. Filtering before `AsyncView` means that a list with
 * nothing sent reaches it as an empty one.
 */
export function CrmResultsTab() {
  return (
    <AsyncView
      query={useQuery({ ...crmCampaignsQuery, select: (campaigns) => campaigns.filter(isSent) })}
      loading="Caricamento campagne…"
      failed="Errore nel caricamento delle campagne."
      empty="Nessuna campagna inviata ancora. Vai nel tab Campagne per inviarne una."
    >
      {(campaigns) => (
        <ul className="crm-templates">
          {campaigns.map(({ id, name, sentAt, status }) => (
            <li key={id} className="card crm-template">
              <h3>{name}</h3>
              <p className="cluster">
                <span className="state state--success">{status}</span>
                {sentAt && <span>Inviata il {formatDateTimeIt(sentAt)}</span>}
              </p>
              <p className="help">Aperture e click non sono disponibili.</p>
            </li>
          ))}
        </ul>
      )}
    </AsyncView>
  );
}

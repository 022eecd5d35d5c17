/*
 * Shows how many contacts are selected, lets staff choose a template and sends it after a
 * confirmation. The selection belongs to the parent; only the chosen template is kept here. A
 * click passes through the field check, then `onAsk`, then the question, and the sending starts
 * only when the question is confirmed.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FieldError } from '../../ui/fields/FieldError';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { toast } from '../../ui/notices';
import { Options } from '../../ui/fields/Options';
import { crmTemplatesQuery } from './crmApi';
import { customersText, emailSentText, TEMPLATE_MISSING, type CrmTemplate } from './crmModel';
import { NoTemplates } from './NoTemplates';
import { useSendCampaign } from './useSendCampaign';

interface CampaignSendBarProps {
  selection: ReadonlySet<number>;
  /**
   * Used only in the text "Invierò a … di … contatti". It has no effect on who receives the email.
   */
  total: number;
  /** Called before the question that names the number of recipients. From then on, nobody may be added. */
  onAsk: () => void;
}

/** Sends a template to the selected contacts. */
export function CampaignSendBar({ selection, total, onAsk }: CampaignSendBarProps) {
  const templates = useQuery(crmTemplatesQuery);
  // The empty option gives `Number('')`, which is 0 and is stored as undefined.
  const [templateId, setTemplateId] = useState<number>();
  // Looked up on each render, so if the template vanishes from the list, the dropdown returns to
  // its empty option and the check fails.
  const template = templates.data?.find(({ id }) => id === templateId);
  const { errors, check } = useFieldErrors({ template: !template && TEMPLATE_MISSING });
  const confirm = useConfirm();
  const sending = useSendCampaign({
    template,
    chosen: selection,
    failed: "Errore durante l'invio.",
    onDone: (count) => toast.success(emailSentText(count)),
  });

  // Takes the template as a parameter so that the subject in the question and the template sent
  // are the same one, even if the list is reloaded while the question is open.
  function ask(chosen: CrmTemplate): void {
    onAsk();
    confirm(
      {
        title: `Stai per inviare questa email a ${customersText(selection.size)}. Procedere?`,
        text: `«${chosen.subject}»`,
        confirm: 'Invia email',
        harmless: true,
      },
      () => sending.run(chosen),
    );
  }

  // The button stays enabled when templates exist but none is chosen, so that a click can show the
  // error at the dropdown. It is disabled while templates are loading, because the length is then
  // undefined.
  return (
    <div className="tools crm-send">
      <p>
        Invierò a <b>{selection.size}</b> di {total} contatti
      </p>
      <select
        className="input"
        aria-label="Template"
        aria-invalid={errors.template ? true : undefined}
        value={template?.id ?? ''}
        disabled={sending.busy}
        onChange={({ target }) => setTemplateId(Number(target.value) || undefined)}
      >
        <option value="">-- Scegli template --</option>
        <Options of={templates.data} />
      </select>
      <FieldError>{errors.template}</FieldError>
      {templates.error && <p className="field__error">Impossibile caricare i template.</p>}
      {templates.data?.length === 0 && (
        <p className="small">
          <NoTemplates />
        </p>
      )}
      <button
        type="button"
        className="button button--main"
        disabled={sending.busy || selection.size === 0 || !templates.data?.length}
        onClick={() => check() && template && ask(template)}
      >
        {sending.busy ? 'Invio in corso…' : 'Invia email'}
      </button>
    </div>
  );
}

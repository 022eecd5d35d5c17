/*
 * Lists the email templates as cards and opens the dialog that edits or creates one. The editing
 * state of the tab decides which dialog is mounted; the cards only call back to set it, and
 * closing clears it. Deleting belongs to the card itself and goes through a confirmation first.
 * Afterwards the templates query is refreshed, so the cards follow the list from the server and
 * aren't changed by hand.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { crmTemplatesQuery, deleteTemplate, initPresets } from './crmApi';
import { carriesGift, templateTypeLabel, type CrmTemplate } from './crmModel';
import { CustomTemplateDialog, PresetDialog } from './templateDialogs';

export function CrmTemplatesTab() {
  // Three states: undefined means no dialog, an empty object a new template, and an object with a
  // template an existing one. The wrapping object is what tells a new template from a closed
  // dialog.
  const [editing, setEditing] = useState<{ template?: CrmTemplate }>();
  const presets = useAction(initPresets, {
    failed: 'Impossibile inizializzare i template pre-built.',
    done: 'Template pre-built inizializzati.',
    refresh: [crmTemplatesQuery.queryKey],
  });
  // Drawn in the header and again in the notice for an empty list, with different labels. Both
  // buttons share one busy flag, so a click on one disables the other too.
  const preparePresets = (label: string) => (
    <button
      type="button"
      className="button button--line"
      disabled={presets.busy}
      onClick={() => void presets.run()}
    >
      {label}
    </button>
  );

  // useQuery is called inside the props below, which works because this return is reached on every
  // render. An early return above it would change the order of hooks. The two dialog conditions
  // exclude each other: for a new template isPreset is undefined, so the custom dialog opens
  // without a row.
  return (
    <section className="form-section">
      <div className="tools">
        <h2>Template email</h2>
        <span className="tools__end cluster">
          {preparePresets('Inizializza preset')}
          <button type="button" className="button button--main" onClick={() => setEditing({})}>
            + Nuovo template
          </button>
        </span>
      </div>
      <AsyncView
        query={useQuery(crmTemplatesQuery)}
        failed="Impossibile caricare i template."
        empty={
          <>
            <p className="blank__title">Nessun template disponibile.</p>
            {preparePresets('Inizializza template pre-built')}
          </>
        }
      >
        {(templates) => (
          <ul className="crm-templates">
            {templates.map((template) => (
              <Template key={template.id} template={template} onEdit={() => setEditing({ template })} />
            ))}
          </ul>
        )}
      </AsyncView>
      {editing?.template?.isPreset && (
        <PresetDialog preset={editing.template} onClose={() => setEditing(undefined)} />
      )}
      {editing && !editing.template?.isPreset && (
        <CustomTemplateDialog template={editing.template} onClose={() => setEditing(undefined)} />
      )}
    </section>
  );
}

function Template({ template, onEdit }: { template: CrmTemplate; onEdit: () => void }) {
  const { id, name, type, subject, isPreset, giftText } = template;
  const confirm = useConfirm();
  // Deletion is judged by the id no longer being in the list, so it also counts if a colleague
  // deleted the template first.
  const deleting = useAction(deleteTemplate, {
    failed: 'Impossibile eliminare il template.',
    done: 'Template eliminato.',
    refresh: [crmTemplatesQuery.queryKey],
    isDone: confirmedBy(crmTemplatesQuery, (templates) => !templates.some((other) => other.id === id)),
  });

  // Presets get no delete button, and their gift line appears only for types that carry a gift.
  // Null and an empty text both read as no gift.
  return (
    <li className="card crm-template">
      <h3>{name}</h3>
      <p className="cluster">
        {isPreset && <span className="state state--success">Pre-built</span>}
        <span className="state">{templateTypeLabel(type)}</span>
      </p>
      <p className="crm-template__subject" title={subject}>
        {subject}
      </p>
      {isPreset && carriesGift(template) && (
        <p>
          {giftText
            ? `Omaggio: ${giftText}`
            : 'Nessun omaggio: il messaggio non promette niente di concreto.'}
        </p>
      )}
      {isPreset && (
        <p className="help">
          Il testo lo curiamo noi e si aggiorna da solo. L'oggetto e l'omaggio li scegli tu: la promessa la
          mantieni al bancone, quindi la scrivi tu.
        </p>
      )}
      <div className="cluster crm-template__foot">
        <button type="button" className="button button--line button--small" onClick={onEdit}>
          {isPreset ? 'Personalizza' : 'Modifica'}
        </button>
        {!isPreset && (
          <button
            type="button"
            className="button button--danger button--plain button--small"
            disabled={deleting.busy}
            onClick={() =>
              confirm(
                { title: 'Eliminare questo template personalizzato?', text: name, confirm: 'Elimina' },
                () => deleting.run(id),
              )
            }
          >
            Elimina
          </button>
        )}
      </div>
    </li>
  );
}

/*
 * Offers up to four AI tools that generate or modify categories and subcategories, depending on
 * the member's rights. Each tool is the same component driven by a task object, which supplies its
 * texts and determines its fields. Submitting checks the instructions, sends the form with the
 * task, and refreshes the catalogue. Each tool has its own form, so their inputs don't mix.
 */
import { useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { DropdownField, TextAreaField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { toast } from '../../ui/notices';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { Options } from '../../ui/fields/Options';
import { catalogueKeys } from '../catalogueQueries';
import type { Category } from './categoriesModel';
import type { StructureRights } from './menuStructure';
import {
  askStructureAi,
  EMPTY_AI_FORM,
  STRUCTURE_AI_TASKS as TASKS,
  type StructureAiForm,
  type StructureAiTask,
} from './structureAi';

interface StructureAiToolsProps extends StructureRights {
  categories: readonly Category[];
  hasSubCategories: boolean;
}

/**
 * A tool is left out if the right is missing, but only disabled if the menu lacks what it needs.
 * In that case lacks holds the reason, and otherwise it is false. With no categories, for example,
 * the tool that generates subcategories is disabled and gives the reason as its title.
 */
export const StructureAiTools = ({
  canCategories,
  canSubCategories,
  categories,
  hasSubCategories,
}: StructureAiToolsProps) => (
  <>
    {canCategories && <AiTool task={TASKS.generateCategories} />}
    {canCategories && <AiTool task={TASKS.modifyCategories} />}
    {canSubCategories && (
      <AiTool
        task={TASKS.generateSubCategories}
        categories={categories}
        lacks={categories.length === 0 && 'Serve almeno una categoria'}
      />
    )}
    {canSubCategories && (
      <AiTool
        task={TASKS.modifySubCategories}
        lacks={!hasSubCategories && 'Serve almeno una sottocategoria'}
      />
    )}
  </>
);

interface AiToolProps {
  task: StructureAiTask;
  /**
   * If given, the dialog offers to limit the task to one of them. Even an empty list would show
   * that choice, as only its presence is tested.
   */
  categories?: readonly Category[];
  /** Why the tool can't be used yet. */
  lacks?: string | false;
}

/** A button and its dialog. The input is kept until the AI has succeeded. */
function AiTool({ task, categories, lacks }: AiToolProps) {
  const [isOpen, setOpen] = useState(false);
  // The form lives here and not inside the dialog, so cancelling and opening again brings back
  // what was typed.
  const [form, setForm] = useState(EMPTY_AI_FORM);
  // Only the instructions are required. If they are empty or just spaces, the task's own message
  // is shown.
  const { errors, check, reset } = useFieldErrors({ instructions: !form.instructions.trim() && task.blank });
  // Connects a field to one entry of the form. The result is spread into the field, so the name
  // must be a key of StructureAiForm, and all values are handled as text, even the approximate
  // count.
  const bind = (name: keyof StructureAiForm) => ({
    value: form[name],
    onChange: (text: string) => setForm({ ...form, [name]: text }),
  });
  // The request uses the form as it is when run is called. A failure is passed to the dialog as
  // error, next to the input that caused it.
  const { run, busy, error, clearError } = useAction(() => askStructureAi(task, form), {
    failed: 'Operazione AI non riuscita. Riprova tra poco.',
    refresh: catalogueKeys,
    ifUnconfirmed: unknownWhether("l'AI ha già fatto le modifiche"),
    inPlace: true,
    // The success text is the answer of askStructureAi, so it is shown from here instead of being
    // set as a fixed done message.
    onDone(message) {
      setOpen(false);
      setForm(EMPTY_AI_FORM);
      toast.success(message);
    },
  });
  // The old error is cleared before the check. Otherwise a failed attempt followed by a blank form
  // would show both the old failure and the field's message.
  function submit() {
    clearError();
    if (check()) void run();
  }

  // The task is compared by identity to decide on the fields for count and example names. It must
  // therefore be the object from STRUCTURE_AI_TASKS itself, because a copy would lose those
  // fields.
  return (
    <>
      <button
        type="button"
        className="button button--line button--small"
        disabled={Boolean(lacks)}
        title={lacks || undefined}
        onClick={() => {
          // The tool stays mounted while its dialog is closed, so errors from the last attempt
          // would still be there. They are cleared on opening, but the form is left alone.
          clearError();
          reset();
          setOpen(true);
        }}
      >
        {task.button}
      </button>
      {isOpen && (
        <Dialog
          title={task.title}
          busy={busy}
          error={error}
          onClose={() => setOpen(false)}
          onSubmit={submit}
          actions={
            <>
              <button type="button" className="button" onClick={() => setOpen(false)}>
                Annulla
              </button>
              <button type="submit" className="button button--main">
                {busy ? 'Attendere…' : task.submit}
              </button>
            </>
          }
        >
          <p className="small soft">{task.lead}</p>
          {categories && (
            <DropdownField label="Solo sotto questa categoria (opzionale)" {...bind('focusCategoryId')}>
              <option value="">Tutte le categorie (come da istruzioni)</option>
              <Options of={categories} />
            </DropdownField>
          )}
          <TextAreaField
            label="Istruzioni"
            rows={4}
            placeholder={task.example}
            error={errors.instructions}
            {...bind('instructions')}
          />
          {task.venueExample && (
            <TextField
              label="Tipo di locale (opzionale)"
              placeholder={task.venueExample}
              {...bind('restaurantType')}
            />
          )}
          {task === TASKS.generateCategories && (
            <>
              <TextField
                label="Quante categorie circa (opzionale)"
                inputMode="numeric"
                placeholder="Es. 6"
                {...bind('approximateCount')}
              />
              <TextField
                label="Esempi di nomi (opzionale)"
                placeholder="Es. Antipasti, Primi, Secondi, Contorni"
                {...bind('exampleNames')}
              />
            </>
          )}
        </Dialog>
      )}
    </>
  );
}

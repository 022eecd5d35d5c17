/*
 * Takes an instruction from the user, sends it to the AI together with the current form, and
 * passes the answer back to the form's owner. There is no preview: a proposal goes straight to
 * `onRewritten`, and the dialog closes. The merge into the form is left to the parent, which also
 * holds the form state.
 */
import { AI_MESSAGE_MAX_CHARS } from '../../core/text/aiMessage';
import { AI_REQUEST_MISSING } from '../../ui/ai/AiMessages';
import { useAiProposal } from '../../ui/ai/useAiProposal';
import { Dialog } from '../../ui/dialogs/Dialog';
import { TextAreaField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { improveRecipeDraft, type RecipeProposal } from './recipesApi';
import type { RecipeForm } from './recipesModel';

interface RecipeAiFormEditModalProps {
  form: RecipeForm;
  /**
   * Called before `onClose`, with the raw proposal rather than a finished form.
   */
  onRewritten: (proposal: RecipeProposal) => void;
  onClose: () => void;
}

/** Lets the AI rewrite the open form. Nothing is stored until the form is saved. */
export function RecipeAiFormEditModal({ form, onRewritten, onClose }: RecipeAiFormEditModalProps) {
  const ai = useAiProposal<RecipeProposal>({
    // Sends the form's contents instead of a recipe id, so it also works for a recipe that has
    // never been stored.
    ask: (instruction) => improveRecipeDraft(form, instruction),
    failed: 'Errore nella modifica AI',
    // The user judges the result in the form itself, where it can still be edited or abandoned. A
    // failed request does not come through here, so the dialog stays open and shows `ai.error`.
    onProposal(proposal) {
      onRewritten(proposal);
      onClose();
    },
  });
  // An instruction made of spaces is treated as missing, and the submit handler then does not call
  // the AI.
  const { errors, check } = useFieldErrors({ prompt: !ai.prompt.trim() && AI_REQUEST_MISSING });
  return (
    <Dialog
      title="✨ Modifica con AI"
      error={ai.error}
      onClose={onClose}
      staysOnTapOutside
      onSubmit={() => check() && void ai.ask()}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Annulla
          </button>
          <button type="submit" className="button button--main" disabled={ai.asking}>
            {ai.asking ? '⏳ …' : 'Applica al modulo'}
          </button>
        </>
      }
    >
      <TextAreaField
        label="Come vuoi modificare la ricetta?"
        hint="L'AI usa il contenuto attuale del modulo (anche non salvato). Esempio: «rendi senza glutine», «aggiungi tempi HACCP», «abbrevia il procedimento»."
        rows={4}
        maxLength={AI_MESSAGE_MAX_CHARS}
        disabled={ai.asking}
        error={errors.prompt}
        value={ai.prompt}
        onChange={ai.setPrompt}
      />
    </Dialog>
  );
}

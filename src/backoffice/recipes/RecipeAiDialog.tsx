/*
 * Runs a conversation with the AI in one dialog that has two faces: a prompt form while
 * `ai.proposal` is empty, and a preview once it is filled. The caller owns both the AI state and
 * the saving action, so the same dialog can serve creating a recipe and changing one. Submitting
 * the form checks the prompt and calls `ai.ask()`; a proposal that arrives in `ai` switches the
 * next render to the preview. Accepting hands that same proposal to `accept.saving`, while
 * retrying discards it.
 */
import type { ReactNode } from 'react';
import { AI_MESSAGE_MAX_CHARS } from '../../core/text/aiMessage';
import { AI_REQUEST_MISSING } from '../../ui/ai/AiMessages';
import type { AiProposalState } from '../../ui/ai/useAiProposal';
import { Dialog } from '../../ui/dialogs/Dialog';
import { TextAreaField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import type { Action } from '../../ui/writing/useAction';
import type { RecipeProposal } from './recipesApi';
import { RecipeIngredientsList, RecipeStepsList } from './recipeParts';

interface RecipeAiDialogProps {
  title: string;
  ai: AiProposalState<RecipeProposal>;
  promptLabel: string;
  placeholder: string;
  ask: { label: string; busy: string };
  /**
   * The action takes the proposal as its one argument, so the caller decides what saving means.
   */
  accept: { label: string; saving: Action<[RecipeProposal]> };
  /** More fields, shown below the prompt. */
  fields?: ReactNode;
  onClose: () => void;
}

/** Asks the AI for a recipe, and shows its proposal, which the user can accept or replace with a new one. */
export function RecipeAiDialog(props: RecipeAiDialogProps) {
  const { title, ai, promptLabel, placeholder, ask, accept, fields, onClose } = props;
  const { proposal, asking } = ai;
  const { saving } = accept;
  // The rule is `false` when the prompt has text, and the message otherwise. A prompt of three
  // spaces trims to nothing, so it counts as missing and `check()` stops the submit.
  const { errors, check } = useFieldErrors({ prompt: !ai.prompt.trim() && AI_REQUEST_MISSING });
  // Both faces close through here. The AI state belongs to the caller's hook, so it is discarded
  // explicitly before the caller is told to close.
  const close = () => {
    ai.discard();
    onClose();
  };

  // Hooks must stay above this early return, because React needs the same hooks in the same order
  // on both faces.
  if (proposal)
    return (
      <Dialog
        title={title}
        wide
        busy={saving.busy}
        error={saving.error}
        onClose={close}
        actions={
          <>
            <button
              type="button"
              className="button"
              onClick={() => {
                // The saving action lives in the caller and outlasts this preview. Without
                // clearing it, the error of a failed save would be shown again beside the next
                // proposal.
                saving.clearError();
                ai.discard();
              }}
            >
              ← Riprova
            </button>
            <button type="button" className="button button--main" onClick={() => void saving.run(proposal)}>
              {saving.busy ? 'Salvataggio...' : accept.label}
            </button>
          </>
        }
      >
        <RecipeAiPreview proposal={proposal} />
      </Dialog>
    );

  return (
    <Dialog
      title={title}
      error={ai.error}
      onClose={close}
      onSubmit={() => check() && void ai.ask()}
      actions={
        <button type="submit" className="button button--main" disabled={asking}>
          {asking ? ask.busy : ask.label}
        </button>
      }
    >
      <TextAreaField
        label={promptLabel}
        rows={4}
        maxLength={AI_MESSAGE_MAX_CHARS}
        placeholder={placeholder}
        disabled={asking}
        error={errors.prompt}
        value={ai.prompt}
        onChange={ai.setPrompt}
      />
      {fields}
    </Dialog>
  );
}

function RecipeAiPreview({ proposal }: { proposal: RecipeProposal }) {
  const { name, category, description, allergens, winePairing, haccpNotes } = proposal;
  // Missing values and zeros are falsy, so `filter(Boolean)` drops them. With 4 servings, 20
  // minutes of preparation and no cooking time, the line reads "🍽 4 porz.  ⏱ 20m prep". If nothing
  // is left, the paragraph is not rendered.
  const facts = [
    proposal.servings && `🍽 ${proposal.servings} porz.`,
    proposal.prepTimeMinutes && `⏱ ${proposal.prepTimeMinutes}m prep`,
    proposal.cookTimeMinutes && `🍳 ${proposal.cookTimeMinutes}m cottura`,
    proposal.difficultyLevel && `⭐ ${proposal.difficultyLevel}`,
  ].filter(Boolean);
  return (
    <>
      <div>
        <h3>{name}</h3>
        {category && <p className="xs soft">{category}</p>}
      </div>
      {description && <p>{description}</p>}
      {facts.length > 0 && <p className="small soft num">{facts.join('  ')}</p>}
      {allergens && <p>⚠️ {allergens}</p>}
      <div className="recipes-sheet">
        <RecipeIngredientsList {...proposal} />
        <RecipeStepsList {...proposal} />
      </div>
      {winePairing && <p>🍷 {winePairing}</p>}
      {haccpNotes && (
        <p>
          <b>🛡️ HACCP:</b> {haccpNotes}
        </p>
      )}
    </>
  );
}

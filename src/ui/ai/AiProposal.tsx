/*
 * Draws one exchange with the AI in a Dialog, while the state of that exchange stays in the `ai`
 * object that the caller passes in. Submitting the form checks the prompt and then calls
 * `ai.ask()`; the answer returns as `ai.proposal`, which `children` draws and `accept.run`
 * receives. Every way of closing runs through one function, which settles what happens to the
 * proposal before telling the caller.
 */
import type { ReactNode } from 'react';
import { AI_MESSAGE_MAX_CHARS } from '../../core/text/aiMessage';
import { Dialog } from '../dialogs/Dialog';
import { TextAreaField } from '../fields/Field';
import { useFieldErrors } from '../fields/useFieldErrors';
import { AI_REQUEST_MISSING } from './AiMessages';
import type { AiProposalState } from './useAiProposal';

interface AiProposalProps<Proposal> {
  ai: AiProposalState<Proposal>;
  title: string;
  description?: ReactNode;
  /** Further fields of the request, above the prompt. */
  fields?: ReactNode;
  promptLabel?: string;
  placeholder?: string;
  /** True if the AI can be asked without a prompt. */
  promptOptional?: boolean;
  askLabel?: string;
  /** If undefined, the proposal is read-only, and still there when the dialog is reopened. */
  accept?: { label: string; run: (proposal: Proposal) => unknown; busy?: boolean; error?: string };
  onClose: () => void;
  children?: (proposal: Proposal) => ReactNode;
}

/** The dialog for `useAiProposal`: the request, the proposal below it, and buttons to accept it or ask again. */
export function AiProposal<Proposal>(props: AiProposalProps<Proposal>) {
  const { ai, title, description, fields, placeholder, promptOptional, accept, onClose, children } = props;
  const { promptLabel = 'La tua richiesta', askLabel = 'Genera' } = props;
  const { proposal } = ai;
  // A prompt of blanks only counts as missing, because `ask()` trims it before sending. With
  // `promptOptional` the expression is false whatever was typed.
  const { errors, check } = useFieldErrors({
    prompt: !promptOptional && !ai.prompt.trim() && AI_REQUEST_MISSING,
  });
  // Compares with undefined, so that an empty string or 0 would still be a proposal to accept.
  const canAccept = accept && proposal !== undefined;
  const isOnlyRead = children && !accept;
  const close = () => {
    // Calling `keep` without an error also clears the message of a failed refinement, so that only
    // the last good proposal is left.
    if (isOnlyRead && proposal !== undefined) ai.keep(proposal);
    else ai.discard();
    onClose();
  };

  return (
    <Dialog
      title={title}
      busy={ai.asking || accept?.busy}
      error={ai.error ?? accept?.error}
      onClose={close}
      onSubmit={() => check() && void ai.ask()}
      actions={
        <>
          <button type="button" className="button" onClick={close}>
            {ai.asking ? 'Attendi…' : 'Chiudi'}
          </button>
          <button type="submit" className={`button ${canAccept ? 'button--line' : 'button--main'}`}>
            {ai.asking ? 'Generazione…' : askLabel}
          </button>
          {canAccept && (
            <button type="button" className="button button--main" onClick={() => void accept.run(proposal)}>
              {accept.label}
            </button>
          )}
        </>
      }
    >
      {description && <p className="small soft">{description}</p>}
      {fields}
      <TextAreaField
        label={promptLabel}
        rows={3}
        maxLength={AI_MESSAGE_MAX_CHARS}
        placeholder={placeholder}
        error={errors.prompt}
        value={ai.prompt}
        onChange={ai.setPrompt}
      />
      {children && <div aria-live="polite">{proposal !== undefined && children(proposal)}</div>}
    </Dialog>
  );
}

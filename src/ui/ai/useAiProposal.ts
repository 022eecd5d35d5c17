import { useEffect, useRef, useState } from 'react';
import { parseAiApiError } from '../../core/http/errors';
import { useLatestRef } from '../../core/useLatestRef';

interface AiProposalOptions<Proposal> {
  /** What the proposal is for: a dish's id, a page. With another subject it is gone, and a late answer is dropped. */
  subject?: string | number | null;
  /** `previous` is the proposal on screen, for a request that refines it. */
  ask: (prompt: string, previous: Proposal | undefined) => Promise<Proposal>;
  /** What to say when the server gives no reason. */
  failed?: string;
  /** The sentence for an answer that is of no use, such as an empty list. */
  problemWith?: (proposal: Proposal) => string | false | undefined;
  /** For a proposal that goes straight into a form. */
  onProposal?: (proposal: Proposal) => void;
}

interface Round<Proposal> {
  subject: unknown;
  asking?: boolean;
  proposal?: Proposal;
  error?: string;
}

export type AiProposalState<Proposal> = ReturnType<typeof useAiProposal<Proposal>>;

/** Ask, wait, show, refine. Held above the dialog, it keeps the prompt while that is closed. */
export function useAiProposal<Proposal>(options: AiProposalOptions<Proposal>) {
  const { subject } = options;
  const [prompt, setPrompt] = useState('');
  const [round, setRound] = useState<Round<Proposal>>({ subject });
  if (round.subject !== subject) setRound({ subject });

  /** The one request whose answer is still wanted. */
  const wanted = useRef<object>(undefined);
  useEffect(() => () => (wanted.current = undefined), [subject]);
  const latest = useLatestRef(options);

  async function ask(): Promise<void> {
    if (wanted.current) return;
    const request = (wanted.current = {});
    const previous = round.proposal;
    setRound({ subject, proposal: previous, asking: true });

    const outcome = await options.ask(prompt.trim(), previous).then(
      (proposal) => ({ proposal, error: options.problemWith?.(proposal) || undefined }),
      (failure) => ({ proposal: undefined, error: parseAiApiError(failure, options.failed) }),
    );
    if (wanted.current !== request) return;
    wanted.current = undefined;
    const { proposal, error } = outcome;
    setRound({ subject, proposal: error ? previous : proposal, error });
    if (!error) latest.current.onProposal?.(proposal as Proposal);
  }

  return {
    prompt,
    setPrompt,
    ask,
    asking: round.asking === true,
    proposal: round.proposal,
    error: round.error,
    /** Replaces the proposal: with what the person edited, or with the unsaved rest and the reason for it. */
    keep: (proposal: Proposal, error?: string) =>
      setRound((now) => (now.subject === subject ? { subject, proposal, error } : now)),
    /** Drops the proposal, the error and an answer that is on its way. The prompt stays. */
    discard(): void {
      wanted.current = undefined;
      setRound({ subject });
    },
  };
}

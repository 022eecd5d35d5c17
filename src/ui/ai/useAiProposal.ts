import { useEffect, useRef, useState } from 'react';
import { parseAiApiError } from '../../core/http/errors';
import { useLatestRef } from '../../core/useLatestRef';

interface AiProposalOptions<Proposal> {
  /** The proposal's subject, such as a dish's ID. If it changes, the proposal and any pending answer are dropped. */
  subject?: string | number | null;
  /** `previous` is the proposal on the screen, for a request that refines it. */
  ask: (prompt: string, previous: Proposal | undefined) => Promise<Proposal>;
  /** The error message if the server gives no reason. */
  failed?: string;
  /** Returns an error message if the answer is useless, such as an empty list. */
  problemWith?: (proposal: Proposal) => string | false | undefined;
  /** Called with each new proposal, for instance to fill in a form. */
  onProposal?: (proposal: Proposal) => void;
}

interface Round<Proposal> {
  subject: unknown;
  asking?: boolean;
  proposal?: Proposal;
  error?: string;
}

export type AiProposalState<Proposal> = ReturnType<typeof useAiProposal<Proposal>>;

/** Requests and refines a proposal. If the hook is used above the dialog, the prompt survives closing it. */
export function useAiProposal<Proposal>(options: AiProposalOptions<Proposal>) {
  const { subject } = options;
  const [prompt, setPrompt] = useState('');
  const [round, setRound] = useState<Round<Proposal>>({ subject });
  if (round.subject !== subject) setRound({ subject });

  /** Identifies the request whose answer is still needed. */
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
    /** Replaces the proposal with the user's edits, or with its unsaved rest and the error. */
    keep: (proposal: Proposal, error?: string) =>
      setRound((now) => (now.subject === subject ? { subject, proposal, error } : now)),
    /** Drops the proposal, the error and any pending answer. The prompt stays. */
    discard(): void {
      wanted.current = undefined;
      setRound({ subject });
    },
  };
}

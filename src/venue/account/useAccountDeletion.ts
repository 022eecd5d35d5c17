import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { notKnown } from '../../ui/lostAnswers';
import { together, useAction } from '../../ui/useAction';
import { formatDeletionDate } from './accountModel';
import { cancelAccountDeletion, gdprStatusQuery, requestAccountDeletion } from './gdprApi';

export interface Outcome {
  text: string;
  failed?: boolean;
}

export const outcomeOf = (error?: string, done?: string): Outcome | undefined =>
  error ? { text: error, failed: true } : done ? { text: done } : undefined;

/** Each place that offers the deletion has its own words for it. */
interface DeletionWording {
  requestFailed: string;
  cancelFailed: string;
  cancelled: string;
  describe?: (error: unknown, fallback: string) => string;
}

const MAIL_SENT = "Ti abbiamo mandato un'email: la cancellazione parte solo aprendo il link che contiene.";

/** Asks for the deletion of the member's account, follows it, and takes it back. */
export function useAccountDeletion(wording: DeletionWording, readsStatus = true) {
  const client = useQueryClient();
  const { data: status, refetch } = useQuery({ ...gdprStatusQuery, enabled: readsStatus });
  const [asking, setAsking] = useState(false);
  const [reason, setReason] = useState('');
  const [requested, setRequested] = useState(false);
  const [done, setDone] = useState<string>();
  const failure = { describe: wording.describe, inPlace: true };

  function dismiss(): void {
    setAsking(false);
    setReason('');
  }

  const requesting = useAction(requestAccountDeletion, {
    ...failure,
    failed: wording.requestFailed,
    onDone() {
      dismiss();
      setRequested(true);
      setDone(MAIL_SENT);
    },
  });
  const cancelling = useAction(cancelAccountDeletion, {
    ...failure,
    failed: wording.cancelFailed,
    ifLost: {
      say: notKnown('la cancellazione è stata annullata', 'il tuo account'),
      onLost: () => void refetch(),
    },
    onDone() {
      client.setQueryData(gdprStatusQuery.queryKey, { accountDeletionPending: false });
      setDone(wording.cancelled);
    },
  });

  const state = together(requesting, cancelling);

  return {
    ...state,
    /** Undefined until the server has said. */
    pending: status?.accountDeletionPending,
    date: formatDeletionDate(status?.accountDeletionScheduledFor),
    asking,
    setAsking,
    dismiss,
    reason,
    setReason,
    requested,
    outcome: outcomeOf(state.error, done),
    done,
    setDone,
    request(sentReason = reason) {
      setDone(undefined);
      void requesting.run(sentReason);
    },
    cancel() {
      const id = status?.accountDeletionRequestId;
      if (id === undefined || id === null) return;
      setDone(undefined);
      void cancelling.run(id);
    },
  };
}

export type AccountDeletion = ReturnType<typeof useAccountDeletion>;

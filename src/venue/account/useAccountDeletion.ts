/*
 * Holds what the screens share about an account deletion: the status read from the server, the
 * form with its reason, and the last success message. A request only makes the platform send an
 * email, so its success closes the form and sets `requested`, but leaves the status as it is. A
 * cancellation does change the status, and writes it to the query cache. Both clear the old
 * message before they start.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { cancelAccountDeletion, gdprStatusQuery, requestAccountDeletion } from './gdprApi';

/** Each place that offers the deletion has its own messages. */
interface DeletionWording {
  requestFailed: string;
  cancelFailed: string;
  cancelled: string;
  describe?: (error: unknown, fallback: string) => string;
}

const MAIL_SENT = "Ti abbiamo mandato un'email: la cancellazione parte solo aprendo il link che contiene.";
/**
 * For a request whose answer never arrived. The email is the only evidence the member can check,
 * so the text sends them there before they try again.
 */
const MAIL_NOT_KNOWN =
  'Non sappiamo se la richiesta è arrivata. Guarda la tua email: se trovi il link è partita, altrimenti riprova.';

/** Requests, tracks and cancels the deletion of the member's account. */
export function useAccountDeletion(wording: DeletionWording, readsStatus = true) {
  const client = useQueryClient();
  const read = useQuery({ ...gdprStatusQuery, enabled: readsStatus });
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
    ifUnconfirmed: MAIL_NOT_KNOWN,
    onDone() {
      dismiss();
      setRequested(true);
      setDone(MAIL_SENT);
    },
  });
  // Unlike the request, a cancellation can be checked on the server: `isDone` looks for a status
  // in which no deletion is pending.
  const cancelling = useAction(cancelAccountDeletion, {
    ...failure,
    failed: wording.cancelFailed,
    isDone: confirmedBy(gdprStatusQuery, ({ accountDeletionPending }) => !accountDeletionPending),
    onDone() {
      // The cached status never goes stale by itself, so it is replaced here. The screen then
      // changes at once, without another read.
      client.setQueryData(gdprStatusQuery.queryKey, { accountDeletionPending: false });
      setDone(wording.cancelled);
    },
  });

  return {
    ...combineActions(requesting, cancelling),
    /** Whether a deletion is scheduled. Don't offer one until this is known. */
    read,
    asking,
    setAsking,
    dismiss,
    reason,
    setReason,
    requested,
    done,
    setDone,
    // Don't pass this directly as a click handler: the event would take the place of the reason.
    // Called without an argument, it sends the reason in the state.
    request(sentReason = reason) {
      setDone(undefined);
      void requesting.run(sentReason);
    },
    cancel() {
      const id = read.data?.accountDeletionRequestId;
      // Does nothing while the status is unread or carries no request. The explicit comparison
      // lets an id of 0 through.
      if (id === undefined || id === null) return;
      setDone(undefined);
      void cancelling.run(id);
    },
  };
}

export type AccountDeletion = ReturnType<typeof useAccountDeletion>;

export const READING_DELETION = { what: 'lo stato del tuo account', loading: 'Caricamento...' };

/*
 * Draws one review for staff and lets them answer it publicly or report it. The reply being
 * written and the reason for a report are kept in session state under the review's id, so each
 * review has its own drafts. Saving a reply first reads the reviews again and compares the stored
 * reply with the one the user started from, so that a colleague's newer answer isn't overwritten
 * unnoticed. A report runs as a separate action and doesn't touch the reply.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { WordedError } from '../../core/http/errors';
import { formatDateTimeSecondsIt } from '../../core/text/dates';
import type { DishReview } from '../../ordering/feedback/dishReviewsModel';
import { TextAreaField } from '../../ui/fields/Field';
import { useSessionState } from '../../ui/forms/useSessionState';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { takeFocus } from '../../ui/takeFocus';
import { useAction } from '../../ui/writing/useAction';
import {
  isReplied,
  replyToReview,
  REPORT_NOT_KNOWN,
  REPORTED,
  reportOf,
  reportReview,
  REPORTS_KEY,
  reviewsOfDishQuery,
} from './reviewsApi';

/**
 * A reply being written. Both fields start out equal, so a difference between them means that
 * there is something to save. Null instead of a `Reply` means that the field is closed.
 */
interface Reply {
  text: string;
  /** The stored reply that this one replaces. */
  over: string;
}

/** A review on desktop, with the venue's reply and a field to report the review. */
export function ReviewEntry({
  review: { id, comment, createdAt, ownerReply },
  dishId,
}: {
  review: DishReview;
  dishId: number;
}) {
  const client = useQueryClient();
  // The reply is kept while staff look at another page, such as the order that the review is about.
  const [reply, keepReply] = useSessionState<Reply | null>(
    `review-reply-${id}`,
    null,
    (now) => now !== null && now.text !== now.over,
  );
  // Replaces the whole draft. Code that runs after an await should use `keepReply` with a function
  // instead, to build on what was typed in the meantime.
  const setReply = (next: Reply | null) => keepReply(() => next);
  // Stays false when a kept draft opens the field on arrival, so that focus moves there only after
  // the user pressed the button.
  const [isOpening, setOpening] = useState(false);
  const [reason, keepReason] = useSessionState(`review-report-${id}`, '');

  async function send(text: string): Promise<void> {
    // Reads the current reviews instead of using `ownerReply`, which may be older than a
    // colleague's answer.
    const reviews = await fetchNow(client, reviewsOfDishQuery(dishId));
    const now = reviews.find((review) => review.id === id)?.ownerReply ?? '';
    // Stops only for a reply that the user hasn't seen. If the draft started from nothing, the
    // user typed «Grazie» and a colleague saved «Ciao», then «Ciao» differs from both: it becomes
    // the new `over` and the user is told. The next press finds `now` equal to `over` and saves. A
    // stored reply equal to the user's own text, as after an attempt whose answer was lost, is no
    // conflict.
    if (now !== reply?.over && now !== text.trim()) {
      // Keep what the user has typed in the meantime.
      keepReply((typed) => typed && { ...typed, over: now });
      throw new WordedError(
        `Nel frattempo la risposta è cambiata${now && `: «${now}»`}. Premi di nuovo per sostituirla con la tua.`,
      );
    }
    await replyToReview(dishId, id, text);
  }
  const replying = useAction(send, {
    failed: 'Impossibile salvare la risposta. Riprova.',
    // Compares with the text that this run was given, not with the draft, which may have changed
    // since.
    isDone: (reader, text) => isReplied(dishId, id, text)(reader),
    // Closes the field and drops the draft; after a failure the draft stays for another attempt.
    onDone: () => setReply(null),
  });
  const sendOnce = useSendOnce();
  // The reason is optional and is sent as typed, even if empty. Afterwards both the venue's
  // reports and this dish's reviews are refreshed.
  const reporting = useAction(() => sendOnce(() => reportReview(id, reason), reportOf(id)), {
    failed: 'Non è stato possibile inviare la segnalazione.',
    done: REPORTED,
    ifUnconfirmed: REPORT_NOT_KNOWN,
    refresh: [REPORTS_KEY, reviewsOfDishQuery(dishId).queryKey],
    // Cleared only on success, so that a failed report doesn't cost the user the text.
    onDone: () => keepReason(() => ''),
  });

  return (
    <>
      {comment && <p className="feedback-entry__words">{comment}</p>}
      <p className="xs soft">{formatDateTimeSecondsIt(createdAt)}</p>
      {reply === null ? (
        <>
          {ownerReply && (
            <p className="feedback-entry__words">
              <strong>La tua risposta:</strong> {ownerReply}
            </p>
          )}
          <div>
            <button
              type="button"
              className="button button--line button--small"
              onClick={() => {
                // Set in the same press that opens the field, so that the field already has
                // `takeFocus` as its ref when it appears.
                setOpening(true);
                // Starts from the stored reply, so editing changes the existing text and `over`
                // records what was on screen. Without a stored reply both are empty.
                setReply({ text: ownerReply ?? '', over: ownerReply ?? '' });
              }}
            >
              {ownerReply ? 'Modifica risposta' : 'Rispondi'}
            </button>
          </div>
        </>
      ) : (
        <>
          <TextAreaField
            ref={isOpening ? takeFocus : undefined}
            label="Risposta pubblica"
            rows={2}
            maxLength={500}
            value={reply.text}
            onChange={(text) => setReply({ ...reply, text })}
          />
          <div className="cluster">
            <button
              type="button"
              className="button button--main button--small"
              disabled={replying.busy}
              onClick={() => void replying.run(reply.text)}
            >
              {replying.busy ? 'Salvataggio…' : 'Salva risposta'}
            </button>
            <button
              type="button"
              className="button button--small"
              disabled={replying.busy}
              onClick={() => setReply(null)}
            >
              Annulla
            </button>
          </div>
        </>
      )}
      <div className="feedback-entry__report">
        <input
          className="input"
          aria-label="Motivo segnalazione (facoltativo)"
          placeholder="Motivo segnalazione (facoltativo)"
          value={reason}
          onChange={({ target }) => keepReason(() => target.value)}
        />
        <button
          type="button"
          className="button button--danger button--plain"
          disabled={reporting.busy}
          onClick={() => void reporting.run()}
        >
          Segnala
        </button>
      </div>
    </>
  );
}

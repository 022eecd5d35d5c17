import { useState } from 'react';
import { formatNumericDateIt } from '../../core/text/dates';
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

/** A review on the desk: what it says, the venue's reply, and the line to report it. */
export function ReviewEntry({
  review: { id, comment, createdAt, ownerReply },
  dishId,
}: {
  review: DishReview;
  dishId: number;
}) {
  // A careful answer is worth a look at the order it is about.
  const [reply, keepReply] = useSessionState<string | null>(`review-reply-${id}`, null);
  const setReply = (next: string | null) => keepReply(() => next);
  const [isOpening, setOpening] = useState(false);
  const [reason, setReason] = useState('');
  const replying = useAction((text: string) => replyToReview(dishId, id, text), {
    failed: 'Impossibile salvare la risposta. Riprova.',
    isDone: (client, text) => isReplied(dishId, id, text)(client),
    onDone: () => setReply(null),
  });
  const sendOnce = useSendOnce();
  const reporting = useAction(() => sendOnce(() => reportReview(id, reason), reportOf(id)), {
    failed: 'Non è stato possibile inviare la segnalazione.',
    done: REPORTED,
    ifUnconfirmed: REPORT_NOT_KNOWN,
    refresh: [REPORTS_KEY, reviewsOfDishQuery(dishId).queryKey],
    onDone: () => setReason(''),
  });

  return (
    <>
      {comment && <p className="feedback-entry__words">{comment}</p>}
      {/* Guests are promised that it is anonymous. With its minute, the list of orders would tell whose it is. */}
      <p className="xs soft">{formatNumericDateIt(createdAt)}</p>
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
                setOpening(true);
                setReply(ownerReply ?? '');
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
            value={reply}
            onChange={setReply}
          />
          <div className="cluster">
            <button
              type="button"
              className="button button--main button--small"
              disabled={replying.busy}
              onClick={() => void replying.run(reply)}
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
          onChange={({ target }) => setReason(target.value)}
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

/*
 * Renders one review with its published reply and at most one open form, for either a reply or a
 * removal. Which form is open and what it contains come from the draft passed in, while this
 * component holds only the focus flag and the state of the running action. A click on the send
 * button checks the text, runs the matching API call and, on success, closes the draft. The API
 * functions update the cached list, which is how the new reply or state comes back as a changed
 * review.
 */
import { useState, type ReactNode } from 'react';
import { joinWithDots } from '../../core/text/values';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { Stars } from '../../ui/Stars';
import { takeFocus } from '../../ui/takeFocus';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { isRemoved, isReplyStored, removeReview, replyToReview } from './hotelReviewsApi';
import { isReviewVisible, type HotelReview } from './reviewsModel';
import type { ReviewDraft, ReviewForm } from './useReviewDrafts';
import '../../styles/hotel/reception.css';

interface FormTexts {
  label: string;
  placeholder?: string;
  hint?: string;
  send: string;
  sending: string;
  failed: string;
}

export type ReviewFormTexts = Record<ReviewForm, FormTexts>;

/**
 * The describe option goes to useAction unchanged, so the parent decides on it.
 */
interface ReviewCardProps extends Pick<ActionOptions<[], void>, 'describe'> {
  review: HotelReview;
  draft: ReviewDraft;
  texts: ReviewFormTexts;
  /**
   * The caller chooses this text, but its colour follows the review's visibility, so the two must
   * agree.
   */
  badge: string;
  /** More about the review, shown between its author and its text. */
  details?: ReactNode;
  /** Called after a reply or a removal, with true if it succeeded. */
  onEnded?: (worked: boolean) => void;
}

/** Shows a review, which the owner can reply to or remove, on desktop and phone. */
export function ReviewCard({ review, draft, texts, badge, details, describe, onEnded }: ReviewCardProps) {
  const { form, text, write, close } = draft;
  const isRemoval = form === 'removal';
  // Starts as false, so a form that is already open when the card mounts, such as a draft kept
  // from before, doesn't pull the focus to itself. Only opening a form on this card sets it.
  const [isOpening, setOpening] = useState(false);
  // With no form open, the reply texts merely stand in so that there is something to read from.
  // None of the labels is rendered then.
  const { label, placeholder, hint, send, sending, failed } = texts[form ?? 'reply'];
  const { run, busy, error, clearError } = useAction(
    () => (isRemoval ? removeReview(review.id, text) : replyToReview(review, text)),
    {
      // Both checks are called with the same three arguments. The one for removals ignores the
      // text, because a removed review counts as done whatever its reason.
      isDone: (client) => (isRemoval ? isRemoved : isReplyStored)(client, review.id, text),
      failed,
      describe,
      inPlace: true,
      onDone: close,
    },
  );
  // Only a removal needs a text. For a reply the expression is false, hence no error, because
  // sending a blank reply deletes the existing one.
  const { errors, check } = useFieldErrors({
    text: isRemoval && !text.trim() && 'Scrivi perché la recensione va tolta.',
  });
  const isVisible = isReviewVisible(review);
  // An empty name counts as missing too, which is why this tests for any falsy value and not just
  // for null.
  const author = review.guestName || 'Ospite anonimo';

  // Clears the failure of an earlier attempt before showing the form. The first write for a review
  // leaves the draft marked as not typed, so prefilled text isn't taken for the user's work. The
  // next write, from typing, marks it as typed.
  function open(next: ReviewForm, initial: string): void {
    clearError();
    setOpening(true);
    write(next, initial);
  }

  // Disabling the fieldset blocks all its buttons and inputs at once while a save runs. A removed
  // review keeps its reply button but loses the removal button. A reply starts from the published
  // text and a removal from an empty one.
  return (
    <fieldset className="reception__card" aria-label={author} data-removed={!isVisible} disabled={busy}>
      <div className="cluster">
        <Stars rating={review.ratingOverall} />
        <strong>{joinWithDots(author, review.roomTypeName)}</strong>
        <span className={`state state--${isVisible ? 'success' : 'warning'}`}>{badge}</span>
      </div>
      {details}
      {review.comment && <p>“{review.comment}”</p>}
      {!isVisible && review.removedReason && <p className="soft">Rimossa: {review.removedReason}</p>}
      {review.ownerReply && (
        <p className="reception__reply">
          <strong>La tua risposta:</strong> {review.ownerReply}
        </p>
      )}
      {form ? (
        <>
          <TextAreaField
            ref={isOpening ? takeFocus : undefined}
            label={label}
            placeholder={placeholder}
            hint={hint}
            rows={isRemoval ? 2 : 3}
            error={errors.text}
            value={text}
            onChange={(typed) => write(form, typed)}
          />
          <FailureLine>{error}</FailureLine>
          <div className="cluster">
            <button type="button" className="button" onClick={close}>
              Annulla
            </button>
            <button
              type="button"
              className={`button button--${isRemoval ? 'danger' : 'main'}`}
              onClick={() => check() && void run().then(onEnded)}
            >
              {busy ? sending : send}
            </button>
          </div>
        </>
      ) : (
        <div className="cluster">
          <button
            type="button"
            className="button button--line"
            onClick={() => open('reply', review.ownerReply ?? '')}
          >
            {review.ownerReply ? 'Modifica risposta' : 'Rispondi'}
          </button>
          {isVisible && (
            <button
              type="button"
              className="button button--plain button--danger"
              onClick={() => open('removal', '')}
            >
              Rimuovi
            </button>
          )}
        </div>
      )}
    </fieldset>
  );
}

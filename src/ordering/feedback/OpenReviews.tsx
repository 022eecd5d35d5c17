/*
 * Renders the loaded reviews of one dish, and below them a form whose state lives in
 * `useDishReviews`. The form's button doesn't send anything yet: it opens the PIN dialog, whose
 * submit runs the actual send with the PIN. Success closes the dialog and resets the draft, while
 * a failure shows in the dialog.
 */
import { formatShortDateIt } from '../../core/text/dates';
import { asArray } from '../../core/text/values';
import { Skeleton } from '../../ui/reading/AsyncView';
import { Stars } from '../../ui/Stars';
import { PagedList } from '../../ui/reading/PagedList';
import { DropdownField, TextAreaField } from '../../ui/fields/Field';
import type { DishReview } from './dishReviewsModel';
import { OrderPinDialog } from '../table/OrderPinDialog';
import type { TableLink } from '../tableLink';
import { averageText } from './ReviewsToggle';
import { useDishReviews } from './useDishReviews';

/**
 * Must contain the draft's initial rating, which is 5, or the dropdown would start with a value it
 * doesn't offer.
 */
const RATINGS = [5, 4, 3, 2, 1];
const LONGEST_COMMENT = 500;

/** The reviews of a dish, with a form for the guest's own. */
export default function OpenReviews({ link, dishId }: { link: TableLink; dishId: number }) {
  const panel = useDishReviews(link, dishId);
  const { data } = panel;
  // Data is tested before the error, so reviews that are already loaded stay visible if a later
  // refresh fails.
  if (!data) return panel.isError ? <p role="alert">Impossibile caricare le recensioni.</p> : <Skeleton />;
  // Only an explicit `false` switches reviews off; a missing flag counts as on. The tests of
  // `canSubmit` and `reviewsTextEnabled` below follow the same rule.
  if (data.reviewsEnabled === false) return <p>Le recensioni non sono attive per questo locale.</p>;
  const reviews = asArray<DishReview>(data.reviews);
  return (
    <>
      <p>
        ★ {averageText(data)} — <strong>{data.reviewCount ?? 0}</strong> recensioni
      </p>
      {reviews.length === 0 && <p className="soft">Nessuna recensione ancora. Sii il primo!</p>}
      <PagedList items={reviews}>
        {(shown) => (
          <ul className="reviews__list">
            {shown.map((review) => (
              <Review key={review.id} review={review} />
            ))}
          </ul>
        )}
      </PagedList>
      {data.canSubmit !== false && <ReviewForm panel={panel} takesText={data.reviewsTextEnabled !== false} />}
    </>
  );
}

/**
 * A review may consist of stars alone: a null or empty comment or reply leaves no blank paragraph.
 */
function Review({ review: { rating, comment, createdAt, ownerReply } }: { review: DishReview }) {
  return (
    <li>
      <Stars rating={rating} />{' '}
      <time className="soft xs" dateTime={createdAt}>
        {formatShortDateIt(createdAt)}
      </time>
      {comment && <p>{comment}</p>}
      {ownerReply && (
        <p className="reviews__reply">
          <strong>Risposta del ristorante:</strong> {ownerReply}
        </p>
      )}
    </li>
  );
}

interface ReviewFormProps {
  panel: ReturnType<typeof useDishReviews>;
  /**
   * If false, the comment field is left out. `useDishReviews` tests the same flag when sending, so
   * a comment left in the draft isn't sent unseen.
   */
  takesText: boolean;
}

/**
 * Disabling the fieldset locks its fields and the button together, so the draft can't change while
 * it is being sent.
 */
function ReviewForm({ panel, takesText }: ReviewFormProps) {
  return (
    <fieldset className="reviews__form" disabled={panel.sending.busy}>
      <legend>Lascia una recensione anonima</legend>
      <DropdownField
        label="Voto"
        value={panel.rating}
        onChange={(value) => panel.change({ rating: Number(value) })}
      >
        {RATINGS.map((rating) => (
          <option key={rating} value={rating}>
            {rating} stelle
          </option>
        ))}
      </DropdownField>
      {takesText ? (
        <TextAreaField
          label="Commento"
          rows={2}
          maxLength={LONGEST_COMMENT}
          placeholder="Commento facoltativo"
          value={panel.comment}
          onChange={(comment) => panel.change({ comment })}
        />
      ) : (
        <p className="soft small">Solo voto a stelle (nessun testo).</p>
      )}
      <button type="button" className="button button--line" onClick={panel.askPin}>
        {panel.sending.busy ? 'Invio…' : 'Invia recensione'}
      </button>
      {panel.isAskingPin && (
        <OrderPinDialog
          hint="Inserisci il PIN a 6 cifre (come per l'ordine):"
          sending={panel.sending.busy}
          error={panel.sending.error}
          onSubmit={panel.sending.run}
          onClose={panel.stopAsking}
        />
      )}
    </fieldset>
  );
}

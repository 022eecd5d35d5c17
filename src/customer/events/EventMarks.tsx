/*
 * Draws the attendance and the like of an event. Each takes its state and its toggle from
 * useEventMark and builds a button from them, or a sign-in link for visitors who aren't signed in.
 * MarkRow then sets that control beside the count and a possible error.
 */
import type { ReactNode } from 'react';
import { Link } from '../../ui/Link';
import { HeartIcon } from '../place/FavoriteButton';
import { ErrorNote } from '../portalNotes';
import { attendeeCountText, likeCountText, type PublicEvent } from './eventsModel';
import { ATTENDANCE, LIKE, useEventMark } from './useEventMark';

export function PartecipaEvento({ evento }: { evento: PublicEvent }) {
  // Only true counts as ended, so a missing value leaves attending open.
  const ended = evento.ended === true;
  const { signedIn, signInLink, on, count, toggle, busy, error } = useEventMark(
    ATTENDANCE,
    evento.id,
    evento.customerAttendeeCount,
    ended,
  );

  function control(): ReactNode {
    if (ended) return null;
    if (!signedIn)
      return (
        signInLink && (
          <Link className="button button--main" {...signInLink}>
            Partecipa
          </Link>
        )
      );
    // As long as on is undefined, the customer's own mark isn't known. The button then stays
    // disabled and is announced as busy, since there is no known state to reverse.
    return (
      <>
        {on && <strong className="bk-event__attending">Partecipi ✓</strong>}
        <button
          type="button"
          className={`button button--${on ? 'line' : 'main'}`}
          disabled={busy || on === undefined}
          aria-busy={on === undefined}
          onClick={toggle}
        >
          {busy ? 'Attendi…' : on ? 'Non partecipo più' : 'Partecipa'}
        </button>
      </>
    );
  }

  return <MarkRow control={control()} count={attendeeCountText(count)} error={error} />;
}

export function MiPiaceEvento({ evento }: { evento: PublicEvent }) {
  const { signedIn, signInLink, on, count, toggle, busy, error } = useEventMark(
    LIKE,
    evento.id,
    evento.customerLikeCount,
  );
  const face = (
    <>
      <HeartIcon pieno={on === true} /> Mi piace
    </>
  );
  // Unlike disabled, aria-disabled lets the button keep the focus while a change is being saved.
  // It doesn't hold back clicks, which still reach toggle.
  const control = signedIn ? (
    <button
      type="button"
      className="button button--line"
      aria-label={`${on ? 'Togli il Mi piace' : 'Mi piace'}: ${evento.title}`}
      aria-pressed={on === true}
      aria-disabled={busy || on === undefined}
      aria-busy={on === undefined}
      onClick={toggle}
    >
      {face}
    </button>
  ) : (
    signInLink && (
      <Link className="button button--line" {...signInLink}>
        {face}
      </Link>
    )
  );
  return <MarkRow control={control} count={likeCountText(count)} error={error} />;
}

function MarkRow({
  control,
  count,
  error,
}: {
  control: ReactNode;
  count: string;
  error: string | undefined;
}) {
  // Leaves out the whole row instead of an empty box, for example when an ended event has no
  // control, an empty count text and no error.
  if (!control && !count && !error) return null;
  return (
    <div className="bk-event__mark">
      {control}
      <span className="small soft" aria-live="polite">
        {count}
      </span>
      <ErrorNote>{error}</ErrorNote>
    </div>
  );
}

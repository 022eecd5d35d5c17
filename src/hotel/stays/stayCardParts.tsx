/*
 * Provides the pieces that the stay cards share: the billing badge, contact links, dates and a
 * confirmation question. They hold no state: the card decides when the question is shown, and
 * reacts to both answers through callbacks.
 */
import type { ReactNode } from 'react';
import { mailHref, telHref } from '../../core/page/contactLinks';
import { formatDateTimeIt } from '../../core/text/dates';
import { bringIntoView } from '../../ui/bringIntoView';
import { takeFocus } from '../../ui/takeFocus';
import type { HotelStay } from './staysModel';

const UNIT_BADGES = {
  NIGHTLY: { label: 'NOTTURNO', className: 'state' },
  DAILY: { label: 'GIORNALIERO', className: 'state state--info' },
  HOURLY: { label: 'ORARIO', className: 'state state--violet' },
};

export function UnitBadge({ stay }: { stay: HotelStay }) {
  // A billing unit that isn't in the table gives undefined, and then no badge is rendered.
  const badge = UNIT_BADGES[stay.billingUnit];
  return badge && <span className={badge.className}>{badge.label}</span>;
}

/**
 * A missing or empty phone number or email address simply leaves out its link.
 */
export const Contacts = ({ stay: { guestName, guestPhone, guestEmail } }: { stay: HotelStay }) => (
  <>
    {guestPhone && (
      <a href={telHref(guestPhone)} aria-label={`Chiama ${guestName} al ${guestPhone}`}>
        ☎ {guestPhone}
      </a>
    )}
    {guestEmail && (
      <a href={mailHref(guestEmail)} aria-label={`Scrivi a ${guestName} all'indirizzo ${guestEmail}`}>
        ✉ {guestEmail}
      </a>
    )}
  </>
);

export const StayDates = ({ stay }: { stay: HotelStay }) => (
  <p className="soft">
    {formatDateTimeIt(stay.checkinAt)} → {formatDateTimeIt(stay.checkoutAt)}
  </p>
);

interface QuestionProps {
  children: ReactNode;
  yes: string;
  /**
   * Replaces the visible text of the yes button for screen readers, so it has to name the action
   * and the guest by itself.
   */
  yesLabel: string;
  /**
   * May return a promise, which is ignored here. Failures have to be handled by the action that is
   * passed in.
   */
  onYes: () => unknown;
  onNo: () => void;
}

/** Asks for confirmation in place of the card's buttons. */
export const Question = ({ children, yes, yesLabel, onYes, onNo }: QuestionProps) => (
  <div ref={bringIntoView} className="hotel-board__question">
    <p role="alert">{children}</p>
    <div className="hotel-board__actions">
      <button ref={takeFocus} type="button" className="button button--small" onClick={onNo}>
        No, torna indietro
      </button>
      <button
        type="button"
        className="button button--small button--danger"
        aria-label={yesLabel}
        onClick={() => void onYes()}
      >
        {yes}
      </button>
    </div>
  </div>
);

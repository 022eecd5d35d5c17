/*
 * Shows one reservation as a list entry, with its badges, actions, details and dishes. The same
 * reservation object is handed to each part, and the payment badge and the dishes leave themselves
 * out when they have nothing to show. Tip and discount arrive in cents, but dish prices arrive in
 * euros and are converted before formatting.
 */
import type { ReactNode } from 'react';
import { badgePagamentoPrenotazione } from '../../cassa/deposits/caparraVersata';
import { telHref } from '../../core/page/contactLinks';
import { eurosToCents, formatEuroPoint } from '../../core/text/money';
import { useIsSwitchedOff } from '../../service/tables/useIsSwitchedOff';
import { shortTime } from '../booking/bookingDays';
import type { Reservation } from '../records/reservationRecords';
import {
  isClosed,
  MENU_CHOICE_TIMING_LABELS,
  RESERVATION_STATUS_CLASSES,
  RESERVATION_STATUS_LABELS,
} from '../reservationsModel';
import { ReservationActions } from './ReservationActions';

/**
 * A new receipt status needs an entry here to become visible on the card.
 */
const RECEIPT_BADGES: Record<string, { label: string; className: string }> = {
  ISSUED: { label: '🧾 Scontrino emesso', className: 'state' },
  CANCELLED: { label: '🧾 Scontrino annullato', className: 'state' },
  FAILED: { label: '⚠ Scontrino fallito', className: 'state state--danger' },
};

export function ReservationCard({ reservation, today }: { reservation: Reservation; today: string }) {
  const { guestName, status, menuEventTitle, notes } = reservation;
  // A missing status, or one without an entry in the table, finds nothing, and the badge is left
  // out.
  const receipt = RECEIPT_BADGES[reservation.receiptStatus ?? ''];
  return (
    <li className="reservation">
      <b className="reservation__time num">{shortTime(reservation.reservationTime)}</b>
      <div className="reservation__head">
        <b className="reservation__name">{guestName || 'Senza nome'}</b>
        <span className={RESERVATION_STATUS_CLASSES[status]}>{RESERVATION_STATUS_LABELS[status]}</span>
        {menuEventTitle && (
          <span className="state state--violet" title="Prenotazione da pagina evento">
            Evento: {menuEventTitle}
          </span>
        )}
        <PaymentBadge reservation={reservation} />
        {receipt && <span className={receipt.className}>{receipt.label}</span>}
      </div>
      <ReservationActions reservation={reservation} today={today} />
      <Details reservation={reservation} />
      <ChosenDishes reservation={reservation} />
      {notes && <p className="reservation__line">Note: {notes}</p>}
    </li>
  );
}

/**
 * The separator is part of the result, so the text can be appended directly to a label. A tip of
 * 250 cents adds " · mancia " and the formatted amount, while null, 0 and negative amounts add
 * nothing.
 */
const extra = (name: string, cents: number | null | undefined) =>
  cents && cents > 0 ? ` · ${name} ${formatEuroPoint(cents)}` : '';

function PaymentBadge({ reservation }: { reservation: Reservation }) {
  // A refunded payment returns early with a neutral look and without tip or discount. Other kinds
  // of badge get the success look and both extras.
  const badge = badgePagamentoPrenotazione(reservation);
  if (!badge) return null;
  if (badge.kind === 'refunded') return <span className="state">{badge.label}</span>;
  return (
    <span className="state state--success">
      {badge.label + extra('mancia', reservation.tipAmountCents) + extra('sconto', reservation.discountCents)}
    </span>
  );
}

function Details({ reservation }: { reservation: Reservation }) {
  const { guestPhone, tableId, tableNumber, menuChoiceTiming: timing } = reservation;
  // Hooks have to run in the same order on every render, so a closed reservation passes null
  // instead of skipping the call.
  const isTableOff = useIsSwitchedOff(isClosed(reservation) ? null : tableId);
  // The order here is the order on the card. Empty values are filtered out below, which also
  // removes a guest count of 0. Without a table id the table row disappears, but an id without a
  // number shows "(non trovato)". A menu timing that has no label is shown as its raw code.
  const details: Record<string, ReactNode> = {
    Coperti: reservation.guestsCount,
    Tel: guestPhone && <a href={telHref(guestPhone)}>{guestPhone}</a>,
    Email: reservation.guestEmail,
    Tavolo:
      tableId != null &&
      (tableNumber == null ? '(non trovato)' : `n. ${tableNumber}${isTableOff ? ' (disattivato)' : ''}`),
    'Menu fisso': reservation.fixedMenuName,
    Menu: timing && (MENU_CHOICE_TIMING_LABELS[timing] ?? timing),
  };
  return (
    <dl className="reservation__line reservation__details">
      {Object.entries(details)
        .filter(([, value]) => value)
        .map(([label, value]) => (
          <div key={label}>
            <dt>{label}:</dt> <dd>{value}</dd>
          </div>
        ))}
    </dl>
  );
}

function ChosenDishes({ reservation }: { reservation: Reservation }) {
  // Missing dishes count as an empty list. An empty list is worth a message only for a PRE_ORDER,
  // where a choice was expected; otherwise nothing is rendered.
  const dishes = reservation.selectedDishes ?? [];
  const isPreOrder = reservation.menuChoiceTiming === 'PRE_ORDER';
  if (dishes.length === 0)
    return (
      isPreOrder && (
        <div className="reservation__line reservation__dishes">
          <b>Menu indicato online</b>
          <p>Nessuna voce selezionata.</p>
        </div>
      )
    );
  // A dish without a quantity counts as one. The price is per piece and isn't multiplied: 2 dishes
  // at 12.5 show 2× and the formatted 1250 cents. A price of 0 is still shown, and only a missing
  // one is left out.
  return (
    <div className="reservation__line reservation__dishes">
      <b>{isPreOrder ? 'Voci indicate online' : 'Preferenze / voci segnalate'}</b>
      {dishes.map(({ id, name, quantity, price }) => (
        <p key={id}>
          <b>{quantity ?? 1}×</b> {name}
          {price != null && ` — ${formatEuroPoint(eurosToCents(price))} cad.`}
        </p>
      ))}
    </div>
  );
}

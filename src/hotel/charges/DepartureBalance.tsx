/*
 * Shows reception the parts of a departing guest's account and the resulting balance, read from
 * the same charges query as the room bills. `DepartureBalance` loads the lines, `Sums` passes them
 * with the stay to `departureSums`, and `BalanceRow` shows the result. `useIsBalanceComing`
 * watches that query's key, so a refetch started by another component counts as loading too.
 */
import { useIsFetching, useQuery } from '@tanstack/react-query';
import { Fragment } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { formatDateIt, todayInRome } from '../../core/text/dates';
import { displayEuroCents } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import type { HotelStay } from '../stays/staysModel';
import { BalanceRow } from './BalanceRow';
import { chargesQuery } from './chargesApi';
import { departureSums, type HotelCharge } from './chargesModel';
import { ReceiptButton } from './ReceiptButton';
import '../../styles/hotel/reception.css';

/** True while the balance is loading. The check-out has to wait for it. */
export const useIsBalanceComing = (stay: HotelStay | undefined) =>
  useIsFetching({ queryKey: chargesQuery(stay?.id ?? 0).queryKey }) > 0;

/** Shows what to collect from the guest, or to refund, next to the check-out button. */
export function DepartureBalance({ stay }: { stay: HotelStay }) {
  const mayRead = useAuth().hasPermission('HOTEL_CHARGES');
  // Without the permission the query stays off, so it doesn't keep `useIsBalanceComing` true. The
  // hook still has to run before the early return below, because React needs the same hooks at
  // every render.
  const charges = useQuery({ ...chargesQuery(stay.id), enabled: mayRead });
  if (!mayRead)
    return (
      <p className="help">
        Il conto lo vede chi ha il permesso «Conto camera»: prima del check-out chiedi se è saldato.
      </p>
    );
  return (
    <AsyncView query={charges} what="il conto della camera">
      {(lines) => (
        <>
          <Sums stay={stay} lines={lines} />
          {lines.length > 0 && <ReceiptButton stay={stay} />}
        </>
      )}
    </AsyncView>
  );
}

function Sums({ stay, lines }: { stay: HotelStay; lines: HotelCharge[] }) {
  // Compares text, which works because year-month-day order is also alphabetical order. On the
  // check-out day itself this is false.
  const isEarly = todayInRome() < stay.checkoutAt.slice(0, 10);
  const { chargesCents, roomCents, taxCents, paidCents, balanceCents, hasNightsAhead } = departureSums(
    stay,
    lines,
    isEarly,
  );
  // The room and tax parts hold only what the bill's lines don't cover. A forgotten check-in with
  // 200 € for the room, 8 € of tax and 50 € paid online gives three rows and a balance of 158 €.
  // The rows don't add up to the balance when `departureSums` raises a negative one to 0.
  const parts = [
    { label: 'Conto camera', cents: chargesCents },
    { label: 'Pernottamento', cents: roomCents },
    { label: 'Tassa di soggiorno', cents: taxCents },
    { label: 'Pagato online', cents: paidCents, sign: '−' },
  ].filter(({ cents }) => cents > 0);
  return (
    <>
      <dl className="reception__sums reception__sums--leaving">
        {parts.length > 1 &&
          parts.map(({ label, cents, sign }) => (
            <Fragment key={label}>
              <dt>{label}</dt>
              <dd>
                {sign}
                {displayEuroCents(cents)}
              </dd>
            </Fragment>
          ))}
        <BalanceRow cents={balanceCents} className="reception__balance" />
      </dl>
      {hasNightsAhead && (
        <p className="help">
          Il conto comprende tutto il soggiorno, fino al {formatDateIt(stay.checkoutAt)}.
        </p>
      )}
    </>
  );
}

/*
 * Draws the parts of the cash desk report that aren't tables: key figures, receipt counts, open
 * and cancelled payments, and a bar for each day. The components take their amounts from the
 * report and format cents only when they display them. Two small helpers draw a labelled figure
 * and a list of counters, so that the sections look alike. Only the totals need something more,
 * the venue's categories, to say what the report leaves out.
 */
import type { ReactNode } from 'react';
import { formatDayAndTimeIt, formatDayMonthIt } from '../../core/text/dates';
import { displayEuroCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { barWidth, notCounted, type CassaReport, type DayTakings } from './reportModel';

/**
 * The gross amount excludes tips, so the total adds them: 10000 and 500 cents are shown as 105
 * euros. Refunds arrive as a positive amount and get a minus sign only if there is at least one,
 * which avoids a negative zero.
 */
export function ReportTotals({ report: { totals, refunded } }: { report: CassaReport }) {
  // The venue may still be loading. notCounted accepts undefined categories, so the figures don't
  // have to wait for it.
  const { data: venue } = useRestaurantMe();
  return (
    <div className="stack">
      <dl className="key-figures">
        <Figure label="Totale incassato" value={displayEuroCents(totals.grossCents + totals.tipCents)} />
        <Figure label="Mance" value={displayEuroCents(totals.tipCents)} />
        <Figure label="Netto stimato" value={displayEuroCents(totals.netCents)} note="al netto di rimborsi" />
        <Figure
          label="Rimborsi"
          value={`${refunded.count > 0 ? '−' : ''}${displayEuroCents(refunded.grossCents)}`}
          note={pluralize(refunded.count, 'pagamento rimborsato', 'pagamenti rimborsati')}
        />
        <Figure label="N° pagamenti" value={totals.count} />
      </dl>
      <p className="small soft">{notCounted(venue?.businessCategories)}</p>
    </div>
  );
}

/**
 * `value` is a ReactNode because the number of payments is passed as a plain number, while amounts
 * are already formatted text.
 */
const Figure = ({ label, value, note }: { label: string; value: ReactNode; note?: string }) => (
  <div>
    <dt>{label}</dt>
    <dd>
      {value}
      {note && <span className="cassa-report__note">{note}</span>}
    </dd>
  </div>
);

/**
 * The failure badge appears only above zero. The errors listed are the recent ones sent by the
 * server, so there may be fewer of them than the failed count. Their key joins payment and time,
 * because the same payment can fail more than once.
 */
export function ReceiptCounts({ receipts }: Pick<CassaReport, 'receipts'>) {
  const { issued, failed, pending, cancelled, recentErrors } = receipts;
  return (
    <section className="stack">
      <h2 className="cluster">
        Scontrini digitali {failed > 0 && <span className="state state--danger">⚠ {failed} falliti</span>}
      </h2>
      <div className="card">
        <Counters counts={{ Emessi: issued, Falliti: failed, 'In corso': pending, Annullati: cancelled }} />
        {recentErrors.map(({ paymentRequestId, orderId, errorMessage, createdAt }) => (
          <p key={`${paymentRequestId} ${createdAt}`} className="field__error">
            <b>{orderId == null ? `Pagamento #${paymentRequestId}` : `Ordine #${orderId}`}</b> {errorMessage}{' '}
            <span className="soft num">{formatDayAndTimeIt(createdAt)}</span>
          </p>
        ))}
      </div>
    </section>
  );
}

/**
 * Two different counts are called `cancelled`: the report's own is for payments, and the one
 * inside `receipts` is for receipts. The labels keep them apart.
 */
export function OpenAndCancelled({ report: { pending, cancelled, receipts } }: { report: CassaReport }) {
  const counts = {
    'In attesa': `${pending.count} (${displayEuroCents(pending.grossCents)})`,
    'Pagamenti annullati': cancelled.count,
    'Scontrini annullati': receipts.cancelled,
  };
  return (
    <section className="stack">
      <h2>In attesa e annullati</h2>
      <div className="card">
        <Counters counts={counts} />
      </div>
    </section>
  );
}

/**
 * The label is both the key of the object and the React key, so two counters in a list can't share
 * one. They appear in the order in which the caller wrote them.
 */
const Counters = ({ counts }: { counts: Record<string, ReactNode> }) => (
  <ul className="cassa-report__counters">
    {Object.entries(counts).map(([label, count]) => (
      <li key={label}>
        {label}: <b className="num">{count}</b>
      </li>
    ))}
  </ul>
);

export function DailyTrend({ days }: { days: DayTakings[] }) {
  // Without days this is -Infinity, but then the empty text is shown and no row uses it.
  const highestCents = Math.max(...days.map(({ grossCents }) => grossCents));
  return (
    <section className="stack">
      <h2>Andamento giornaliero</h2>
      {days.length === 0 ? (
        <p className="blank">Nessun dato nel periodo.</p>
      ) : (
        <ol className="card cassa-report__days">
          {days.map((day) => (
            <DailyBarRow key={day.date} day={day} highestCents={highestCents} />
          ))}
        </ol>
      )}
    </section>
  );
}

/**
 * The bar is relative to the best day of the period: with a highest of 20000 cents, 5000 gives
 * 25%. A day with 200 would get 1% and is raised to the minimum of 3%.
 */
const DailyBarRow = ({ day, highestCents }: { day: DayTakings; highestCents: number }) => (
  <li>
    <time dateTime={day.date}>{formatDayMonthIt(day.date)}</time>
    <span className="cassa-report__bar" style={{ width: `${barWidth(day.grossCents, highestCents)}%` }} />
    <span className="amount">
      {displayEuroCents(day.grossCents)} <span className="soft">· {day.count}</span>
    </span>
  </li>
);

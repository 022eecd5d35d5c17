/*
 * Turns the summary of a period into groups of figure cards: headline figures, order states,
 * takings and card payments. All groups share one card component and one money format. The
 * headline cards also compare each figure with the previous period through a badge, which removes
 * itself when no comparison is possible. Nearly all amounts come straight from the summary; the
 * open takings are worked out here.
 */
import type { ReactNode } from 'react';
import { PLATFORM_FEE, STRIPE_FEE, WHOLE_FEE } from '../../cassa/online/cardFees';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { changePercent, ordersText, type AnalyticsSummary } from './statisticsModel';

/**
 * The summary holds euros, but the formatter takes cents, so amounts are converted first.
 */
const money = (euros: number) => displayEuroCents(eurosToCents(euros));

/**
 * The value is a node, so a card can take a formatted amount, a plain number or a dash.
 */
interface StatisticsKpiCardProps {
  label: string;
  value: ReactNode;
  detail?: string;
  accent: 'teal' | 'green' | 'gold';
  children?: ReactNode;
}

/**
 * Renders a `dt` and `dd` pair, so it must stand inside a `dl`. The children follow the detail
 * text in the same `dd`, which keeps the change badge tied to its figure.
 */
const StatisticsKpiCard = ({ label, value, detail, accent, children }: StatisticsKpiCardProps) => (
  <div className={`statistics__card statistics__card--${accent}`}>
    <dt>{label}</dt>
    <dd>
      {value}
      {detail && <span className="statistics__detail">{detail}</span>}
      {children}
    </dd>
  </div>
);

/**
 * `previous` is undefined when there is no earlier summary, as the headline cards read it with
 * `?.`.
 */
interface PeriodChangeBadgeProps {
  current: number;
  previous: number | undefined;
}

/** Shows the change since the previous period. Hidden if there is nothing to compare. */
export function PeriodChangeBadge({ current, previous }: PeriodChangeBadgeProps) {
  // The loose comparison matches null and undefined but not 0, so a previous value of 0 still
  // reaches changePercent, which may itself return undefined.
  const change = previous == null ? undefined : changePercent(current, previous);
  if (change === undefined) return null;
  // Rounding comes before the choice of wording, so that the arrow and the number agree. A change
  // of 0.4 becomes 0 and reads as unchanged instead of "↑ 0%", 12.6 becomes "↑ 13%", and -8.2
  // becomes "↓ 8%".
  const rounded = Math.round(change);
  if (rounded === 0) return <span className="statistics__change">Invariato vs periodo prec.</span>;
  // The arrow gives the direction, so the number is shown without its sign.
  return (
    <span className={`statistics__change statistics__change--${rounded > 0 ? 'up' : 'down'}`}>
      {rounded > 0 ? '↑' : '↓'} {Math.abs(rounded)}% vs periodo prec.
    </span>
  );
}

interface HeadlineProps {
  summary: AnalyticsSummary;
  /**
   * Null if there is no earlier period to compare with; the cards then appear without badges.
   */
  previous: AnalyticsSummary | null;
}

/**
 * A missing order count is shown as a dash, whereas a count of 0 stays 0, because `??` doesn't
 * replace it.
 */
export const HeadlineFigures = ({ summary, previous }: HeadlineProps) => (
  <dl className="key-figures statistics__headline">
    <StatisticsKpiCard
      label="Ordini ricevuti"
      value={summary.orderCount ?? '—'}
      detail="tutti gli ordini del periodo"
      accent="teal"
    >
      <PeriodChangeBadge current={summary.orderCount} previous={previous?.orderCount} />
    </StatisticsKpiCard>
    <StatisticsKpiCard
      label="Fatturato"
      value={money(summary.revenue)}
      detail="valore di tutti gli ordini"
      accent="green"
    >
      <PeriodChangeBadge current={summary.revenue} previous={previous?.revenue} />
    </StatisticsKpiCard>
    <StatisticsKpiCard label="Scontrino medio" value={money(summary.avgOrderValue)} accent="gold">
      <PeriodChangeBadge current={summary.avgOrderValue} previous={previous?.avgOrderValue} />
    </StatisticsKpiCard>
  </dl>
);

/**
 * Supplies the `dl` that the cards need, so its children should be cards. The note stays outside
 * that list.
 */
const Stripe = ({ title, note, children }: { title: string; note?: string; children: ReactNode }) => (
  <section className="stack statistics__stripe">
    <h2>{title}</h2>
    <dl className="key-figures">{children}</dl>
    {note && <p className="help">{note}</p>}
  </section>
);

/**
 * Each card pairs an amount with the number of orders behind it. These figures have no badge, so
 * the previous period isn't needed.
 */
export const OrderStates = ({ summary }: { summary: AnalyticsSummary }) => (
  <Stripe title="Stato degli ordini">
    <StatisticsKpiCard
      label="Accettati"
      value={money(summary.acceptedRevenue)}
      detail={ordersText(summary.acceptedOrderCount, 'accettati')}
      accent="green"
    />
    <StatisticsKpiCard
      label="In attesa"
      value={money(summary.pendingRevenue)}
      detail={ordersText(summary.pendingOrderCount, 'da accettare')}
      accent="gold"
    />
  </Stripe>
);

/**
 * The open part is the total minus what was collected: revenue of 1000 with 640 collected leaves
 * 360, and 40 orders with 25 paid leave 15. This holds only while both figures cover the same set
 * of orders.
 */
export const Takings = ({ summary }: { summary: AnalyticsSummary }) => (
  <Stripe
    title="Incasso"
    note={`"Incassati" = ordini con un pagamento registrato (carta, oppure tavolo/cassa segnato pagato). Conta gli ordini ricevuti nel periodo: l'«Incasso di oggi» della dashboard conta invece i pagamenti del giorno.`}
  >
    <StatisticsKpiCard
      label="Incassati"
      value={money(summary.collectedRevenue)}
      detail={ordersText(summary.collectedOrderCount, 'pagati')}
      accent="green"
    />
    <StatisticsKpiCard
      label="Da incassare"
      value={money(summary.revenue - summary.collectedRevenue)}
      detail={ordersText(summary.orderCount - summary.collectedOrderCount, 'non ancora pagati')}
      accent="gold"
    />
  </Stripe>
);

/**
 * The net amount comes from the summary and isn't calculated from the fees. The fee constants only
 * fill the texts, so changing them changes no amount on these cards.
 */
export function CardTakings({ summary }: { summary: AnalyticsSummary }) {
  // The card figures are optional in the summary, and a missing one counts as 0.
  const { stripeGrossRevenue: gross = 0, stripePlatformFee: fee = 0, stripeNetRevenue: net = 0 } = summary;
  const { stripeOrderCount = 0, totalTips: tips = 0 } = summary;
  // Without card orders the whole group is left out, even if there are tips.
  if (stripeOrderCount <= 0) return null;
  return (
    <Stripe
      title="Incassi con carta (Stripe) — già inclusi nel fatturato"
      note={`* Stima: alla commissione di piattaforma (${PLATFORM_FEE} del lordo) si somma quella di Stripe (${STRIPE_FEE} a transazione), per un totale intorno al ${WHOLE_FEE}.`}
    >
      <StatisticsKpiCard
        label="Ordini pagati con carta"
        value={stripeOrderCount}
        detail="via Stripe al tavolo"
        accent="teal"
      />
      <StatisticsKpiCard
        label="Lordo Stripe"
        value={money(gross)}
        detail="importo totale addebitato"
        accent="green"
      />
      <StatisticsKpiCard
        label="Fee piattaforma OVT"
        value={money(fee)}
        detail={`${PLATFORM_FEE} del lordo, senza parte fissa`}
        accent="gold"
      />
      <StatisticsKpiCard
        label="Netto stimato"
        value={money(net)}
        detail="al netto di fee OVT e Stripe"
        accent="teal"
      />
      {tips > 0 && (
        <StatisticsKpiCard
          label="Mance raccolte"
          value={money(tips)}
          detail="mance volontarie dei clienti"
          accent="gold"
        />
      )}
    </Stripe>
  );
}

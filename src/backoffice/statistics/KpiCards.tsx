import type { ReactNode } from 'react';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { changePercent, type AnalyticsSummary } from './statisticsModel';

/** The period's figures as cards. */

const money = (euros = 0) => displayEuroCents(eurosToCents(euros));

interface StatisticsKpiCardProps {
  label: string;
  value: ReactNode;
  detail?: string;
  accent: 'teal' | 'green' | 'gold';
  children?: ReactNode;
}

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

interface PeriodChangeBadgeProps {
  current: number;
  previous: number | undefined;
}

/** How a figure has moved since the period before. Nothing where there is nothing to compare. */
export function PeriodChangeBadge({ current, previous }: PeriodChangeBadgeProps) {
  const change = previous == null ? undefined : changePercent(current, previous);
  if (change === undefined) return null;
  const rounded = Math.round(change);
  if (rounded === 0) return <span className="statistics__change">Invariato vs periodo prec.</span>;
  return (
    <span className={`statistics__change statistics__change--${rounded > 0 ? 'up' : 'down'}`}>
      {rounded > 0 ? '↑' : '↓'} {Math.abs(rounded)}% vs periodo prec.
    </span>
  );
}

interface HeadlineProps {
  summary: AnalyticsSummary;
  previous: AnalyticsSummary | null;
}

export const HeadlineFigures = ({ summary, previous }: HeadlineProps) => (
  <dl className="key-figures statistics__headline">
    <StatisticsKpiCard
      label="Ordini ricevuti"
      value={summary.orderCount}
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

const Stripe = ({ title, note, children }: { title: string; note?: string; children: ReactNode }) => (
  <section className="stack statistics__stripe">
    <h2>{title}</h2>
    <dl className="key-figures">{children}</dl>
    {note && <p className="help">{note}</p>}
  </section>
);

export const OrderStates = ({ summary }: { summary: AnalyticsSummary }) => (
  <Stripe title="Stato degli ordini">
    <StatisticsKpiCard
      label="Accettati"
      value={money(summary.acceptedRevenue)}
      detail={`${summary.acceptedOrderCount} ordini accettati`}
      accent="green"
    />
    <StatisticsKpiCard
      label="In attesa"
      value={money(summary.pendingRevenue)}
      detail={`${summary.pendingOrderCount} ordini da accettare`}
      accent="gold"
    />
  </Stripe>
);

export const Takings = ({ summary }: { summary: AnalyticsSummary }) => (
  <Stripe
    title="Incasso"
    note='"Incassati" = ordini con un pagamento registrato (carta, oppure tavolo/cassa segnato pagato).'
  >
    <StatisticsKpiCard
      label="Incassati"
      value={money(summary.collectedRevenue)}
      detail={`${summary.collectedOrderCount} ordini pagati`}
      accent="green"
    />
    <StatisticsKpiCard
      label="Da incassare"
      value={money(summary.revenue - summary.collectedRevenue)}
      detail={`${summary.orderCount - summary.collectedOrderCount} ordini non ancora pagati`}
      accent="gold"
    />
  </Stripe>
);

export function CardTakings({ summary }: { summary: AnalyticsSummary }) {
  if ((summary.stripeOrderCount ?? 0) <= 0) return null;
  return (
    <Stripe
      title="Incassi con carta (Stripe) — già inclusi nel fatturato"
      note="* Stima: alla commissione di piattaforma (0,5% del lordo) si somma quella di Stripe (1,5% + €0,25 a transazione), per un totale intorno al 2% + €0,25."
    >
      <StatisticsKpiCard
        label="Ordini pagati con carta"
        value={summary.stripeOrderCount}
        detail="via Stripe al tavolo"
        accent="teal"
      />
      <StatisticsKpiCard
        label="Lordo Stripe"
        value={money(summary.stripeGrossRevenue)}
        detail="importo totale addebitato"
        accent="green"
      />
      <StatisticsKpiCard
        label="Fee piattaforma OVT"
        value={money(summary.stripePlatformFee)}
        detail="0,5% del lordo, senza parte fissa"
        accent="gold"
      />
      <StatisticsKpiCard
        label="Netto stimato"
        value={money(summary.stripeNetRevenue)}
        detail="al netto di fee OVT e Stripe"
        accent="teal"
      />
      {(summary.totalTips ?? 0) > 0 && (
        <StatisticsKpiCard
          label="Mance raccolte"
          value={money(summary.totalTips)}
          detail="mance volontarie dei clienti"
          accent="gold"
        />
      )}
    </Stripe>
  );
}

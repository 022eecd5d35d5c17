/*
 * Turns the venue's figures into blocks of cards, one block for each business area. The card
 * builders of the model drop unknown figures, StatsBlock drops a block without cards, and
 * DashboardStatCard draws what remains. Only the general statistics have a loading and a failure
 * text here.
 */
import { useRef } from 'react';
import { Link } from '../../ui/Link';
import { Skeleton } from '../../ui/reading/AsyncView';
import { useThemeVars } from '../../ui/useThemeVars';
import { beachCards, hotelCards, restaurantCards, type StatCard, type Verticals } from './dashboardModel';
import type { VenueFigures } from './useVenueFigures';

/** The venue's figures by business area. The areas only have headings if there are several. */
export function DashboardStats({ figures, verticals }: { figures: VenueFigures; verticals: Verticals }) {
  // `statsFailed` matters only while `stats` is missing, so figures that are there stay on screen
  // even if the flag is set.
  const { stats, statsFailed, visits, hotel, beach } = figures;
  // The first block doesn't depend on `restaurant`, because visits to the site count for other
  // venues, too. For a hotel with a beach it shows the visits without a heading.
  const { restaurant, several } = verticals;
  return (
    <>
      {!stats && !statsFailed && <Skeleton>Caricamento statistiche…</Skeleton>}
      {!stats && statsFailed && (
        <p className="soft" role="status">
          Impossibile caricare le statistiche.
        </p>
      )}
      {stats && (
        <StatsBlock
          heading={several && restaurant && '🍽 Ristorazione'}
          cards={restaurantCards(stats, visits, restaurant)}
          accent="var(--brand)"
        />
      )}
      {verticals.hotel && (
        <StatsBlock heading={several && '🏨 Hotel'} cards={hotelCards(hotel)} accent="var(--info)" />
      )}
      {verticals.beach && (
        <StatsBlock heading={several && '🏖️ Balneazione'} cards={beachCards(beach)} accent="var(--violet)" />
      )}
    </>
  );
}

interface StatsBlockProps {
  /**
   * False if the venue has a single area, and then no h2 is rendered.
   */
  heading: string | false;
  cards: StatCard[];
  accent: string;
}

/** Without any figures, the heading is hidden, too. */
function StatsBlock({ heading, cards, accent }: StatsBlockProps) {
  // The builders return an empty list while nothing is known, so an area can be absent at first
  // and appear with its first figure.
  if (cards.length === 0) return null;
  return (
    <section className="stats">
      {heading && <h2>{heading}</h2>}
      <div className="stats__list">
        {cards.map((card) => (
          <DashboardStatCard key={card.label} {...card} accent={accent} />
        ))}
      </div>
    </section>
  );
}

function DashboardStatCard({ label, value, note, to, accent }: StatCard & { accent: string }) {
  const card = useRef<HTMLDivElement>(null);
  // The colour is passed as a theme variable through the ref, so the ref has to stay on the card's
  // outer element.
  useThemeVars(card, { 'stat-accent': accent });
  const figure = (
    <>
      <span className="stats__label">
        {label}
        {note && <span className="stats__note">{note}</span>}
      </span>
      <span className="stats__value num">{value}</span>
    </>
  );
  return (
    <div ref={card} className="stats__card">
      {to ? <Link to={to}>{figure}</Link> : <p>{figure}</p>}
    </div>
  );
}

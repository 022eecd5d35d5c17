/*
 * Builds the ranking page from four independent queries: season, own standing, objectives and past
 * seasons. Each section appears as soon as its own data is there, so a slow answer doesn't hold
 * back the others. The standing is passed on to the leaderboard and both toggles, which makes it
 * the shared input of most of the page. A refused request replaces all of this with a single
 * message.
 */
import { useQuery } from '@tanstack/react-query';
import { errorStatus } from '../../core/http/errors';
import { formatDateIt } from '../../core/text/dates';
import { LoadFailure, Skeleton } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { hallOfFameQuery, rankMeQuery, rankObjectivesQuery, rankSeasonQuery } from './rankApi';
import {
  formatRankCents,
  formatRankCount,
  formatRankPosition,
  milestones,
  OWNERS_ONLY,
  type HallOfFameEntry,
  type RankObjective,
} from './rankFormat';
import { RankComingSoon } from './RankComingSoon';
import { RankLeaderboard } from './RankLeaderboard';
import { RankObjectiveCard } from './RankObjectiveCard';
import { RankSeasonBanner } from './RankSeasonBanner';
import { RankStandingCard } from './RankStandingCard';
import { RankAnonymityToggle, RankParticipationToggle } from './rankToggles';
import '../../styles/community/rank.css';

/**
 * The header is outside `Ranking`, so it stays visible even when the queries are refused or fail.
 */
export default function RankPage() {
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Classifica"
        title="Il Rank dei locali"
        subtitle="Obiettivi concreti, punti a ogni traguardo e credito da spendere in piattaforma. La stagione azzera tutto e riparte."
      />
      <div className="stack">
        <Ranking />
      </div>
    </AdminPageShell>
  );
}

function Ranking() {
  const season = useQuery(rankSeasonQuery);
  const me = useQuery(rankMeQuery);
  const objectives = useQuery(rankObjectivesQuery);
  // The past seasons are optional: this query counts neither for the refusal, nor for the loading
  // text, nor for the failure message. If it fails without data, its section is simply absent.
  const hallOfFame = useQuery(hallOfFameQuery);
  // One 403 among the three main queries is enough to show the owners' message. This return has to
  // stay below all `useQuery` calls, because React needs the same hooks in the same order on each
  // render.
  if ([season, me, objectives].some(({ error }) => errorStatus(error) === 403))
    return <p className="card">{OWNERS_ONLY}</p>;

  // The leaderboard is drawn even before the standing arrives, so its `standing` can be undefined.
  // The objectives wait for the standing as well as for their own data. The failure message needs
  // an error and no season data: if a later refresh fails, the banner keeps the season it already
  // had. Retrying fetches all four queries again, including those that had succeeded.
  return (
    <>
      <RankComingSoon />
      {[season, me, objectives].some(({ isPending }) => isPending) && (
        <Skeleton>Caricamento dei tuoi dati…</Skeleton>
      )}
      {season.data && <RankSeasonBanner season={season.data} isWide />}
      {me.data && <RankStandingCard standing={me.data} isWide />}
      {me.data && objectives.data && <RankObjectivesSection objectives={objectives.data} />}
      <RankLeaderboard standing={me.data} />
      {hallOfFame.data && <RankHallOfFame seasons={hallOfFame.data} />}
      {me.data && <RankParticipationToggle standing={me.data} />}
      {me.data && <RankAnonymityToggle standing={me.data} />}
      {season.error && !season.data && (
        <LoadFailure
          message="Non è stato possibile caricare la classifica. Riprova fra qualche minuto."
          onRetry={() =>
            void Promise.all([season, me, objectives, hallOfFame].map(({ refetch }) => refetch()))
          }
        />
      )}
    </>
  );
}

/**
 * An empty list is a valid answer and gets its own sentence. The objective's `code` is the React
 * key, so it has to be unique within the list.
 */
const RankObjectivesSection = ({ objectives }: { objectives: RankObjective[] }) => (
  <section className="form-section">
    <h2>Obiettivi</h2>
    <p className="soft">
      Ripetibili: ogni volta che tagli una soglia riparti da zero verso la successiva. Tutti i traguardi
      valgono gli stessi punti, qualunque cosa misurino.
    </p>
    {objectives.length === 0 ? (
      <p>Nessun obiettivo attivo in questo momento. Torna dopo l'apertura della prossima stagione.</p>
    ) : (
      <div className="rank-objectives">
        {objectives.map((objective) => (
          <RankObjectiveCard key={objective.code} objective={objective} isWide />
        ))}
      </div>
    )}
  </section>
);

/**
 * A season without a code falls back to its index as the key, because several null codes would
 * otherwise collide. The visible texts use `||` instead of `??`, so an empty code or name is
 * replaced as well. The closing date is left out when `seasonEndsAt` is missing. The name quoted
 * for an anonymous season comes from that season's entry and not from the current standing.
 */
const RankHallOfFame = ({ seasons }: { seasons: HallOfFameEntry[] }) => (
  <section className="form-section">
    <h2>Albo d'oro</h2>
    <p className="soft">Le tue stagioni chiuse. Il credito già accreditato resta tuo.</p>
    {seasons.length === 0 ? (
      <p>Nessuna stagione conclusa: la prima finirà nell'albo d'oro alla chiusura.</p>
    ) : (
      <ul className="records">
        {seasons.map((season, index) => (
          <li key={season.seasonCode ?? index} className="record">
            <div className="record__main">
              <h3 className="record__title">
                {season.seasonCode || '—'} · {season.seasonName || 'Stagione conclusa'}
              </h3>
              <p className="record__detail">
                {season.seasonEndsAt && `chiusa il ${formatDateIt(season.seasonEndsAt)} · `}
                {formatRankCount(season.totalPoints)} punti · {milestones(season.completionsCount)} ·{' '}
                {formatRankCents(season.creditEarnedCents)} di credito
              </p>
              {season.anonymous && (
                <p className="record__detail">
                  In quella classifica figuri come «{season.displayName}»: l'anonimato vale anche sulle
                  stagioni già chiuse.
                </p>
              )}
            </div>
            <span className="record__figure">
              <b>{formatRankPosition(season.position)}</b> su {formatRankCount(season.participantsTotal)}
            </span>
          </li>
        ))}
      </ul>
    )}
  </section>
);

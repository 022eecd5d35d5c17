import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import {
  aroundMeQuery,
  hallOfFameQuery,
  leaderboardQuery,
  rankMeQuery,
  rankObjectivesQuery,
  rankSeasonQuery,
  useRankAvailability,
} from '../../community/rank/rankApi';
import {
  formatRankCents,
  formatRankCount,
  formatRankPosition,
  OWNERS_ONLY,
  type LeaderboardEntry,
} from '../../community/rank/rankFormat';
import { LEADERBOARD_VIEWS, NOBODY, type LeaderboardView } from '../../community/rank/RankLeaderboard';
import { RankObjectiveCard } from '../../community/rank/RankObjectiveCard';
import { ComingSoon } from '../../community/rank/RankPage';
import { RankSeasonBanner } from '../../community/rank/RankSeasonBanner';
import { RankStandingCard } from '../../community/rank/RankStandingCard';
import { useRankAnonymity } from '../../community/rank/rankToggles';
import { hapticFeedback } from '../../core/native/haptics';
import { useAuth } from '../../core/session/staffSession';
import { AsyncView } from '../../ui/reading/AsyncView';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import '../../styles/community/rank.css';

export default function MobileRankScreen() {
  const { isOwner } = useAuth();
  return isOwner ? <MobileRankBoard /> : <OwnersOnly />;
}

function OwnersOnly() {
  useMobileHeader({ title: 'Classifica' });
  return <p className="card">{OWNERS_ONLY}</p>;
}

function MobileRankBoard() {
  const season = useQuery(rankSeasonQuery);
  const { data: standing } = useQuery(rankMeQuery);
  const { comingSoon, loading } = useRankAvailability();
  const { code, participantsTotal } = season.data ?? {};
  useMobileHeader({
    title: 'Classifica',
    subtitle: code ? `${code} · ${formatRankCount(participantsTotal ?? 0)} locali` : undefined,
  });

  return (
    <>
      {comingSoon && !loading && <ComingSoon />}
      <AsyncView query={season} what="la stagione" loading="Caricamento…">
        {(now) => <RankSeasonBanner season={now} />}
      </AsyncView>
      {standing && <RankStandingCard standing={standing} />}
      <section className="form-section">
        <h2>Obiettivi</h2>
        <AsyncView
          query={useQuery(rankObjectivesQuery)}
          what="gli obiettivi"
          loading="Caricamento…"
          empty="Nessun obiettivo attivo in questo momento."
        >
          {(objectives) =>
            objectives.map((objective) => <RankObjectiveCard key={objective.code} objective={objective} />)
          }
        </AsyncView>
      </section>
      <Leaderboard />
      <HallOfFame />
      {standing && <Visibility isAnonymous={standing.anonymous} />}
    </>
  );
}

const RANK_FIRST_PAGE_SIZE = 15;
const RANK_AROUND_RADIUS = 4;

function Leaderboard() {
  const [view, setView] = useState<LeaderboardView>('top');
  const top = useQuery({
    ...leaderboardQuery(0, RANK_FIRST_PAGE_SIZE),
    select: ({ content }) => content,
    enabled: view === 'top',
  });
  const around = useQuery({ ...aroundMeQuery(RANK_AROUND_RADIUS), enabled: view === 'around-me' });
  return (
    <section className="form-section">
      <h2>Classifica</h2>
      <MobileTabs
        label="Vista della classifica"
        options={LEADERBOARD_VIEWS}
        value={view}
        onChange={setView}
      />
      <AsyncView
        query={view === 'top' ? top : around}
        what="la classifica"
        loading="Caricamento…"
        empty={NOBODY[view]}
      >
        {(rows: LeaderboardEntry[]) => (
          <ol className="records">
            {rows.map(({ position, displayName, me, totalPoints }) => (
              <li key={`${position} ${displayName}`} className={me ? 'record rank-mine' : 'record'}>
                <b>{formatRankPosition(position)}</b>
                <span className="record__main">
                  <span className="rank-venue">
                    {displayName} {me && <span className="state state--success">sei tu</span>}
                  </span>
                </span>
                <span className="record__figure">{formatRankCount(totalPoints)}</span>
              </li>
            ))}
          </ol>
        )}
      </AsyncView>
    </section>
  );
}

const HallOfFame = () => (
  <section className="form-section">
    <h2>Albo d'oro</h2>
    <AsyncView
      query={useQuery(hallOfFameQuery)}
      what="l’albo d’oro"
      loading="Caricamento…"
      empty="Nessuna stagione conclusa: la prima finirà qui alla chiusura."
    >
      {(seasons) => (
        <ul className="records">
          {seasons.map(({ seasonCode, seasonName, position, creditEarnedCents }, index) => (
            <li key={seasonCode ?? index} className="record">
              <span className="record__main">{seasonName || seasonCode || '—'}</span>
              <b>{formatRankPosition(position)}</b>
              <span className="record__figure">{formatRankCents(creditEarnedCents)}</span>
            </li>
          ))}
        </ul>
      )}
    </AsyncView>
  </section>
);

function Visibility({ isAnonymous }: { isAnonymous: boolean }) {
  const saving = useRankAnonymity(() => hapticFeedback('success'));
  return (
    <section className="card form-section">
      <h2>Come ti vedono gli altri</h2>
      <p>
        {isAnonymous
          ? 'Compari come «Locale anonimo #N», senza logo e senza città. Punti e credito non cambiano.'
          : 'Oggi compaiono nome, logo e città del locale in classifica e nell’albo d’oro.'}
      </p>
      <MobileButton
        variant={isAnonymous ? 'secondary' : 'ghost'}
        disabled={saving.busy}
        onClick={() => void saving.run(!isAnonymous)}
      >
        {isAnonymous ? 'Torna visibile' : 'Partecipa in forma anonima'}
      </MobileButton>
    </section>
  );
}

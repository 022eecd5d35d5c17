/*
 * Shows the venue ranking to owners and a short notice to other staff. The board reads the season,
 * the venue's own standing, the objectives and the hall of fame through separate queries, so one
 * slow or failed read does not hold back the other sections. The standing is shared: it decides
 * the notice for venues outside the ranking, feeds the leaderboard and fills the visibility
 * choice. Both choices give haptic feedback through a callback passed to their hooks.
 */
import { useQuery } from '@tanstack/react-query';
import {
  hallOfFameQuery,
  rankMeQuery,
  rankObjectivesQuery,
  rankSeasonQuery,
} from '../../community/rank/rankApi';
import {
  formatRankCents,
  formatRankCount,
  formatRankPosition,
  OWNERS_ONLY,
  type RankStanding,
} from '../../community/rank/rankFormat';
import { RankComingSoon } from '../../community/rank/RankComingSoon';
import { RankObjectiveCard } from '../../community/rank/RankObjectiveCard';
import { RankSeasonBanner } from '../../community/rank/RankSeasonBanner';
import { RankStandingCard } from '../../community/rank/RankStandingCard';
import { useLeaderboard } from '../../community/rank/useLeaderboard';
import { OUT_OF_RANKING, useRankAnonymity, useRankParticipation } from '../../community/rank/useRankChoices';
import { hapticFeedback } from '../../core/native/haptics';
import { useAuth } from '../../core/session/staffSession';
import { AsyncView, Skeleton } from '../../ui/reading/AsyncView';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import '../../styles/community/rank.css';

export default function MobileRankScreen() {
  const { isOwner } = useAuth();
  // The board is a separate component so that its queries are not started for staff who are not
  // owners. Each branch sets the top bar itself.
  return isOwner ? <MobileRankBoard /> : <OwnersOnly />;
}

function OwnersOnly() {
  useMobileHeader({ title: 'Classifica' });
  return <p className="card">{OWNERS_ONLY}</p>;
}

function MobileRankBoard() {
  const season = useQuery(rankSeasonQuery);
  // `standing` is undefined both while loading and after a failure. The skeleton covers only the
  // first case; after a failure the parts that need the standing are left out and the rest of the
  // board stays.
  const { data: standing, isPending } = useQuery(rankMeQuery);
  // The empty object allows destructuring before the season has arrived. Without a code the
  // subtitle is left out, so a count of 0 is not shown while loading.
  const { code, participantsTotal } = season.data ?? {};
  useMobileHeader({
    title: 'Classifica',
    subtitle: code ? `${code} · ${formatRankCount(participantsTotal ?? 0)} locali` : undefined,
  });

  // `participating` is compared with false, so a standing that is still unknown does not bring up
  // the notice. The objectives query is called inside the JSX but outside any condition or
  // callback; moving it into one would break React's rule that hooks run in the same order on each
  // render.
  return (
    <>
      <RankComingSoon />
      <AsyncView query={season} what="la stagione">
        {(now) => <RankSeasonBanner season={now} />}
      </AsyncView>
      {isPending && <Skeleton />}
      {standing?.participating === false && <OutOfRanking />}
      {standing && <RankStandingCard standing={standing} />}
      <section className="form-section">
        <h2>Obiettivi</h2>
        <AsyncView
          query={useQuery(rankObjectivesQuery)}
          what="gli obiettivi"
          empty="Nessun obiettivo attivo in questo momento."
        >
          {(objectives) =>
            objectives.map((objective) => <RankObjectiveCard key={objective.code} objective={objective} />)
          }
        </AsyncView>
      </section>
      <Leaderboard standing={standing} />
      <HallOfFame />
      {standing && <Visibility {...standing} />}
    </>
  );
}

/**
 * Keeps no flag for success: the notice goes once the standing no longer says that the venue is
 * out.
 */
function OutOfRanking() {
  const joining = useRankParticipation(() => hapticFeedback('success'));
  return (
    <section className="notice notice--warning">
      <p>{OUT_OF_RANKING}</p>
      <MobileButton variant="secondary" disabled={joining.busy} onClick={() => void joining.run(true)}>
        Rientra in classifica
      </MobileButton>
    </section>
  );
}

/**
 * Both sizes are arguments of useLeaderboard, so changing them here affects this screen alone.
 */
const RANK_FIRST_PAGE_SIZE = 15;
const RANK_AROUND_RADIUS = 4;

/**
 * The hook supplies the tabs and the rows together, so the list follows the chosen tab without
 * state here. The row key joins position and name, because venues that share a position would
 * otherwise have the same key. The venue's own row is marked by `me`, not by comparing names.
 */
function Leaderboard({ standing }: { standing: RankStanding | undefined }) {
  const { views, rows, empty } = useLeaderboard({
    pageSize: RANK_FIRST_PAGE_SIZE,
    radius: RANK_AROUND_RADIUS,
    standing,
  });
  return (
    <section className="form-section">
      <h2>Classifica</h2>
      <MobileTabs {...views} />
      <AsyncView query={rows} what="la classifica" empty={empty}>
        {(entries) => (
          <ol className="records">
            {entries.map(({ position, displayName, me, totalPoints }) => (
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

/**
 * The label falls back from the name to the code and then to a dash. It uses `||`, so an empty
 * name is skipped as well. The key uses `??` and takes the index only when the code is null or
 * undefined.
 */
const HallOfFame = () => (
  <section className="form-section">
    <h2>Albo d'oro</h2>
    <AsyncView
      query={useQuery(hallOfFameQuery)}
      what="l'albo d'oro"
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

/**
 * Participation only changes the wording for a visible venue: "Oggi" if it is in the ranking, "Se
 * rientri," if it is not. The anonymous text is the same in both cases.
 */
function Visibility({ anonymous: isAnonymous, participating }: RankStanding) {
  // `run` takes the wanted state and does not toggle by itself: an anonymous venue sends false to
  // become visible again, a visible one sends true. The button is disabled while saving, so a
  // second press cannot send another change meanwhile.
  const saving = useRankAnonymity(() => hapticFeedback('success'));
  return (
    <section className="card form-section">
      <h2>Come ti vedono gli altri</h2>
      <p>
        {isAnonymous
          ? 'Compari come «Locale anonimo #N», senza logo e senza città. Punti e credito non cambiano.'
          : `${participating ? 'Oggi' : 'Se rientri,'} compaiono nome, logo e città del locale in classifica e nell'albo d'oro.`}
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

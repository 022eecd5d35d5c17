import { useQuery } from '@tanstack/react-query';
import { COMING_SOON_BADGE } from '../../cassa/online/platformPayments';
import { errorStatus } from '../../core/http/errors';
import { formatDateIt } from '../../core/text/dates';
import { Link } from '../../ui/Link';
import { LoadFailure } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import {
  hallOfFameQuery,
  rankMeQuery,
  rankObjectivesQuery,
  rankSeasonQuery,
  useRankAvailability,
} from './rankApi';
import {
  formatRankCents,
  formatRankCount,
  formatRankPosition,
  freshness,
  milestones,
  OWNERS_ONLY,
  RANK_COMING_SOON_TEXT,
  RANK_COMING_SOON_TITLE,
  timeLeft,
  type HallOfFameEntry,
  type RankObjective,
  type RankSeason,
  type RankStanding,
} from './rankFormat';
import { RankLeaderboard } from './RankLeaderboard';
import { RankObjectiveCard } from './RankObjectiveCard';
import { RankAnonymityToggle, RankParticipationToggle } from './rankToggles';
import '../../styles/community/rank.css';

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
  const hallOfFame = useQuery(hallOfFameQuery);
  const { comingSoon, loading } = useRankAvailability();
  if ([season, me, objectives].some(({ error }) => errorStatus(error) === 403))
    return <p className="card">{OWNERS_ONLY}</p>;

  return (
    <>
      {comingSoon && !loading && <ComingSoon />}
      {season.isPending && me.isPending && <p className="loading">Caricamento dei tuoi dati…</p>}
      {season.data && <RankSeasonBanner season={season.data} />}
      {me.data && <RankStandingCard standing={me.data} />}
      {me.data && objectives.data && <RankObjectivesSection objectives={objectives.data} />}
      <RankLeaderboard isAnonymous={me.data?.anonymous ?? false} />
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

export const ComingSoon = () => (
  <div className="notice notice--warning">
    <p>
      <span className="state state--warning">{COMING_SOON_BADGE}</span> <b>{RANK_COMING_SOON_TITLE}</b>{' '}
      {RANK_COMING_SOON_TEXT}
    </p>
  </div>
);

const RankSeasonBanner = ({ season }: { season: RankSeason }) =>
  season.code ? (
    <section className="rank-season">
      <div>
        <p className="rank-eyebrow">{season.code} · stagione in corso</p>
        <h2>{season.name || season.code}</h2>
        <p>{timeLeft(season)}</p>
      </div>
      <div>
        <p className={season.lastComputedAt ? 'state state--success' : 'state state--warning'}>
          {freshness(season)}
        </p>
        <p className="small">
          Il conteggio gira di continuo, un gruppo di locali alla volta: fra un ordine e il suo punto passa
          fino a un quarto d'ora.
        </p>
      </div>
    </section>
  ) : (
    <section className="rank-season rank-season--none">
      <div>
        <p className="rank-eyebrow">Classifica</p>
        <h2>Nessuna stagione in corso</h2>
        <p>
          Le stagioni durano quattro mesi e si aprono a calendario. Gli obiettivi qui sotto restano quelli:
          quando parte la prossima, i traguardi ricominciano da zero per tutti.
        </p>
      </div>
    </section>
  );

const rules = <Link to="/regolamento-classifica">Regolamento</Link>;

function RankStandingCard({ standing }: { standing: RankStanding }) {
  const { position, participantsTotal, totalPoints, completionsCount } = standing;
  const { creditEarnedCents, creditWithheldCents, creditWithheldReason } = standing;
  const isWithheld = creditWithheldCents > 0;
  return (
    <section className="form-section">
      <h2>Come stai andando</h2>
      <dl className="key-figures">
        <div>
          <dt>Posizione</dt>
          <dd>
            {position === null ? '—' : formatRankPosition(position)}
            <small className="rank-note">
              {position === null
                ? "Non sei ancora in classifica: la prima valutazione arriva entro un quarto d'ora."
                : `su ${formatRankCount(participantsTotal)} locali`}
            </small>
          </dd>
        </div>
        <div>
          <dt>Punti</dt>
          <dd>
            {formatRankCount(totalPoints)}
            <small className="rank-note">
              {completionsCount === 0
                ? 'Nessun traguardo tagliato per ora'
                : `${milestones(completionsCount)} ${completionsCount === 1 ? 'tagliato' : 'tagliati'}`}
            </small>
          </dd>
        </div>
        <div>
          <dt>Credito accreditato</dt>
          <dd>
            {formatRankCents(creditEarnedCents)}
            <small className="rank-note">Sul saldo del tuo account, da usare in piattaforma</small>
          </dd>
        </div>
        <div className={isWithheld ? 'rank-withheld' : undefined}>
          <dt>{isWithheld && '🔒 '}Credito trattenuto</dt>
          <dd>
            {formatRankCents(creditWithheldCents)}
            <small className="rank-note">
              {!isWithheld && 'Niente in sospeso: i traguardi che tagli arrivano subito sul saldo.'}
              {isWithheld && creditWithheldReason === 'KILL_SWITCH' && (
                <>
                  L'erogazione del credito è <b>sospesa per tutti</b> in questo momento. Quello che hai
                  maturato resta tuo e arriva sul saldo quando riapre.{' '}
                </>
              )}
              {isWithheld && rules}
            </small>
          </dd>
        </div>
      </dl>
    </section>
  );
}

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

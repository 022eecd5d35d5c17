/*
 * Introduces the running season with its name, the time left and the age of the figures, or says
 * that no season is running. The choice depends on the season's code alone, and the wording of
 * times is left to `rankFormat`.
 */
import { formatLastComputedAt, timeLeft, type RankSeason } from './rankFormat';
import '../../styles/community/rank.css';

interface RankSeasonBannerProps {
  season: RankSeason;
  /** True on the web page, which also explains how points are counted. */
  isWide?: boolean;
}

/**
 * A null `code` means the time between two seasons, and then none of the other fields are read. A
 * season without a name shows its code as the heading.
 */
export const RankSeasonBanner = ({ season, isWide = false }: RankSeasonBannerProps) =>
  season.code ? (
    <section className="rank-season">
      <div>
        <p className="rank-eyebrow">{season.code} · stagione in corso</p>
        <h2>{season.name || season.code}</h2>
        <p>{timeLeft(season)}</p>
      </div>
      <div>
        <Freshness lastComputedAt={season.lastComputedAt} />
        {isWide && (
          <p className="small">
            Il conteggio gira di continuo, un gruppo di locali alla volta: fra un ordine e il suo punto passa
            fino a un quarto d'ora.
          </p>
        )}
      </div>
    </section>
  ) : (
    <section className="rank-season rank-season--none">
      <div>
        {isWide && <p className="rank-eyebrow">Classifica</p>}
        <h2>Nessuna stagione in corso</h2>
        <p>
          Le stagioni durano quattro mesi e si aprono a calendario.
          {isWide &&
            ' Gli obiettivi qui sotto restano quelli: quando parte la prossima, i traguardi ricominciano da zero per tutti.'}
        </p>
      </div>
    </section>
  );

function Freshness({ lastComputedAt }: Pick<RankSeason, 'lastComputedAt'>) {
  // The text is empty for a missing or invalid time, so both lead to the warning that nothing has
  // been calculated yet.
  const when = formatLastComputedAt(lastComputedAt);
  return when ? (
    <p className="state state--success">I tuoi dati sono aggiornati {when}</p>
  ) : (
    <p className="state state--warning">I tuoi dati non sono ancora stati calcolati</p>
  );
}

/*
 * Shows the venue's standing as four figures: position, points, credit paid and credit withheld.
 * Each one goes through `Figure`, which adds a small note when there is one. Small helpers choose
 * the notes from the standing and from `isWide`, so the compact card has shorter notes or none.
 */
import type { ReactNode } from 'react';
import { Link } from '../../ui/Link';
import {
  formatRankCents,
  formatRankCount,
  formatRankPosition,
  milestones,
  type RankStanding,
} from './rankFormat';
import '../../styles/community/rank.css';

interface RankStandingCardProps {
  standing: RankStanding;
  /** True on the web page, which also explains the figures. */
  isWide?: boolean;
}

/** Shows the venue's position, points and credit in this season. */
export function RankStandingCard({ standing, isWide = false }: RankStandingCardProps) {
  // `position` is compared with null and not tested for truth, so the dash is kept for a venue
  // that has no position.
  const { position, participantsTotal, totalPoints, creditEarnedCents, creditWithheldCents } = standing;
  // Any amount above zero adds the lock to the label and the `rank-withheld` class; at zero the
  // figure stays, without either.
  const isWithheld = creditWithheldCents > 0;
  return (
    <section className="form-section">
      <h2>Come stai andando</h2>
      <dl className="key-figures">
        {position === null ? (
          <Figure label="Posizione" value="—" note={withoutPosition(standing, isWide)} />
        ) : (
          <Figure
            label="Posizione"
            value={formatRankPosition(position)}
            note={`su ${formatRankCount(participantsTotal)} locali`}
          />
        )}
        <Figure
          label="Punti"
          value={formatRankCount(totalPoints)}
          note={milestonesPassed(standing.completionsCount, isWide)}
        />
        <Figure
          label="Credito accreditato"
          value={formatRankCents(creditEarnedCents)}
          note={isWide && 'Sul saldo del tuo account, da usare in piattaforma'}
        />
        <Figure
          className={isWithheld ? 'rank-withheld' : undefined}
          label={`${isWithheld ? '🔒 ' : ''}Credito trattenuto`}
          value={formatRankCents(creditWithheldCents)}
          note={isWide && <WithheldNote {...standing} />}
        />
      </dl>
    </section>
  );
}

interface FigureProps {
  label: string;
  value: string;
  /**
   * Callers write `isWide && …`, so this can be false as well as missing. In both cases `Figure`
   * leaves out the `small` element.
   */
  note?: ReactNode;
  className?: string;
}

const Figure = ({ label, value, note, className }: FigureProps) => (
  <div className={className}>
    <dt>{label}</dt>
    <dd>
      {value}
      {note && <small className="rank-note">{note}</small>}
    </dd>
  </div>
);

/**
 * A position is missing for one of two reasons: the venue has left the ranking, or it hasn't been
 * evaluated yet. Only an explicit false counts as having left, so an undefined `participating`
 * reads as still waiting.
 */
function withoutPosition({ participating }: RankStanding, isWide: boolean): string {
  if (participating === false)
    return isWide ? 'Il tuo locale è fuori dalla classifica.' : 'Fuori dalla classifica';
  return isWide
    ? 'Non sei ancora in classifica: la prima valutazione arriva entro un quarto d’ora.'
    : "Prima valutazione entro un quarto d'ora";
}

/**
 * On the wide card, 1 gives "1 traguardo tagliato" and 3 gives "3 traguardi tagliati". The compact
 * card stops after the noun, except at 0, where the whole phrase is needed.
 */
function milestonesPassed(count: number, isWide: boolean): string {
  if (count === 0) return `Nessun traguardo tagliato${isWide ? ' per ora' : ''}`;
  if (!isWide) return milestones(count);
  return `${milestones(count)} ${count === 1 ? 'tagliato' : 'tagliati'}`;
}

/** Explains why credit is withheld, and links to the rules. */
function WithheldNote({ creditWithheldCents, creditWithheldReason }: RankStanding) {
  // Decided by the amount first, so a reason that comes with a zero amount isn't shown. With a
  // positive amount, a reason other than 'KILL_SWITCH' leaves just the link to the rules.
  if (creditWithheldCents <= 0) return 'Niente in sospeso: i traguardi che tagli arrivano subito sul saldo.';
  return (
    <>
      {creditWithheldReason === 'KILL_SWITCH' && (
        <>
          L'erogazione del credito è <b>sospesa per tutti</b> in questo momento. Quello che hai maturato resta
          tuo e arriva sul saldo quando riapre.{' '}
        </>
      )}
      <Link to="/regolamento-classifica">Regolamento</Link>
    </>
  );
}

/*
 * Draws one objective as a card with a progress bar, the value reached so far and the reward. It
 * keeps no state: everything comes from the objective, and the texts are built by the helpers of
 * `rankFormat`. `isWide` only adds words and the line on the season's maximum.
 */
import {
  clampPercent,
  formatObjectiveValue,
  formatRankCents,
  formatRankCount,
  milestones,
  needsVisitCountNote,
  VISIT_COUNT_NOTE,
  type RankObjective,
} from './rankFormat';

/** Shows an objective and the progress towards its next milestone. The web page shows more than the phone app. */
export function RankObjectiveCard({
  objective,
  isWide = false,
}: {
  objective: RankObjective;
  isWide?: boolean;
}) {
  // `code` picks the unit of both `valueTowardsNext` and `threshold`: 1250 reads "12,50 €" for
  // 'grazie-di-cuore' and "1.250" for 'vetrina-affollata'. Once `capReached` is true, a sentence
  // about the cap replaces these two figures, while the bar stays.
  const { code, title, description, valueTowardsNext, threshold, completions, capReached } = objective;
  // With `creditCents` at 0 the card says that the reward is points only. A null
  // `maxCompletionsPerSeason` leaves out the line on the maximum.
  const { pointsFromValue, creditCents, maxCompletionsPerSeason } = objective;
  // The bar's maximum is 100, so 104.6 becomes 100, and a value that isn't a finite number becomes
  // 0.
  const value = clampPercent(objective.progressPercent);
  return (
    <article className={capReached ? 'card rank-objective rank-objective--capped' : 'card rank-objective'}>
      <h3>
        {title}{' '}
        {completions > 0 && (
          <span className="state state--success" title="Traguardi tagliati in questa stagione">
            ×{milestones(completions)}
          </span>
        )}
      </h3>
      {description && <p>{description}</p>}
      {needsVisitCountNote(objective) && <p className="help">{VISIT_COUNT_NOTE}</p>}
      <progress max={100} value={value} aria-label={`Progresso verso il prossimo traguardo di «${title}»`} />
      {capReached ? (
        <p>Tetto della stagione raggiunto: i punti {isWide && 'di questo obiettivo '}si fermano qui.</p>
      ) : (
        <p>
          <b>{formatObjectiveValue(code, valueTowardsNext)}</b> su {formatObjectiveValue(code, threshold)}
          {isWide && ' verso il prossimo traguardo'}
        </p>
      )}
      <p className="rank-objective__reward">
        {formatRankCount(pointsFromValue)} punti{' '}
        {creditCents > 0 ? (
          <b>
            + {formatRankCents(creditCents)}
            {isWide && ' di credito'}
          </b>
        ) : (
          <span className="soft">solo punti</span>
        )}
      </p>
      {isWide && maxCompletionsPerSeason != null && !capReached && (
        <p className="help">
          Massimo {formatRankCount(maxCompletionsPerSeason)} traguardi a stagione (
          {formatRankCount(completions)} finora)
        </p>
      )}
    </article>
  );
}

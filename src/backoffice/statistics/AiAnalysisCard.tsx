/*
 * Requests an AI text about the selected period when the button is pressed, and shows it until it
 * is closed. The request, its state and its error live in useAiProposal; this card supplies the
 * question and the wording.
 */
import type { Period } from '../../core/text/period';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAiProposal } from '../../ui/ai/useAiProposal';
import { requestAiInsight, type PeriodAnalytics } from './statisticsApi';
import { StatisticsSection } from './StatisticsSection';

const FAILED = "Impossibile contattare l'AI. Riprova tra poco.";

/** Lets the AI analyse a period. The answer disappears when another period is selected. */
export function AiAnalysisCard({ period, analytics }: { period: Period; analytics: PeriodAnalytics }) {
  // The subject is built from both dates, so changing either one makes it a different subject.
  const { ask, asking, proposal, error, discard } = useAiProposal<string>({
    subject: `${period.from} ${period.to}`,
    // Replaces the error with one that carries the Italian text, and keeps the original as its
    // cause.
    ask: () =>
      requestAiInsight(period, analytics).catch((cause: unknown) => {
        // Don't show the server's message, which is meant for the chat.
        throw new Error(FAILED, { cause });
      }),
    failed: FAILED,
    // An empty reply counts as a failure too. Any other text gives false, meaning no problem.
    problemWith: (reply) => !reply && FAILED,
  });
  return (
    <StatisticsSection
      title="Analisi AI del periodo"
      about="Insight pratici su ordini, fatturato e piatti più venduti."
      tools={
        <button type="button" className="button button--line" disabled={asking} onClick={() => void ask()}>
          {asking ? 'Analisi in corso…' : '✨ Analizza con AI'}
        </button>
      }
    >
      <FailureLine>{error}</FailureLine>
      {proposal && (
        <div className="stack" role="status">
          <p className="statistics__analysis">{proposal}</p>
          <button type="button" className="button button--small statistics__close" onClick={discard}>
            Chiudi
          </button>
        </div>
      )}
    </StatisticsSection>
  );
}

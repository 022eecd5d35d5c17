/*
 * Shows one body for each state that `useAdvisor` reports, from loading to the finished advice.
 * Dismissing an entry goes back up to that hook, which supplies both the full list and the visible
 * part. A question about an entry leaves the card as a window event, which the assistant's panel
 * picks up.
 */
import { useAuth } from '../../core/session/staffSession';
import { formatLongDateIt } from '../../core/text/dates';
import { keysOf } from '../../core/text/values';
import { AssistantMark } from '../../ui/AssistantMark';
import '../../styles/admin/advisor.css';
import { Link } from '../../ui/Link';
import { questionAbout, type AdvisorRecommendation } from './advisorModel';
import { openAiChat } from '../assistant/aiChatModel';
import { isAdminPathAllowed } from '../navigation/adminAccess';
import { useAdvisor } from './useAdvisor';

/** Shows the AI's advice for the venue, with links to the pages where it can be followed. */
export function AiAdvisorCard() {
  const advisor = useAdvisor();
  // `refreshing` is separate from `state` and only changes the button's label, so a refresh
  // doesn't by itself replace the body. The button is disabled by `busy`.
  const { state, refreshing } = advisor;
  return (
    <section className="card advisor" aria-labelledby="advisor-title">
      <header className="advisor__head">
        <AssistantMark size={20} />
        <h2 id="advisor-title">Consigli per il tuo locale</h2>
        {state !== 'not-ready' && (
          <button
            type="button"
            className="button button--quiet"
            disabled={advisor.busy}
            onClick={advisor.refresh}
          >
            {refreshing ? 'Aggiornamento…' : 'Aggiorna consigli'}
          </button>
        )}
      </header>
      {state === 'loading' && (
        <div className="loading">
          <AdvisorSkeleton />
        </div>
      )}
      {state === 'generating' && <AdvisorWorkingNote />}
      {state === 'not-ready' && <AdvisorWarmupNote readyAt={advisor.readyAt} />}
      {state === 'error' && <p role="alert">Impossibile caricare i consigli. Riprova più tardi.</p>}
      {state === 'ok' && <Recommendations {...advisor} />}
    </section>
  );
}

/**
 * Taken from the hook's return type, so that spreading `advisor` into the list stays type-checked
 * when the hook changes.
 */
type RecommendationsProps = Pick<
  ReturnType<typeof useAdvisor>,
  'recommendations' | 'visible' | 'dismiss' | 'showAll'
>;

/**
 * The order of the two empty cases matters. Without any advice nothing is visible either, and the
 * second case alone would tell members that they had ignored everything.
 */
function Recommendations({ recommendations, visible, dismiss, showAll }: RecommendationsProps) {
  if (recommendations.length === 0) return <p className="soft">Nessun consiglio disponibile al momento.</p>;
  if (visible.length === 0)
    return (
      <p className="advisor__ignored">
        Hai ignorato tutti i consigli.
        <button type="button" className="button button--quiet" onClick={showAll}>
          Mostra tutto
        </button>
      </p>
    );
  // Titles can repeat, while React needs distinct keys among siblings. The keys are therefore made
  // from the whole visible list at once and matched by index.
  const keys = keysOf(visible.map(({ title }) => title));
  return (
    <ul className="advisor__list">
      {visible.map((recommendation, index) => (
        <AdvisorRecommendationCard
          key={keys[index]}
          recommendation={recommendation}
          onDismiss={() => dismiss(recommendation)}
        />
      ))}
    </ul>
  );
}

interface AdvisorRecommendationCardProps {
  recommendation: AdvisorRecommendation;
  onDismiss: () => void;
}

/**
 * The link needs a label, a path and a member who may open that path; an action without a path
 * shows no link. The question button depends on the `AI_CHAT` permission, while dismissing is open
 * to everyone who sees the card.
 */
function AdvisorRecommendationCard({ recommendation, onDismiss }: AdvisorRecommendationCardProps) {
  const { title, body, action, actionPath } = recommendation;
  const auth = useAuth();
  return (
    <li className="advisor__item">
      <strong>{title}</strong>
      <p>{body}</p>
      <div className="advisor__actions">
        {action && actionPath && isAdminPathAllowed(actionPath, auth) && (
          <Link className="button button--line" to={actionPath}>
            {action}
          </Link>
        )}
        {auth.hasPermission('AI_CHAT') && (
          <button
            type="button"
            className="button button--quiet"
            onClick={() => openAiChat(questionAbout(recommendation))}
          >
            💬 Chiedi all'assistente
          </button>
        )}
        <button type="button" className="button button--quiet advisor__ignore" onClick={onDismiss}>
          Ignora
        </button>
      </div>
    </li>
  );
}

/**
 * Used both while loading and while advice is being written. The shapes carry no information, so
 * they are hidden from screen readers.
 */
const AdvisorSkeleton = () => (
  <div className="advisor__list" aria-hidden="true">
    <span className="skeleton advisor__skeleton" />
    <span className="skeleton advisor__skeleton" />
    <span className="skeleton advisor__skeleton" />
  </div>
);

/**
 * The status role covers only the text, so that the announcement leaves out the placeholders.
 */
const AdvisorWorkingNote = () => (
  <>
    <div role="status">
      <h3>Sto analizzando il tuo locale…</h3>
      <p>
        Ci vogliono in genere <b>20-30 secondi</b>. Puoi continuare a lavorare: i consigli compaiono qui
        appena sono pronti.
      </p>
    </div>
    <AdvisorSkeleton />
  </>
);

/**
 * Without a `readyAt`, the note promises advice in a few days instead of formatting a missing
 * date.
 */
const AdvisorWarmupNote = ({ readyAt }: { readyAt?: string }) => (
  <div>
    <h3>Il tuo locale sta imparando…</h3>
    <p>
      Nella prima settimana dalla registrazione il sistema impara il funzionamento del sito e del tuo locale.{' '}
      {readyAt ? (
        <>
          A partire dal <b>{formatLongDateIt(readyAt)}</b> inizierà a generare consigli personalizzati per te.
        </>
      ) : (
        'Tra qualche giorno inizierà a generare consigli personalizzati per te.'
      )}
    </p>
  </div>
);

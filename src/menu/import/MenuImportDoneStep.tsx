/*
 * Shows what a menu import has created and offers to fill the gaps it left. The dishes that need
 * enrichment go to the panel, which splits them into needs, one step for each. A step moves from
 * generating proposals to reviewing and saving them, and its own useMenuEnrichment call drives
 * both its badge and its review. Nothing is passed from one step to another here.
 */
import { pluralize } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { FailureLine } from '../../ui/reading/FailureLine';
import { EnrichmentReview } from './EnrichmentReview';
import type { DishNeedingEnrichment, MenuImportResult } from './menuImportApi';
import { UnpricedDishes } from './UnpricedDishes';
import {
  enrichmentNeeds,
  useMenuEnrichment,
  type Enrichment,
  type EnrichmentNeed,
} from './useMenuEnrichment';

export function MenuImportDoneStep({ result, onReset }: { result: MenuImportResult; onReset: () => void }) {
  // The same list feeds two places. UnpricedDishes is rendered even when the list is empty,
  // whereas the AI panel is left out.
  const lacking = result.dishesNeedingEnrichment;
  return (
    <>
      <UnpricedDishes imported={lacking} />
      <section className="card stack" aria-label="Risultato importazione menu">
        <h2>🎉 Importazione completata!</h2>
        <p className="soft">
          Il CSV è stato salvato in Gestione Documenti. Ora puoi farti proporre dall'AI i dati mancanti, e
          rivederli prima di salvarli.
        </p>
        <dl className="key-figures">
          <div>
            <dt>📂 Categorie</dt>
            <dd>{result.categoriesCreated}</dd>
          </div>
          <div>
            <dt>📁 Sottocategorie</dt>
            <dd>{result.subcategoriesCreated}</dd>
          </div>
          <div>
            <dt>🍽️ Piatti</dt>
            <dd>{result.dishesCreated}</dd>
          </div>
        </dl>
        <div className="cluster">
          <Link className="button button--main" to="/admin/dishes">
            Vai al Listino →
          </Link>
          <Link className="button button--line" to="/admin/categories">
            Categorie e sottocategorie
          </Link>
          <button type="button" className="button" onClick={onReset}>
            Nuova importazione
          </button>
        </div>
      </section>
      {lacking.length > 0 && <MenuEnrichmentPanel dishes={lacking} />}
    </>
  );
}

/**
 * The number in the text counts dishes, while each step counts the dishes in its own need. The
 * step counts therefore needn't add up to it.
 */
const MenuEnrichmentPanel = ({ dishes }: { dishes: DishNeedingEnrichment[] }) => (
  <section className="card stack">
    <h2>Arricchisci i dati mancanti con l'AI</h2>
    <p className="soft">
      {dishes.length} piatti hanno uno o più campi vuoti. L'AI propone valori tipici per la cucina italiana;
      tu li rivedi, e sul menu finisce solo quello che salvi.
    </p>
    <div className="notice notice--warning">
      <p>
        ⚠️ <strong>Ingredienti e allergeni sono stime AI</strong>, non estratti dall'immagine. L'AI deduce
        valori probabili dal nome del piatto — potrebbero essere inesatti.{' '}
        <strong>Rivedili con il tuo cuoco nell'anteprima, prima di salvarli</strong>, soprattutto gli
        allergeni.
      </p>
    </div>
    {enrichmentNeeds(dishes).map((need) => (
      <EnrichmentStep key={need.field} need={need} />
    ))}
    <p className="help">
      Sui piatti finisce solo ciò che salvi dall'anteprima, e potrai modificarlo in seguito dal Listino. Gli
      allergeni salvati da qui restano <strong>non dichiarati</strong>: la dichiarazione si firma piatto per
      piatto dal Listino.
    </p>
  </section>
);

/**
 * A component of its own, because a hook can't be called inside the panel's loop. The key is the
 * need's field, so a step keeps its state as long as its field stays in the list.
 */
function EnrichmentStep({ need }: { need: EnrichmentNeed }) {
  const step = useMenuEnrichment(need);
  // The review depends only on there being proposals. Once the last one is discarded or otherwise
  // gone, the fields and the note on allergens disappear together.
  const isReviewing = step.proposals.length > 0;
  return (
    <section className="stack" aria-label={need.label}>
      <div className="menu-import-line">
        <div>
          <h3>
            {`${need.icon}\u00a0${need.label}`} ({pluralize(need.lacking.length, 'piatto', 'piatti')})
          </h3>
          <p className="help">{need.desc}</p>
        </div>
        <StepState step={step} />
      </div>
      <FailureLine>{step.errorMsg}</FailureLine>
      {isReviewing && need.field === 'allergens' && (
        <p className="small">
          Salvare scrive il testo sul piatto ma <strong>non lo dichiara</strong>: il piatto resta fra quelli
          con «allergeni non dichiarati» finché non lo firmi dal Listino, uno alla volta («Modifica» →
          «Allergeni dichiarati»).
        </p>
      )}
      {isReviewing && <EnrichmentReview label={need.label} step={step} />}
    </section>
  );
}

/**
 * The order of the checks matters. A finished step shows its outcome even if proposals are
 * present, and the generate button appears only when the step is neither finished nor under
 * review, so proposals waiting for review can't be replaced from here by generating again.
 */
function StepState({ step: { isDone, enrichedCount, proposals, generating } }: { step: Enrichment }) {
  // Finished doesn't imply that something was saved: with an enrichedCount of 0 the badge says
  // that there was no proposal, and with 3 it says "✓ 3 salvati".
  if (isDone)
    return (
      <span className="state state--success">
        {enrichedCount > 0 ? `✓ ${enrichedCount} salvati` : 'Nessuna proposta'}
      </span>
    );
  if (proposals.length > 0) return <span className="state state--warning">Da rivedere</span>;
  return (
    <button
      type="button"
      className="button button--line"
      disabled={generating.busy}
      onClick={() => void generating.run()}
    >
      {generating.busy ? 'Generazione…' : 'Genera con AI'}
    </button>
  );
}

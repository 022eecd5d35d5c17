/*
 * Renders an editable row for each proposal, and buttons that save or discard the whole set. It
 * keeps no state of its own: typing and discarding call the step's methods with the dish ID, and
 * the changed proposals come back through `step`. While a save is running, the disabled fieldset
 * blocks its fields and buttons together, so the proposals can't be edited, discarded or saved
 * again in the meantime.
 */
import { TextField } from '../../ui/fields/Field';
import type { Enrichment } from './useMenuEnrichment';

/** The AI's proposals for one field, which staff can correct or discard before they are saved. */
export function EnrichmentReview({ label, step }: { label: string; step: Enrichment }) {
  const { proposals, saving } = step;
  return (
    <fieldset className="menu-import-review stack" disabled={saving.busy} aria-label={`${label} proposti`}>
      {proposals.map(({ dishId, dishName, categoryName, value, error }) => (
        <div key={dishId} className="menu-import-review__row">
          <TextField
            label={`${dishName} · ${categoryName}`}
            aria-label={`${label} proposti per ${dishName}`}
            value={value ?? ''}
            error={error}
            onChange={(text) => step.editProposal(dishId, text)}
          />
          <button
            type="button"
            className="button button--plain button--icon"
            aria-label={`Scarta la proposta per ${dishName}`}
            onClick={() => step.discardProposal(dishId)}
          >
            ✕
          </button>
        </div>
      ))}
      <div className="cluster">
        <button type="button" className="button button--main" onClick={() => void saving.run()}>
          {saving.busy ? 'Salvataggio…' : `Salva ${proposals.length} sul menu`}
        </button>
        <button type="button" className="button" onClick={step.discardAll}>
          Scarta la proposta
        </button>
      </div>
    </fieldset>
  );
}

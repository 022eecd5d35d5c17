/*
 * Fills in one missing field of the imported dishes in two steps: the AI proposes values, staff
 * edit or discard them, and the rest is saved. Progress lives in the session state of
 * `useImported`, under the field's name, so the fields share one store but each hook writes its
 * own entry. Saved ids are remembered there and left out of the next request, while refused
 * proposals stay in the list with their reason.
 */
import { serverMessage } from '../../core/http/errors';
import { type Action, combineActions, useAction } from '../../ui/writing/useAction';
import { applyEnrichment, proposeEnrichment, type DishNeedingEnrichment } from './menuImportApi';
import { useImported, type EnrichmentStep } from './useImported';

/**
 * `as const` keeps `missing` as literal key names, so that `dish[field.missing]` type-checks as a
 * boolean.
 */
export const ENRICHMENT_FIELDS = [
  {
    field: 'description',
    label: 'Descrizioni',
    icon: '📝',
    desc: 'Breve descrizione appetitosa per ogni piatto',
    missing: 'missingDescription',
  },
  {
    field: 'ingredients',
    label: 'Ingredienti',
    icon: '🥗',
    desc: 'Stima degli ingredienti tipici: la rivedi prima che finisca sul piatto',
    missing: 'missingIngredients',
  },
  {
    field: 'allergens',
    label: 'Allergeni',
    icon: '⚠️',
    desc: 'Stima degli allergeni: la rivedi con il cuoco prima che finisca sul piatto',
    missing: 'missingAllergens',
  },
  {
    field: 'price',
    label: 'Prezzi',
    icon: '💶',
    desc: 'Prezzo tipico per un ristorante italiano',
    missing: 'missingPrice',
  },
] as const;

/** A field, with the imported dishes that lack it. */
export type EnrichmentNeed = (typeof ENRICHMENT_FIELDS)[number] & { lacking: DishNeedingEnrichment[] };

/**
 * Fields that no dish lacks are left out. A dish without description and price appears under both
 * fields.
 */
export const enrichmentNeeds = (dishes: DishNeedingEnrichment[]): EnrichmentNeed[] =>
  ENRICHMENT_FIELDS.map((field) => ({
    ...field,
    lacking: dishes.filter((dish) => dish[field.missing]),
  })).filter(({ lacking }) => lacking.length > 0);

const unsavedNote = (count: number) =>
  `${count === 1 ? 'Una voce non è stata salvata' : `${count} voci non sono state salvate`}: le trovi qui sotto col motivo.`;

/**
 * Stands in for a field without an entry, and fills the gaps when `change` stores only some of the
 * properties.
 */
const UNTOUCHED: EnrichmentStep = { proposals: [], savedDishIds: [], hasNoIdea: false };

/** Lets the AI propose one field, then saves what staff have reviewed. Saved dishes get no further proposals. */
export function useMenuEnrichment({ field, lacking }: EnrichmentNeed, onOutcome?: (worked: boolean) => void) {
  const [{ result, steps }, keepImported] = useImported();
  const { proposals, savedDishIds, hasNoIdea } = steps[field] ?? UNTOUCHED;
  // Merges into the newest stored state, not the one of this render, so changes to other fields in
  // the meantime are kept.
  const change = (fields: Partial<EnrichmentStep>) =>
    keepImported((now) =>
      // Ignore an answer that arrives after another import has started.
      now.result === result
        ? { ...now, steps: { ...now.steps, [field]: { ...UNTOUCHED, ...now.steps[field], ...fields } } }
        : now,
    );

  const generating = useAction(
    () =>
      proposeEnrichment(
        field,
        lacking.filter(({ id }) => !savedDishIds.includes(id)),
      ),
    {
      failed: 'Errore nella generazione.',
      onFailed: () => onOutcome?.(false),
      onDone(proposed) {
        // An empty answer is recorded, or it would look the same as a field that was never tried.
        change({ proposals: proposed, hasNoIdea: proposed.length === 0 });
        onOutcome?.(true);
      },
    },
  );
  // The type is written out because `onDone` uses `saving` itself, and TypeScript can't infer a
  // type from its own initializer.
  const saving: Action<[]> = useAction(() => applyEnrichment(field, proposals), {
    failed: 'Salvataggio non riuscito.',
    describe: (error, fallback) =>
      `${serverMessage(error, fallback)} Puoi riprovare: rimandare le stesse voci non le duplica.`,
    refresh: [['dishes']],
    onFailed: () => onOutcome?.(false),
    onDone({ applied, failed }) {
      // `||` also replaces an empty reason, and the text covers a dish that is in neither list of
      // the answer.
      const reasonFor = (id: number) =>
        failed.find(({ dishId }) => dishId === id)?.reason || 'Non salvata: riprova.';
      // Whatever the server didn't confirm stays. With five proposals, three applied and one
      // failed, two remain: the failed one with its reason and the unmentioned one with the
      // standard text.
      const rest = proposals.filter(({ dishId }) => !applied.includes(dishId));
      change({
        savedDishIds: [...savedDishIds, ...applied],
        proposals: rest.map((proposal) => ({ ...proposal, error: reasonFor(proposal.dishId) })),
      });
      // The request itself succeeded, so the partial failure has to be reported by hand.
      if (rest.length > 0) saving.fail(unsavedNote(rest.length));
      onOutcome?.(rest.length === 0);
    },
  });

  const { error: errorMsg, clearError } = combineActions(generating, saving);

  // Once the last proposal is gone the error goes too, since it may point to entries below that no
  // longer exist.
  function keep(rest: EnrichmentStep['proposals']) {
    change({ proposals: rest });
    if (rest.length === 0) clearError();
  }

  // `isDone` needs an empty list and either a saved dish or an empty answer. If staff discard
  // everything and nothing was saved, the field isn't done.
  return {
    proposals,
    errorMsg,
    enrichedCount: savedDishIds.length,
    isDone: proposals.length === 0 && (hasNoIdea || savedDishIds.length > 0),
    generating,
    saving,
    // An edit removes the old error of that entry. The value becomes text here, even where the
    // proposal held a number.
    editProposal: (id: number, value: string) =>
      keep(proposals.map((one) => (one.dishId === id ? { ...one, value, error: undefined } : one))),
    discardProposal: (id: number) => keep(proposals.filter(({ dishId }) => dishId !== id)),
    discardAll: () => keep([]),
  };
}

export type Enrichment = ReturnType<typeof useMenuEnrichment>;

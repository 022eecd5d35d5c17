/*
 * Creates a new recipe from a description in the user's words. The prompt and the chosen level of
 * detail go to `generateRecipe`, the shared dialog previews the answer, and accepting it runs
 * `save`, which stores the proposal as a new recipe. Success closes the dialog, and the recipe
 * list is refreshed through its query key.
 */
import { useAiProposal, type AiProposalState } from '../../ui/ai/useAiProposal';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { RecipeAiDialog } from './RecipeAiDialog';
import {
  createRecipe,
  generateRecipe,
  recipesQuery,
  type RecipeMode,
  type RecipeProposal,
} from './recipesApi';

/**
 * `as const` keeps the values as the literals 'basic' and 'pro' instead of plain strings, so that
 * the choice can be passed on as a `RecipeMode`.
 */
const MODES = [
  { value: 'basic', label: '📋 Base' },
  { value: 'pro', label: '⚗️ Pro (con HACCP, nutrizionale, food cost...)' },
] as const;

interface RecipeAiGenerateModalProps {
  /** Held by the page, so that it is kept for the next time. */
  mode: RecipeMode;
  onMode: (mode: RecipeMode) => void;
  onClose: () => void;
}

export function RecipeAiGenerateModal({ mode, onMode, onClose }: RecipeAiGenerateModalProps) {
  // The type is written out because `ask` reads `ai` inside its own initializer, which TypeScript
  // cannot infer. At run time this works because `ask` is called after `ai` has been assigned.
  const ai: AiProposalState<RecipeProposal> = useAiProposal<RecipeProposal>({
    ask: () => generateRecipe(ai.prompt, mode),
    failed: 'Errore nella generazione AI',
  });
  const sendOnce = useSendOnce();
  async function save(proposal: RecipeProposal): Promise<void> {
    // The creation goes through `sendOnce` with the recipe's name and the list query to recognise
    // it by. A proposal may come without a name, hence the fallback to a string.
    await sendOnce(() => createRecipe(proposal), byName(recipesQuery, proposal.name ?? ''));
  }
  const saving = useAction(save, {
    failed: 'Errore nel salvataggio',
    ifUnconfirmed: unknownWhether('la ricetta è stata creata'),
    refresh: [recipesQuery.queryKey],
    inPlace: true,
    onDone: onClose,
  });
  return (
    <RecipeAiDialog
      title="✨ Genera Ricetta con AI"
      ai={ai}
      promptLabel="Descrivi la ricetta che vuoi creare"
      placeholder={
        'Es: "Risotto al tartufo nero per 4 persone", "Cocktail analcolico estivo con frutti di bosco", "Tiramisù senza glutine"...'
      }
      ask={{ label: '✨ Genera Ricetta', busy: '⏳ Generazione in corso...' }}
      accept={{ label: '✅ Salva Ricetta', saving }}
      fields={
        <ChoiceGroup label="Dettaglio" options={MODES} value={mode} onChange={onMode} disabled={ai.asking} />
      }
      onClose={onClose}
    />
  );
}

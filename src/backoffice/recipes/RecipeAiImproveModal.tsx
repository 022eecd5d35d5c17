/*
 * Asks the AI to change a recipe that is already stored, previews the answer, and writes it back
 * on approval. Three versions meet here: the recipe as the AI received it, the AI's proposal, and
 * the recipe as it is stored at the moment of saving. `improved` combines them, and both the write
 * and the test for its completion use it.
 */
import { useState } from 'react';
import { useAiProposal, type AiProposalState } from '../../ui/ai/useAiProposal';
import { isSame, mergeEdits } from '../../ui/forms/mergeEdits';
import { useAction } from '../../ui/writing/useAction';
import { RecipeAiDialog } from './RecipeAiDialog';
import { fetchRecipe, improveRecipe, recipesQuery, updateRecipe, type RecipeProposal } from './recipesApi';
import { recipeToForm, type Recipe, type RecipeForm } from './recipesModel';

interface RecipeAiImproveModalProps {
  recipe: Recipe;
  onClose: () => void;
}

/** Lets the AI change a stored recipe. Its changes are merged with what a colleague has saved in the meantime. */
export function RecipeAiImproveModal({ recipe, onClose }: RecipeAiImproveModalProps) {
  /** The recipe that was sent to the AI, to tell its changes from a colleague's. */
  const [asked, setAsked] = useState(recipe);
  const ai: AiProposalState<RecipeProposal> = useAiProposal<RecipeProposal>({
    subject: recipe.id,
    ask() {
      // The `recipe` prop can change while the dialog is open, when the list is read again.
      // Comparing the proposal with a later version would make a colleague's edits look like the
      // AI's.
      setAsked(recipe);
      return improveRecipe(recipe.id, ai.prompt);
    },
    failed: 'Errore nel miglioramento AI',
  });
  // Arguments are the stored form, the common starting point, and the AI's form. If the AI was
  // sent 4 servings and proposes 6, while a colleague has since changed the notes, the result has
  // 6 servings and the new notes.
  const improved = (now: Recipe, proposal: RecipeProposal): RecipeForm =>
    mergeEdits(recipeToForm(now), recipeToForm(asked), recipeToForm({ ...asked, ...proposal }));

  const applying = useAction(
    async (proposal: RecipeProposal): Promise<void> => {
      // Read again just before writing, and passed to `updateRecipe` too, so that the merge and
      // the write start from the same version.
      const now = await fetchRecipe(recipe.id);
      await updateRecipe(recipe.id, improved(now, proposal), now);
    },
    {
      failed: 'Errore nel salvataggio',
      // Merging again into a recipe that already has the changes alters nothing. If the AI raised
      // servings from 4 to 6 and 6 is stored, both forms agree; if 4 is still stored, the merge
      // gives 6 and they differ.
      async isDone(_client, proposal) {
        const now = await fetchRecipe(recipe.id);
        return isSame(improved(now, proposal), recipeToForm(now));
      },
      refresh: [recipesQuery.queryKey],
      inPlace: true,
      onDone: onClose,
    },
  );
  return (
    <RecipeAiDialog
      title={`✨ Modifica con AI: ${recipe.name}`}
      ai={ai}
      promptLabel="Come vuoi modificare questa ricetta?"
      placeholder={
        'Es: "Rendi la ricetta senza glutine", "Aggiungi informazioni nutrizionali", "Suggerisci l\'abbinamento vino ideale"...'
      }
      ask={{ label: '✨ Applica modifica', busy: '⏳ Elaborazione...' }}
      accept={{ label: '✅ Applica Miglioramenti', saving: applying }}
      onClose={onClose}
    />
  );
}

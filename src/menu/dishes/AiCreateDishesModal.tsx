/*
 * Asks an AI for new dishes in a chosen category, shows them as a preview and adds them to the
 * price list on request. The chosen place goes out with the prompt and, if it changes later, is
 * also written into the proposals already received. Saving works through the proposals in turn.
 * Whatever is left over goes back into the preview with a message, so the same button then retries
 * just the rest, and the window closes once nothing is left.
 */
import { useState } from 'react';
import { isAnswerLost, serverMessage } from '../../core/http/errors';
import { eurosToCents, formatEuroPoint } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { stripHtml } from '../../core/text/withoutMarkup';
import { AiProposal } from '../../ui/ai/AiProposal';
import { saveInTurn } from '../../ui/ai/saveInTurn';
import { useAiProposal } from '../../ui/ai/useAiProposal';
import { toast } from '../../ui/notices';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { useHasActiveMenu } from '../menus/useHasActiveMenu';
import { createProposedDish, suggestDishesWithAi } from './dishesApi';
import type { Dish } from './dishesModel';
import { DishSectionFields } from './DishSectionFields';
import { AI_FAILED, isForSale, partialSaveMessage } from './dishProposals';
import type { DishCatalogue } from './useDishCatalogue';

/**
 * Counted after the markup is stripped, so tags don't use up the limit. A text of exactly 220
 * characters is shown whole; one of 221 is cut to 220 plus an ellipsis.
 */
const SHOWN_CHARACTERS = 220;
/**
 * For a lost answer: the first dish of the rest may or may not have been stored. The text tells
 * staff that a retry won't duplicate it, which relies on create going through sendOnce.
 */
const NOT_KNOWN = 'Non sappiamo se la prima voce qui sotto è stata salvata. Riprova: non verrà duplicata.';

interface AiCreateDishesModalProps {
  catalogue: DishCatalogue;
  /**
   * Read once, as the initial state. A later change of this prop doesn't move the selection.
   */
  firstCategoryId: number;
  onClose: () => void;
}

export function AiCreateDishesModal({ catalogue, firstCategoryId, onClose }: AiCreateDishesModalProps) {
  const [place, setPlace] = useState<Pick<Dish, 'categoryId' | 'subcategoryId'>>({
    categoryId: firstCategoryId,
    subcategoryId: null,
  });
  const ai = useAiProposal<Partial<Dish>[]>({
    // Uses the place selected at the moment of asking, so the category has to be chosen before the
    // prompt is sent.
    ask: (prompt) => suggestDishesWithAi({ ...place, prompt }),
    failed: AI_FAILED,
    // An empty list counts as a failure with its own message. For a list with dishes this returns
    // false, meaning no problem.
    problemWith: (dishes) =>
      dishes.length === 0 && 'Nessun piatto proposto. Riprova con un prompt più chiaro.',
  });
  /** Also moves the proposals. If saving was refused, they can go into another category without asking the AI again. */
  function changePlace(next: typeof place): void {
    setPlace(next);
    // The new place is spread last so that it overrides the one each proposal carries. The current
    // error is passed on too, because the message about a refused save still applies after the
    // move.
    if (ai.proposal)
      ai.keep(
        ai.proposal.map((dish) => ({ ...dish, ...next })),
        ai.error,
      );
  }
  const sendOnce = useSendOnce();
  // Goes with a lookup of the dish by name, which is how a retry can find a dish whose first
  // answer was lost. A proposal without a name is looked up as an empty string.
  const create = (dish: Partial<Dish>) =>
    sendOnce(() => createProposedDish(dish), byName(dishesQuery, dish.name ?? ''));
  const hasActiveMenu = useHasActiveMenu();
  const saving = useAction((proposals: Partial<Dish>[]) => saveInTurn(proposals, create), {
    failed: AI_FAILED,
    refresh: catalogueKeys,
    // Runs after a partial save as well, so the rest has to be checked first. Keeping only the
    // rest as the new proposal stops a retry from sending the saved dishes again, and lowers the
    // number on the save button.
    onDone({ saved, rest, error }) {
      if (rest.length > 0)
        return ai.keep(
          rest,
          partialSaveMessage(saved, isAnswerLost(error) ? NOT_KNOWN : serverMessage(error, AI_FAILED)),
        );
      // The new dishes may be in a collapsed category, so this needs a message.
      toast.success(
        hasActiveMenu
          ? 'Voci aggiunte al listino. Aggiungile anche ai menù attivi: i clienti ordinano da quelli.'
          : 'Voci aggiunte al listino.',
      );
      onClose();
    },
  });

  return (
    <AiProposal
      ai={ai}
      title="✨ Crea voci con AI"
      promptLabel="Richiesta"
      askLabel="Genera anteprima"
      onClose={onClose}
      description="Scegli categoria (e sottocategoria se serve), poi chiedi uno o più piatti in una sola richiesta. L'AI propone nome, prezzo, testi, lingue configurate nel locale, disponibilità e in evidenza."
      placeholder="Es. «Tre antipasti vegetariani sotto i 9 euro» oppure «Carbonara, gricia e amatriciana classici romani»"
      accept={{
        label: saving.busy ? '⏳ Salvataggio…' : `Salva tutte (${ai.proposal?.length})`,
        run: saving.run,
        busy: saving.busy,
      }}
      fields={
        <DishSectionFields
          categories={catalogue.categories}
          subCategories={catalogue.subCategories}
          place={place}
          onChange={changePlace}
          none="— Nessuna —"
          noSubCategories={<p className="help">Nessuna sottocategoria per questa categoria.</p>}
        />
      }
    >
      {(proposals) => (
        <>
          <p className="help">
            {pluralize(proposals.length, 'proposta', 'proposte')}. Controlla e salva nel listino.
          </p>
          <ul className="records">
            {proposals.map((dish, index) => (
              <ProposedDish key={index} dish={dish} />
            ))}
          </ul>
        </>
      )}
    </AiProposal>
  );
}

/**
 * A missing price becomes NaN, which is not above 0, so it reads "senza prezzo" just like a price
 * of 0. A price of 9.5 is converted to 950 cents before it is formatted.
 */
function ProposedDish({ dish }: { dish: Partial<Dish> }) {
  const text = stripHtml(dish.description);
  return (
    <li className="record">
      <div className="record__main">
        <p className="record__title">{dish.name}</p>
        {text && (
          <p className="record__detail">
            {text.length > SHOWN_CHARACTERS ? `${text.slice(0, SHOWN_CHARACTERS)}…` : text}
          </p>
        )}
        <p className="cluster">
          {dish.featured && <span className="state state--violet">In evidenza</span>}
          <span className="state">{isForSale(dish) ? 'Disponibile' : 'Non disponibile'}</span>
        </p>
      </div>
      <span className="record__figure">
        {Number(dish.price) > 0 ? formatEuroPoint(eurosToCents(Number(dish.price))) : 'senza prezzo'}
      </span>
    </li>
  );
}

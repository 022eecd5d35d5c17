/*
 * Offers two AI tools above the price list: one creates dishes in a window of its own, the other
 * rewrites the dish in the open form. The second works on the editor's form and not on stored
 * data, so it makes sure a form is open first and puts the answer back there for staff to check.
 * Choosing another dish in its list loads that dish into the same editor, which keeps the window
 * and the form on one subject.
 */
import { useState } from 'react';
import { eurosToCents, formatEuroPoint } from '../../core/text/money';
import { AiProposal } from '../../ui/ai/AiProposal';
import { useAiProposal } from '../../ui/ai/useAiProposal';
import { DropdownField } from '../../ui/fields/Field';
import { byDisplayOrder } from '../categories/categoriesModel';
import { AiCreateDishesModal } from './AiCreateDishesModal';
import { modifyDishWithAi } from './dishesApi';
import type { Dish } from './dishesModel';
import { groupDishesByCategory } from './dishListModel';
import { AI_FAILED, mergeAiDish } from './dishProposals';
import type { DishCatalogue } from './useDishCatalogue';
import type { DishEditor } from './useDishEditor';

/**
 * Stands for the form as it is now. It matches no dish ID, so picking it finds no dish and leaves
 * the form alone.
 */
const CURRENT_FORM_PICK = '__form__';

interface DishAiProps {
  catalogue: DishCatalogue;
  editor: DishEditor;
}

export function DishAiTools({
  catalogue,
  editor,
  shownCategoryId,
}: DishAiProps & { shownCategoryId?: number }) {
  // One state for both windows, so they can't be open together. Undefined means neither is.
  const [open, setOpen] = useState<'create' | 'modify'>();
  // Without a category on show, the first one of the catalogue is used. If there are no categories
  // this stays undefined, which disables both buttons and changes their tooltip to the reason.
  const categoryId = shownCategoryId ?? catalogue.categories[0]?.id;
  const tool = (title: string) => ({
    className: 'button button--line',
    disabled: !categoryId,
    title: categoryId ? title : 'Aggiungi prima una categoria',
  });
  const close = () => setOpen(undefined);
  function modify() {
    // The other window edits the editor's form, so one has to exist. A form that is already open
    // stays as it is, with its unsaved changes; otherwise a new one starts in the shown category.
    if (!editor.edited) editor.goTo({ categoryId });
    setOpen('modify');
  }
  return (
    <>
      <button
        type="button"
        {...tool('Crea una o più voci da categoria e prompt')}
        onClick={() => setOpen('create')}
      >
        ✨ Crea con AI
      </button>
      <button
        type="button"
        {...tool("Aggiorna tutti i campi della voce con un'istruzione (apre il modulo se era chiuso)")}
        onClick={modify}
      >
        ✨ Modifica con AI
      </button>
      {open === 'create' && categoryId && (
        <AiCreateDishesModal catalogue={catalogue} firstCategoryId={categoryId} onClose={close} />
      )}
      {open === 'modify' && <AiModifyDishModal catalogue={catalogue} editor={editor} onClose={close} />}
    </>
  );
}

/** Puts the AI's answer into the dish form. Only the form's own button saves it. */
function AiModifyDishModal({
  catalogue: { dishes, categories },
  editor,
  onClose,
}: DishAiProps & { onClose: () => void }) {
  const { form, edited } = editor;
  const ai = useAiProposal<Partial<Dish> | null>({
    subject: edited?.id,
    // Sends the form with its unsaved changes, plus the stored dish or null if it was never saved.
    // With a blank name or no category it answers null without asking the AI.
    ask: async (instruction) =>
      form.name.trim() && form.categoryId
        ? modifyDishWithAi(instruction, form, dishes.find(({ id }) => id === edited?.id) ?? null)
        : null,
    failed: AI_FAILED,
    // Turns that null into a message that tells staff what to fill in.
    problemWith: (answer) =>
      !answer && 'Compila almeno nome e categoria nel modulo sopra prima di applicare.',
    // The answer is merged over the form rather than replacing it, and the window closes so that
    // the result can be seen.
    onProposal(answer) {
      if (answer) editor.change(mergeAiDish(form, answer));
      onClose();
    },
  });
  function pick(value: string) {
    // A dropdown reports strings, while dish IDs are numbers, so the ID is converted before
    // comparing.
    const dish = dishes.find(({ id }) => String(id) === value);
    if (dish) editor.goTo(dish);
  }
  // The dishes are sorted with toSorted, which copies, so the grouped lists aren't reordered in
  // place. A missing display order counts as 0 and ties go by ID: dish 7 without an order comes
  // after dish 3 with order 0.
  return (
    <AiProposal
      ai={ai}
      title="✨ Modifica voce con AI"
      promptLabel="Istruzione"
      placeholder="La tua istruzione…"
      askLabel="Applica"
      onClose={onClose}
      description="Scegli una voce dal menu per caricarla nel modulo, oppure lascia «modulo attuale». Poi descrivi come aggiornare (testi, prezzo, ingredienti, allergeni, lingue, disponibilità, in evidenza…)."
      fields={
        <DropdownField
          label="Voce da modificare"
          value={edited?.id ?? CURRENT_FORM_PICK}
          onChange={pick}
          hint={
            dishes.length === 0 &&
            "Non hai ancora voci salvate: compila nome e categoria nel modulo sotto, poi applica l'istruzione."
          }
        >
          <option value={CURRENT_FORM_PICK}>
            Usa contenuto del modulo attuale (bozza o modifiche manuali)
          </option>
          {groupDishesByCategory(categories, dishes).map((section) => (
            <optgroup key={section.category.id} label={section.category.name}>
              {section.dishes.toSorted(byDisplayOrder).map(({ id, name, price }) => (
                <option key={id} value={id}>
                  {name} · {formatEuroPoint(eurosToCents(price))}
                </option>
              ))}
            </optgroup>
          ))}
        </DropdownField>
      }
    />
  );
}

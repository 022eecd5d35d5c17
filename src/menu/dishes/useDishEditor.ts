import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo } from 'react';
import { byName, useSendOnce, type Doubts } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { useSessionState } from '../../ui/forms/useSessionState';
import { mergeEdits, withoutUnchanged } from '../../ui/forms/mergeEdits';
import { dishesQuery, catalogueKeys, readDishNow } from '../catalogueQueries';
import { dishToForm, hasOldTranslations, type DishForm } from './dishForm';
import { useHasActiveMenu } from '../menus/useHasActiveMenu';
import { hasValues, confirmedBySavedRow } from '../confirmedByRow';
import { saveDish } from './dishesApi';
import type { Dish } from './dishesModel';
import type { DishCatalogue } from './useDishCatalogue';

/** A stored dish, or the initial values of a new one. */
type Edited = Partial<Dish>;

interface Editing {
  /** The dish as it was when the user last changed the form. */
  edited?: Edited;
  /** Only the fields that the user has changed. The others follow the record, which colleagues may change. */
  typed: Partial<DishForm>;
  /** Opened next, once the user has agreed to discard the unsaved changes. */
  next?: { edited?: Edited };
  /** Remembers attempts to create the dish that got no answer. */
  doubts: Doubts;
  /** The form as it was last sent to create the dish. */
  sent?: DishForm;
}

const open = (edited?: Edited): Editing => ({ edited, typed: {}, doubts: new Map() });
const CLOSED = open();
const isTouched = ({ typed }: Editing) => Object.keys(typed).length > 0;

/** Fields that belong together: changing one of them decides about both. */
const PAIRS = [
  ['allergenCodes', 'allergensDeclared'],
  ['categoryId', 'subcategoryId'],
] as const;

/** Returns the typed fields that differ from the record. Pairs stay complete, never mixed with a colleague's. */
export function changedDishFields(typed: Partial<DishForm>, untouched: DishForm): Partial<DishForm> {
  const changed = withoutUnchanged(typed, untouched);
  const whole = { ...untouched, ...typed };
  for (const [one, other] of PAIRS) {
    if (one in changed || other in changed)
      Object.assign(changed, { [one]: whole[one], [other]: whole[other] });
  }
  return changed;
}

/** Fields that contain an entry for each language or allergen. */
const WITH_ENTRIES = [
  'allergenCodes',
  'nameTranslations',
  'descriptionTranslations',
  'ingredientsTranslations',
  'allergensTranslations',
  'rawMaterialsInfoTranslations',
] as const;

/** Applies the typed fields to the dish as it is now, and keeps languages and allergens added by colleagues. */
export function typedOver(now: DishForm, before: DishForm, typed: Partial<DishForm>): DishForm {
  const form = { ...now, ...typed };
  // Undeclared codes were only a guess. If the user confirms them, all of them count as newly added.
  const base = before.allergensDeclared ? before : { ...before, allergenCodes: [] };
  for (const name of WITH_ENTRIES) {
    // If a colleague has withdrawn the declaration in the meantime, the user's codes are used as they are.
    if (name in typed && (name !== 'allergenCodes' || now.allergensDeclared))
      Object.assign(form, { [name]: mergeEdits(now[name], base[name], typed[name]) });
  }
  return form;
}

/** Edits one dish at a time. Unsaved input is never discarded without asking, and survives a visit to another page. */
export function useDishEditor({ dishes, categories }: DishCatalogue) {
  const client = useQueryClient();
  const [editing, setEditing] = useSessionState('dish-form', CLOSED, isTouched);
  const { edited, typed, next, doubts, sent } = editing;
  useEffect(
    () => () => setEditing((now) => (isTouched(now) ? { ...now, next: undefined } : CLOSED)),
    [setEditing],
  );
  const stored = dishes.find(({ id }) => id === edited?.id) ?? edited;
  const untouched = useMemo(() => dishToForm(stored ?? {}), [stored]);
  const formOf = (now: Editing) => typedOver(untouched, dishToForm(now.edited ?? {}), now.typed);
  const form = formOf(editing);
  const id = edited?.id;

  const added = useHasActiveMenu(edited !== undefined && id === undefined)
    ? 'Voce aggiunta al listino. Aggiungila anche ai menù attivi: i clienti ordinano da quelli.'
    : 'Voce aggiunta al listino.';
  const saved = hasOldTranslations(form, typed)
    ? 'Voce salvata. Nelle altre lingue resta il testo di prima: si cambia in «Traduzioni».'
    : 'Voce salvata.';

  const sendOnce = useSendOnce(doubts);
  const saving = useAction(
    async () => {
      if (id === undefined) {
        const dish = byName(dishesQuery, form.name);
        const doubt = doubts.get(dish.key);
        const send = () => {
          setEditing((now) => ({ ...now, sent: form }));
          return saveDish(form, null);
        };
        const made = await sendOnce(send, dish);
        if (!made || !doubt) return;
        // An earlier attempt has created the dish. The doubt stays until later corrections are saved, too.
        doubts.set(dish.key, doubt);
        // Merge, so that a colleague's changes are kept.
        return void (await saveDish(mergeEdits(dishToForm(made), sent, form), made));
      }
      const now = await readDishNow(client, { ...stored, id });
      await saveDish(typedOver(dishToForm(now), dishToForm(edited ?? {}), typed), { id });
    },
    {
      failed: 'La voce non è stata salvata.',
      // The list may not show the change, because the dish's category may be collapsed.
      done: id === undefined ? added : saved,
      refresh: catalogueKeys,
      onDone: () => setEditing(() => CLOSED),
      isDone: async (client) =>
        id === undefined
          ? undefined
          : confirmedBySavedRow(dishesQuery, id, (now) => hasValues(dishToForm(now), typed))(client),
      ifUnconfirmed: id === undefined ? unknownWhether('la voce è stata creata') : undefined,
      inPlace: true,
    },
  );

  // An error belongs to one form. Each form has its own `doubts`, so clear the error when they change.
  const { clearError } = saving;
  useEffect(clearError, [doubts, clearError]);

  const goTo = useCallback(
    (wanted?: Edited) =>
      setEditing((now) => (isTouched(now) ? { ...now, next: { edited: wanted } } : open(wanted))),
    [setEditing],
  );

  return {
    /** The dish in the form, without an ID if it is new. Undefined while the form is closed. */
    edited,
    form,
    typed,
    problem: saving.error,
    busy: saving.busy,
    change: (fields: Partial<DishForm>) =>
      setEditing((now) => ({
        ...now,
        edited: stored,
        typed: changedDishFields({ ...formOf(now), ...fields }, untouched),
      })),
    save: () => void saving.run(),
    /** Opens the form of a dish, or closes the form if no dish is given. */
    goTo,
    create: () => goTo({ categoryId: categories[0]?.id }),
    isLeaving: next !== undefined,
    stay: () => setEditing((now) => ({ ...now, next: undefined })),
    leave: () => setEditing(() => open(next?.edited)),
    /** Closes the form of a dish that was deleted. */
    forget: (dishId: number) => setEditing((now) => (now.edited?.id === dishId ? CLOSED : now)),
  };
}

export type DishEditor = ReturnType<typeof useDishEditor>;

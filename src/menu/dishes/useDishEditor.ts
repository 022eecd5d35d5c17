import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo } from 'react';
import { byName, useSendOnce, type Doubts } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { useSessionState } from '../../ui/forms/useSessionState';
import { mergeEdits, withoutUnchanged } from '../../ui/forms/mergeEdits';
import { dishesQuery, catalogueKeys, readDishNow } from '../catalogueQueries';
import { dishToForm, type DishForm } from './dishForm';
import { useHasActiveMenu } from '../menus/useHasActiveMenu';
import { holds, seenSaved } from '../seenAs';
import { saveDish } from './dishesApi';
import type { Dish } from './dishesModel';
import type { DishCatalogue } from './useDishCatalogue';

/** A stored dish, or what a new one begins with. */
type Edited = Partial<Dish>;

interface Editing {
  /** As it was when it was last typed in. */
  edited?: Edited;
  /** Only what the person has changed: the rest follows the record, which colleagues may change meanwhile. */
  typed: Partial<DishForm>;
  /** What to open once the unsaved text is dropped. */
  next?: { edited?: Edited };
  /** Of a new one whose answer was lost. */
  doubts: Doubts;
  /** What was last sent to make it. */
  sent?: DishForm;
}

const open = (edited?: Edited): Editing => ({ edited, typed: {}, doubts: new Map() });
const CLOSED = open();
const isTouched = ({ typed }: Editing) => Object.keys(typed).length > 0;

/** Each pair says one thing: whoever changes a half of it has decided on both. */
const PAIRS = [
  ['allergenCodes', 'allergensDeclared'],
  ['categoryId', 'subcategoryId'],
] as const;

/** Of what is typed, what differs from the record. A colleague's half never completes the person's own. */
export function changedDishFields(typed: Partial<DishForm>, untouched: DishForm): Partial<DishForm> {
  const changed = withoutUnchanged(typed, untouched);
  const whole = { ...untouched, ...typed };
  for (const [one, other] of PAIRS) {
    if (one in changed || other in changed)
      Object.assign(changed, { [one]: whole[one], [other]: whole[other] });
  }
  return changed;
}

/** Each has entries of its own, by language or by code. */
const WITH_ENTRIES = [
  'allergenCodes',
  'nameTranslations',
  'descriptionTranslations',
  'ingredientsTranslations',
  'allergensTranslations',
  'rawMaterialsInfoTranslations',
] as const;

/** The typed fields over the dish as colleagues have left it: their languages and allergens stay beside the new ones. */
export function typedOver(now: DishForm, before: DishForm, typed: Partial<DishForm>): DishForm {
  const form = { ...now, ...typed };
  // Whoever confirms what was only a guess has declared all of it.
  const base = before.allergensDeclared ? before : { ...before, allergenCodes: [] };
  for (const name of WITH_ENTRIES) {
    // Where the declaration was withdrawn meanwhile, the person's own is whole.
    if (name in typed && (name !== 'allergenCodes' || now.allergensDeclared))
      Object.assign(form, { [name]: mergeEdits(now[name], base[name], typed[name]) });
  }
  return form;
}

/**
 * The form of one dish at a time. Nothing that was typed into it goes without a question, and it is still there after a
 * look at another page.
 */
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
        // An earlier try has made it: what was corrected since isn't in it yet, and is in doubt until it is saved.
        doubts.set(dish.key, doubt);
        // What a colleague has added to it stays.
        return void (await saveDish(mergeEdits(dishToForm(made), sent, form), made));
      }
      const now = await readDishNow(client, { ...stored, id });
      await saveDish(typedOver(dishToForm(now), dishToForm(edited ?? {}), typed), { id });
    },
    {
      failed: 'La voce non è stata salvata.',
      // A new one may stand in a category that is folded.
      done: id === undefined ? added : 'Voce salvata.',
      refresh: catalogueKeys,
      onDone: () => setEditing(() => CLOSED),
      isDone: async (client) =>
        id === undefined
          ? undefined
          : seenSaved(dishesQuery, id, (now) => holds(dishToForm(now), typed))(client),
      ifUnconfirmed: id === undefined ? unknownWhether('la voce è stata creata') : undefined,
      inPlace: true,
    },
  );

  // A failure belongs to the form in which it happened, and stays while that is open: each has doubts of its own.
  const { clearError } = saving;
  useEffect(clearError, [doubts, clearError]);

  const goTo = useCallback(
    (wanted?: Edited) =>
      setEditing((now) => (isTouched(now) ? { ...now, next: { edited: wanted } } : open(wanted))),
    [setEditing],
  );

  return {
    /** The dish in the form, without an id when it is new. None while the form is closed. */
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
    /** Opens the form of a dish; without one, closes it. */
    goTo,
    create: () => goTo({ categoryId: categories[0]?.id }),
    isLeaving: next !== undefined,
    stay: () => setEditing((now) => ({ ...now, next: undefined })),
    leave: () => setEditing(() => open(next?.edited)),
    /** The dish is gone, and its form with it. */
    forget: (dishId: number) => setEditing((now) => (now.edited?.id === dishId ? CLOSED : now)),
  };
}

export type DishEditor = ReturnType<typeof useDishEditor>;

/*
 * Sends the requests that read AI proposals and that create, change, sort or delete dishes. Bodies
 * are built by the form, update and proposal modules, so the rules about allergens, prices and VAT
 * are applied there before anything is sent.
 */
import { apiClient, postRecord } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';
import { aiProposalToCreateBody, formToAiDraft } from './dishProposals';
import { dishFormToBody, type DishForm } from './dishForm';
import type { Dish } from './dishesModel';
import { buildDishUpdatePayload, type DishEdits } from './dishUpdate';

const PATH = '/api/dishes';

/** Creates a dish, or updates the one that is being edited. */
export async function saveDish(form: DishForm, editing: Pick<Dish, 'id'> | null): Promise<void> {
  const body = dishFormToBody(form);
  await (editing ? apiClient.put(`${PATH}/${editing.id}`, body) : apiClient.post(PATH, body));
}

/**
 * Values that aren't edited are taken from `dish`, limits and badge included, so pass a current
 * row: an outdated one would write old values back.
 */
export const updateDish = (dish: Dish, edits: DishEdits) =>
  apiClient.put(`${PATH}/${dish.id}`, buildDishUpdatePayload(dish, edits));

export async function deleteDish(id: number): Promise<void> {
  await apiClient.delete(`${PATH}/${id}`);
}

export const setDishActive = (id: number, active: boolean) =>
  apiClient.patch(`${PATH}/${id}/active`, { active });

/** `orderedIds` can be some of the category's dishes, which then only change places among themselves. */
export const reorderDishes = (categoryId: number, orderedIds: number[]) =>
  apiClient.put(`${PATH}/reorder`, { categoryId, orderedIds });

export const acknowledgeVatNotice = () => apiClient.post(`${PATH}/vat-notice/ack`);

/**
 * A proposal without a name is dropped, as are null entries, because the rest of the flow needs a
 * name to show and save.
 */
export const suggestDishesWithAi = async (
  request: Pick<Dish, 'categoryId' | 'subcategoryId'> & { prompt: string },
) =>
  asArray<Partial<Dish>>(
    (await postRecord<{ dishes?: unknown }>(`${PATH}/ai-suggest-create`, request)).dishes,
  ).filter((dish) => dish?.name);

export const createProposedDish = (proposal: Partial<Dish>) =>
  apiClient.post(PATH, aiProposalToCreateBody(proposal));

/**
 * Returns a partial dish and saves nothing. The draft carries unsaved form values, and its ID is
 * null for a new dish.
 */
export const modifyDishWithAi = (instruction: string, form: DishForm, editing: Dish | null) =>
  postRecord<Partial<Dish>>(`${PATH}/ai-suggest-modify-full`, {
    instruction,
    draft: formToAiDraft(form, editing),
  });

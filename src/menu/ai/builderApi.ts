import { postRecord } from '../../core/http/apiClient';
import type { AiChatTurn } from '../../core/text/aiMessage';
import { asArray } from '../../core/text/values';
import { STRUCTURE_AI_TASKS } from '../categories/structureAi';
import type { Dish } from '../dishes/dishesModel';

/** The AI's calls, as a free request is sent to them. */

export interface BuilderRequest {
  text: string;
  /** The earlier turns of the same step. */
  conversation?: AiChatTurn[];
}

/** These make the records themselves. */
const MAKERS = {
  categories: STRUCTURE_AI_TASKS.generateCategories.path,
  subcategories: STRUCTURE_AI_TASKS.generateSubCategories.path,
  tables: '/api/tables/ai/generate',
};

export const makeOnServer = (kind: keyof typeof MAKERS, { text, conversation }: BuilderRequest) =>
  postRecord<{ created?: number; assistantMessage?: string }>(MAKERS[kind], {
    instructions: text,
    conversation,
  });

/** Dishes to be created one by one. The AI finds their categories in the request. */
export async function proposeDishes({ text, conversation }: BuilderRequest) {
  const answer = await postRecord<{ dishes?: unknown; assistantMessage?: string }>(
    '/api/dishes/ai-suggest-create',
    { prompt: text, conversation },
  );
  return { dishes: asArray<Partial<Dish>>(answer.dishes), said: answer.assistantMessage };
}

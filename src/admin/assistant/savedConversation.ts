/*
 * Keeps a single conversation in local storage, marked with its venue. Saving drops blank
 * messages, trims the rest to the size limit and overwrites what was there. Loading treats the
 * stored value as unknown data: a different venue or a wrong shape gives an empty list, and
 * invalid messages are filtered out one by one.
 */
import { localStore } from '../../core/browserStorage';
import { AI_CHAT_SESSION_KEY, clearAiChatSession } from '../../core/session/aiChatSession';
import { isRecord } from '../../core/text/json';

/** The conversation with the staff's assistant, stored on the device so that a reload doesn't lose it. */

export interface AiChatMessage {
  role: 'user' | 'assistant' | 'tool';
  content: string;
  tool_call_id?: string;
  name?: string;
}

interface SavedConversation {
  restaurantId: number | null;
  savedAt: string;
  messages: AiChatMessage[];
}

export const AI_CHAT_SESSION_MAX_BYTES = 256 * 1024;

export function isAiChatMessage(value: unknown): value is AiChatMessage {
  // The empty object lets null and undefined be destructured; they then fail the role test.
  const { role, content } = (value ?? {}) as AiChatMessage;
  return ['user', 'assistant', 'tool'].includes(role) && typeof content === 'string';
}

const hasContent = (message: AiChatMessage) => message.content.trim() !== '';

export function loadAiChatSession(restaurantId: number | null): AiChatMessage[] {
  const saved = localStore.readJson(AI_CHAT_SESSION_KEY, isRecord);
  // An entry without a venue counts as null, so it matches only a caller that passes null.
  if (!Array.isArray(saved?.messages) || (saved.restaurantId ?? null) !== restaurantId) return [];
  return saved.messages.filter(isAiChatMessage).filter(hasContent);
}

export function saveAiChatSession(restaurantId: number | null, messages: AiChatMessage[]): void {
  const worthKeeping = messages.filter(hasContent);
  if (worthKeeping.length === 0) return clearAiChatSession();
  const saved: SavedConversation = {
    restaurantId,
    savedAt: new Date().toISOString(),
    messages: trimAiChatHistory(worthKeeping),
  };
  localStore.writeJson(AI_CHAT_SESSION_KEY, saved);
}

/** Drops the oldest messages until the rest fits into the storage, and starts with a message from the member. */
export function trimAiChatHistory(messages: AiChatMessage[]): AiChatMessage[] {
  const encoder = new TextEncoder();
  const fits = (list: AiChatMessage[]) =>
    encoder.encode(JSON.stringify(list)).length <= AI_CHAT_SESSION_MAX_BYTES;

  let kept = messages;
  while (!fits(kept)) {
    // Skipping index 0 guarantees that each pass removes something. Otherwise a list starting with
    // a question would find itself and loop forever.
    const next = kept.findIndex((message, index) => index > 0 && message.role === 'user');
    if (next === -1) return [];
    kept = kept.slice(next);
  }
  return kept;
}

/*
 * Checks how the assistant's conversation is saved, loaded and trimmed, using the real
 * `localStorage`. One key holds the only saved conversation, so each test starts with an empty
 * store.
 */
import { beforeEach, expect, it } from 'vitest';
import {
  AI_CHAT_SESSION_MAX_BYTES,
  loadAiChatSession,
  saveAiChatSession,
  trimAiChatHistory,
  type AiChatMessage,
} from './savedConversation';

const KEY = 'brisko.aiChat.session';
const says = (role: AiChatMessage['role'], content: string): AiChatMessage => ({ role, content });

beforeEach(() => localStorage.clear());

it("loads a conversation only for its own venue, and replaces it with the next venue's", () => {
  saveAiChatSession(7, [says('user', 'Ciao'), says('assistant', ' ')]);
  expect(loadAiChatSession(7)).toEqual([says('user', 'Ciao')]);
  expect(loadAiChatSession(9)).toEqual([]);
  saveAiChatSession(9, [says('user', 'Buonasera')]);
  expect(loadAiChatSession(7)).toEqual([]);
  // Saving nothing but blank messages removes the entry instead of storing an empty list.
  saveAiChatSession(9, [says('user', '  ')]);
  expect(localStorage.getItem(KEY)).toBeNull();
});

it.each([
  ['no json', []],
  ['null', []],
  ['{"restaurantId":7,"messages":"none"}', []],
  [
    '{"restaurantId":7,"messages":[{"role":"system","content":"x"},null,{"role":"tool","content":"ok"}]}',
    ['ok'],
  ],
])('loads only the valid messages from %s', (stored, contents) => {
  localStorage.setItem(KEY, stored);
  expect(loadAiChatSession(7).map(({ content }) => content)).toEqual(contents);
});

it('keeps the latest messages that fit, counted in bytes and starting with a question', () => {
  // 50,000 letters of two bytes each.
  const turn = [says('user', 'Perché?'), says('assistant', 'è'.repeat(50_000))];
  // A turn takes slightly over 100,000 bytes, so two fit into 262,144 and three don't. Counted in
  // characters, all three would fit.
  const kept = trimAiChatHistory([...turn, ...turn, ...turn]);
  expect(kept).toEqual([...turn, ...turn]);
  // The text alone fills the limit, and the JSON around it goes over. No later question exists to
  // start from, so nothing is kept.
  expect(trimAiChatHistory([says('user', 'x'.repeat(AI_CHAT_SESSION_MAX_BYTES))])).toEqual([]);
});

import { localStore } from '../browserStorage';

/**
 * The storage key of the staff assistant's conversation, which is deleted with the session. It has its own file,
 * because every page loads the session's code.
 */
export const AI_CHAT_SESSION_KEY = 'brisko.aiChat.session';

export function clearAiChatSession(): void {
  localStore.remove(AI_CHAT_SESSION_KEY);
}

import { localStore } from '../browserStorage';

/** Where the staff assistant keeps its conversation. It goes with the session, whose code every page loads. */
export const AI_CHAT_SESSION_KEY = 'brisko.aiChat.session';

export function clearAiChatSession(): void {
  localStore.remove(AI_CHAT_SESSION_KEY);
}

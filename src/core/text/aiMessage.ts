/** The longest message that the platform's AI features accept. */
export const AI_MESSAGE_MAX_CHARS = 100_000;

/** Longer messages show their number of characters. */
export const AI_MESSAGE_COUNTER_THRESHOLD = 4000;

export interface AiChatTurn {
  role: 'user' | 'assistant';
  content: string;
}

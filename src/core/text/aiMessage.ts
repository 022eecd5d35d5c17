/** The longest message, in characters, that the platform's AI features accept. */
export const AI_MESSAGE_MAX_CHARS = 100_000;

/** A longer message is shown with its count. */
export const AI_MESSAGE_COUNTER_THRESHOLD = 4000;

/** One message of a dialogue with the AI. */
export interface AiChatTurn {
  role: 'user' | 'assistant';
  content: string;
}

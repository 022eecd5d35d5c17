import { parseAiApiError } from '../../core/http/errors';
import type { AiChatMessage } from './savedConversation';

/** The messages between the staff and their AI assistant. */

export const AI_CHAT_EXAMPLES = [
  'Ho un bar che fa colazione, pranzo e cena',
  'Ho un ristorante di carne e pesce',
  'Crea un menu per pizzeria',
  'Aggiungi 5 primi piatti tipici italiani',
  'Elenca tutte le categorie del menu',
];

/** How often a long operation continues without asking the member. */
export const AI_CHAT_MAX_AUTO_CONTINUE = 5;
export const AI_CHAT_CONTINUE_PROMPT = "Continua l'operazione da dove ti sei fermato.";

/** A question from the assistant, with suggested answers. */
export interface AiChatAsk {
  domanda: string;
  opzioni: string[];
  rispostaLibera: boolean;
  mostraDomanda: boolean;
}

export const assistantSays = (content: string): AiChatMessage => ({ role: 'assistant', content });

const GENERIC_ERROR = 'Si è verificato un errore. Riprova tra qualche istante.';

/** Returns the message for a failed request, in the server's own words if there are any. */
export const aiChatErrorBubble = (error: unknown) =>
  assistantSays(`⚠️ ${parseAiApiError(error, GENERIC_ERROR)}`);

export const hasContent = ({ content }: AiChatMessage) => content.trim() !== '';

/** Opens the assistant on any page of the web panel, and starts a new conversation with the message. */
export const openAiChat = (message: string) =>
  window.dispatchEvent(new CustomEvent('openAiChat', { detail: { message } }));

import { Listeners } from '../../core/listeners';
import type { AiChatMessage } from './savedConversation';
import {
  AI_CHAT_CONTINUE_PROMPT,
  AI_CHAT_MAX_AUTO_CONTINUE,
  aiChatErrorBubble,
  assistantSays,
  hasContent,
  type AiChatAsk,
} from './aiChatModel';
import { PERHAPS_DONE, streamAiChatReply, type AiChatOutcome, type AiChatReplyFlags } from './aiChatStream';

export interface AiChatState {
  messages: AiChatMessage[];
  /** True while the assistant is replying. */
  busy: boolean;
  /** The index of the message that is being written. */
  streamingIndex?: number;
  /** The assistant's current activity, while it uses a tool. */
  toolBadge?: string;
  pendingAsk?: AiChatAsk;
}

const NOTHING_SAID: AiChatState = { messages: [], busy: false };

const STOPPED =
  'Mi fermo dopo alcuni passaggi automatici per non sovraccaricare. Scrivi "continua" per proseguire con il resto.';

/** True if the operation stopped halfway, but not to ask a question. */
const canGoOn = (outcome: AiChatOutcome | undefined) =>
  outcome?.tipo === 'stream' && outcome.streamDone && outcome.truncated && !outcome.askDomanda;

/** A conversation with the assistant. Replies continue even if they aren't shown anywhere. */
export class AiChatConversation {
  #state = NOTHING_SAID;
  readonly #viewers = new Listeners();
  readonly #refreshReads: () => void;

  /** `refreshReads` is called when the assistant may have changed the venue's data. */
  constructor(refreshReads: () => void) {
    this.#refreshReads = refreshReads;
  }

  readonly getState = (): AiChatState => this.#state;

  readonly subscribe = this.#viewers.subscribe;

  /** Shows a saved conversation, or an empty one. */
  restart(messages: AiChatMessage[] = []): void {
    this.#change({ ...NOTHING_SAID, messages });
  }

  /** Sends a message from the member. A long operation continues by itself, but only a few times. */
  async send(text: string, history = this.#state.messages): Promise<void> {
    if (!text || this.#state.busy) return;
    let outcome = await this.#exchange(text, history);
    for (let continued = 0; canGoOn(outcome); continued += 1) {
      if (continued === AI_CHAT_MAX_AUTO_CONTINUE) {
        this.#append(assistantSays(STOPPED));
        break;
      }
      // If the panel is gone, the member may be gone, too, so don't ask for anything else in their name.
      if (this.#viewers.count === 0) break;
      outcome = await this.#exchange(AI_CHAT_CONTINUE_PROMPT, this.#state.messages);
    }
    this.#change({ busy: false });
  }

  /** Sends one message, and handles the answer. */
  async #exchange(text: string, history: AiChatMessage[]): Promise<AiChatOutcome | undefined> {
    const messages: AiChatMessage[] = [...history, { role: 'user', content: text }];
    const flags: AiChatReplyFlags = { strumentiEseguiti: false };
    const refuse = (bubble: AiChatMessage) =>
      this.#append(flags.senzaRisposta || flags.strumentiEseguiti ? assistantSays(PERHAPS_DONE) : bubble);
    this.#change({ messages, busy: true, toolBadge: undefined, pendingAsk: undefined });
    try {
      const outcome = await streamAiChatReply(messages.filter(hasContent), flags, {
        onInizio: () =>
          this.#change({ messages: [...messages, assistantSays('')], streamingIndex: messages.length }),
        onStrumento: (toolBadge) => this.#change({ toolBadge }),
        onTesto: (answer) => this.#write(assistantSays(answer)),
        onDomanda: (pendingAsk) => this.#change({ pendingAsk }),
        onFine: (answer, isQuestion) => {
          const { pendingAsk } = this.#state;
          if (pendingAsk && isQuestion) this.#change({ pendingAsk: { ...pendingAsk, mostraDomanda: false } });
          this.#write(assistantSays(answer));
        },
        onErrore: (message) => this.#write(message),
      });
      if (outcome.tipo === 'rifiutato') refuse(outcome.bolla);
      return outcome;
    } catch (error) {
      this.#change({ messages: this.#state.messages.filter(hasContent) });
      refuse(aiChatErrorBubble(error));
      return undefined;
    } finally {
      this.#change({ streamingIndex: undefined, toolBadge: undefined });
      if (flags.strumentiEseguiti || flags.senzaRisposta) this.#refreshReads();
    }
  }

  #append(message: AiChatMessage): void {
    this.#change({ messages: [...this.#state.messages, message] });
  }

  /** Replaces the answer that is being written. */
  #write(message: AiChatMessage): void {
    const { messages, streamingIndex = messages.length - 1 } = this.#state;
    this.#change({ messages: messages.with(streamingIndex, message) });
  }

  #change(fields: Partial<AiChatState>): void {
    this.#state = { ...this.#state, ...fields };
    this.#viewers.notify();
  }
}

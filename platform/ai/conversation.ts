import type { Platform } from '../kit/platform';
import { Refusal } from '../kit/refusal';
import { logAction } from '../venue/actionLog';
import type { StaffRequest } from '../venue/staff';
import { Desk, Question, type Step } from './skill';
import { NOT_UNDERSTOOD } from './talkSkills';
import { understand } from './understanding';

/** Answers the last message. The assistant has no memory: it finds the current request in the conversation. */

export interface Message {
  role: 'user' | 'assistant' | 'tool';
  content: string;
}

export type ReplyEvent =
  | { type: 'tool'; phase: 'start' | 'end'; label: string }
  | { type: 'chunk'; text: string }
  | { type: 'ask'; domanda: string; opzioni: string[]; rispostaLibera: boolean }
  | { type: 'done'; text: string; truncated: boolean }
  | { type: 'error'; message: string };

const GO_ON = /^(?:continua|prosegui|vai avanti)\b/i;
const NEVER_MIND = /^(?:annulla|lascia (?:stare|perdere)|niente|non importa)\b/i;

/** Returns the current request, and what both sides have said about it since. */
function currentRequest(messages: readonly Message[]) {
  const replies: string[] = [];
  const told: string[] = [];
  for (let at = messages.length - 1; at >= 0; at -= 1) {
    const { role, content } = messages[at] as Message;
    if (role === 'assistant') told.unshift(content);
    if (role !== 'user') continue;
    const before = messages[at - 1];
    // The assistant only ends with a question mark if it waits for a reply.
    const isReply =
      before?.role === 'assistant' && before.content.trimEnd().endsWith('?') && !understand(content);
    if (isReply) replies.unshift(content);
    else if (!before || !GO_ON.test(content)) return { request: content, replies, told: told.join('\n') };
  }
  return { request: '', replies, told: '' };
}

/** How many changes are made in one reply. A longer operation continues in the next one. */
const WORK_A_REPLY = 8;

/** Yields the reply piece by piece. Each change is made once the caller has received the event about it. */
export function* replyTo(
  messages: readonly Message[],
  asker: StaffRequest & { platform: Platform },
): Generator<ReplyEvent> {
  const { request, replies, told } = currentRequest(messages);
  let text = '';
  let work = 0;

  function* say(words: string): Generator<ReplyEvent> {
    for (const word of words.split(/(?<=\s)(?=\S)/)) {
      const piece = text ? word : word.trimStart();
      text += piece;
      if (piece) yield { type: 'chunk', text: piece };
    }
  }

  function* answer(): Iterable<Step> {
    if (NEVER_MIND.test(replies.at(-1) ?? '')) yield 'Va bene, non ho cambiato niente.';
    else yield* understand(request)?.(new Desk(asker, replies, told)) ?? [NOT_UNDERSTOOD];
  }

  try {
    for (const step of answer()) {
      if (typeof step === 'string') {
        yield* say(step);
        continue;
      }
      if (work === WORK_A_REPLY) {
        yield { type: 'done', text: text.trimEnd(), truncated: true };
        return;
      }
      work += 1;
      yield* say(step.says ?? '');
      yield { type: 'tool', phase: 'start', label: step.label };
      step.run();
      logAction(asker, {
        categoria: 'ASSISTENTE',
        canale: 'ASSISTENTE_AI',
        azioneDescrizione: step.label,
      });
      yield { type: 'tool', phase: 'end', label: step.label };
    }
  } catch (error) {
    if (!(error instanceof Question || error instanceof Refusal)) throw error;
    yield* say(text ? `\n\n${error.message}` : error.message);
    if (error instanceof Question && error.options.length > 0) {
      yield { type: 'ask', domanda: text, opzioni: error.options, rispostaLibera: error.free };
    }
  }
  yield { type: 'done', text: text.trimEnd(), truncated: false };
}

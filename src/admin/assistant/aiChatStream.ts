import {
  endExpiredStaffSession,
  ensureCsrfToken,
  getApiBaseUrl,
  getCsrfToken,
} from '../../core/http/apiClient';
import { LONG_TIMEOUT_MS, requirePlatformStream } from '../../core/http/answers';
import { DEFAULT_CSRF_HEADER } from '../../core/http/csrf';
import { isAuthFailure } from '../../core/http/errors';
import type { AiChatMessage } from './savedConversation';
import { getVenueToken } from '../../core/session/shownVenue';
import { refreshStaffTokens } from '../../core/session/tokens';
import { readBodyText } from '../../core/stream/sseParser';
import { createAiChatEventReader, type AiChatEvent } from './aiChatEvents';
import { aiChatErrorBubble, assistantSays, type AiChatAsk } from './aiChatModel';

/** Facts about a reply that are known even if it fails. */
export interface AiChatReplyFlags {
  /** True if a tool has run, so that the venue's data may have changed. */
  strumentiEseguiti: boolean;
  /** True if the request was sent, but not answered. The assistant may be working on it all the same. */
  senzaRisposta?: boolean;
}

interface AiChatReplyCallbacks {
  onInizio: () => void;
  /** Called with the tool that is running, or undefined if there is none. */
  onStrumento: (badge: string | undefined) => void;
  /** Called with the whole answer so far. */
  onTesto: (text: string) => void;
  onDomanda: (ask: AiChatAsk) => void;
  onFine: (text: string, isQuestion: boolean) => void;
  /** Called with the message that replaces the answer. */
  onErrore: (message: AiChatMessage) => void;
}

export type AiChatOutcome =
  /** The session has expired, and the login page is opening. */
  | { tipo: 'login' }
  | { tipo: 'rifiutato'; bolla: AiChatMessage }
  | { tipo: 'stream'; streamDone: boolean; truncated: boolean; askDomanda?: string; testo: string };

const CUT_BEFORE = '⚠️ La risposta si è interrotta prima di arrivare. Riprova.';
/** A simple retry could make every change twice. */
export const PERHAPS_DONE =
  '⚠️ La risposta non è arrivata, ma potrei aver già fatto quello che chiedi: controlla prima di ripetere.';
const CUT_AFTER = '⚠️ La risposta si è interrotta: quello che leggi potrebbe essere incompleto.';

/** Sends the conversation, and reports the answer while it is written. Rejects without a network. */
export async function streamAiChatReply(
  messages: AiChatMessage[],
  flags: AiChatReplyFlags,
  callbacks: AiChatReplyCallbacks,
): Promise<AiChatOutcome> {
  const response = await sendSignedIn(messages, flags);
  if (!response) return { tipo: 'login' };
  if (!response.ok || !response.body) {
    const data: unknown = await response.json().catch(() => undefined);
    return { tipo: 'rifiutato', bolla: aiChatErrorBubble({ response: { status: response.status, data } }) };
  }

  requirePlatformStream(response);
  callbacks.onInizio();
  const reply = followReply(flags, callbacks);
  const read = createAiChatEventReader();
  for await (const chunk of readBodyText(response.body)) {
    read(chunk).forEach(reply.hear);
    if (reply.outcome.streamDone) break;
  }
  reply.end();
  return reply.outcome;
}

/** Returns undefined if the session has expired for good. Throws other errors, because they don't end the session. */
async function sendSignedIn(
  messages: AiChatMessage[],
  flags: AiChatReplyFlags,
): Promise<Response | undefined> {
  const response = await send(messages, flags);
  if (response.status !== 401) return response;
  try {
    await refreshStaffTokens();
  } catch (refusal) {
    if (!isAuthFailure(refusal)) throw refusal;
    await endExpiredStaffSession();
    return undefined;
  }
  return send(messages, flags);
}

async function send(messages: AiChatMessage[], flags: AiChatReplyFlags): Promise<Response> {
  await ensureCsrfToken();
  const headers = new Headers({ 'Content-Type': 'application/json' });
  const csrfToken = getCsrfToken();
  if (csrfToken) headers.set(DEFAULT_CSRF_HEADER, csrfToken);
  const accessToken = await getVenueToken();
  if (accessToken) headers.set('Authorization', `Bearer ${accessToken}`);
  // Without a network, nothing is sent.
  flags.senzaRisposta = navigator.onLine !== false;
  const response = await fetch(`${getApiBaseUrl()}/api/ai/chat/stream`, {
    method: 'POST',
    credentials: 'include',
    signal: AbortSignal.timeout(LONG_TIMEOUT_MS),
    headers,
    body: JSON.stringify({
      messages: messages.map(({ role, content, tool_call_id, name }) => ({
        role,
        content,
        tool_call_id,
        name,
      })),
    }),
  });
  // If a gateway gives up, the server behind it may still be working.
  flags.senzaRisposta = [502, 504].includes(response.status);
  return response;
}

function followReply(flags: AiChatReplyFlags, callbacks: AiChatReplyCallbacks) {
  const outcome: Extract<AiChatOutcome, { tipo: 'stream' }> = {
    tipo: 'stream',
    streamDone: false,
    truncated: false,
    testo: '',
  };

  const sayNothingCame = () =>
    callbacks.onErrore(assistantSays(flags.strumentiEseguiti ? PERHAPS_DONE : CUT_BEFORE));

  function hear(event: AiChatEvent): void {
    if (event.type === 'tool') {
      flags.strumentiEseguiti = true;
      return callbacks.onStrumento(event.badge);
    }
    callbacks.onStrumento(undefined);
    switch (event.type) {
      case 'chunk':
        outcome.testo += event.text;
        return callbacks.onTesto(outcome.testo);

      case 'ask': {
        const { domanda, opzioni, rispostaLibera } = event;
        outcome.askDomanda = domanda;
        return callbacks.onDomanda({ domanda, opzioni, rispostaLibera, mostraDomanda: true });
      }

      case 'done':
        outcome.streamDone = true;
        outcome.truncated = event.truncated;
        outcome.testo = event.text || outcome.testo;
        if (!outcome.testo.trim() && !outcome.truncated && !outcome.askDomanda) return sayNothingCame();
        return callbacks.onFine(outcome.testo, outcome.askDomanda === outcome.testo);

      case 'error':
        outcome.streamDone = true;
        return callbacks.onErrore(
          event.message ? assistantSays(`⚠️ ${event.message}`) : aiChatErrorBubble(undefined),
        );
    }
  }

  /** Called at the end of the body. An answer without a `done` event was cut off. */
  function end(): void {
    if (outcome.streamDone) return;
    callbacks.onStrumento(undefined);
    const { testo } = outcome;
    if (testo.trim()) callbacks.onErrore(assistantSays(`${testo}\n\n${CUT_AFTER}`));
    else sayNothingCame();
  }

  return { outcome, hear, end };
}

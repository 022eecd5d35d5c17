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

/** What is known of a reply even when it fails. */
export interface AiChatReplyFlags {
  /** A tool has run: the venue's records may have changed. */
  strumentiEseguiti: boolean;
  /** The request has left, and nobody has answered it: the assistant may be at work all the same. */
  senzaRisposta?: boolean;
}

interface AiChatReplyCallbacks {
  onInizio: () => void;
  /** The tool that is working, or none. */
  onStrumento: (badge: string | undefined) => void;
  /** The whole answer so far. */
  onTesto: (text: string) => void;
  onDomanda: (ask: AiChatAsk) => void;
  onFine: (text: string, isQuestion: boolean) => void;
  /** What to show in place of the answer. */
  onErrore: (message: AiChatMessage) => void;
}

export type AiChatOutcome =
  /** The session is over: the page is leaving for the login. */
  | { tipo: 'login' }
  | { tipo: 'rifiutato'; bolla: AiChatMessage }
  | { tipo: 'stream'; streamDone: boolean; truncated: boolean; askDomanda?: string; testo: string };

const CUT_BEFORE = '⚠️ La risposta si è interrotta prima di arrivare. Riprova.';
/** Whoever simply tries again has everything made twice. */
export const PERHAPS_DONE =
  '⚠️ La risposta non è arrivata, ma potrei aver già fatto quello che chiedi: controlla prima di ripetere.';
const CUT_AFTER = '⚠️ La risposta si è interrotta: quello che leggi potrebbe essere incompleto.';

/** Sends the conversation and tells what comes back while it is written. Rejects without a network. */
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

/** Nothing when the session can't be renewed. Any other failure is not the session's. */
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
  // Without a network nothing leaves the device.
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
  // A gateway that gives up says nothing of the server behind it.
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

  /** The body is over. An answer that never said so was cut. */
  function end(): void {
    if (outcome.streamDone) return;
    callbacks.onStrumento(undefined);
    const { testo } = outcome;
    if (testo.trim()) callbacks.onErrore(assistantSays(`${testo}\n\n${CUT_AFTER}`));
    else sayNothingCame();
  }

  return { outcome, hear, end };
}

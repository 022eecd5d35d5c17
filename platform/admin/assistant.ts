/*
 * Answers staff messages to the assistant through two endpoints that validate them the same way.
 * The plain endpoint gathers the reply's events and returns their final text. The streaming one
 * sends each event through a paced generator, which encodes it as a server-sent event, and then
 * through a ReadableStream that pulls the pieces one at a time.
 */
import { replyTo, type ReplyEvent } from '../ai/conversation';
import { analysePeriod } from '../ai/periodAnalysis';
import { listOf, oneOf, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { staff } from '../venue/staff';

/** The staff's assistant. It answers in one piece, or as a stream that shows its progress. */

const message = (value: unknown) =>
  readAll(value, { role: oneOf('user', 'assistant', 'tool'), content: text });

/** How long to wait after an event, so that people can follow. */
const PACE_MS: Partial<Record<ReplyEvent['type'], number>> = { chunk: 20, tool: 150 };

async function* inTime(reply: Iterable<ReplyEvent>): AsyncGenerator<Uint8Array> {
  const encoder = new TextEncoder();
  const write = (event: ReplyEvent) => encoder.encode(`data: ${JSON.stringify(event)}\n\n`);
  try {
    for (const event of reply) {
      yield write(event);
      // An event type without an entry gives an undefined delay, so the timer fires almost at
      // once.
      await new Promise((resolve) => setTimeout(resolve, PACE_MS[event.type]));
    }
  } catch (error) {
    console.error('[assistant]', error);
    // The response already exists when events are produced, so its status can't change any more
    // and the failure travels as an event.
    yield write({ type: 'error', message: 'Qualcosa è andato storto. Riprova fra poco.' });
  }
}

function streamOf(pieces: AsyncGenerator<Uint8Array>): ReadableStream<Uint8Array> {
  return new ReadableStream({
    async pull(controller) {
      const { done, value } = await pieces.next();
      if (done) controller.close();
      else controller.enqueue(value);
    },
    // Ending the generator also closes the reply that it loops over, so no more events are
    // produced for a reader who has left.
    cancel: () => void pieces.return(undefined),
  });
}

function readMessages(body: unknown) {
  const { messages } = readAll(body, { messages: listOf(message) });
  const last = messages.at(-1);
  return last?.role === 'user' ? { messages, last } : refuse(400, 'Scrivi un messaggio.');
}

export function assistantRoutes(server: Server): void {
  server.post('/api/ai/chat', staff('AI_CHAT'), (request) => {
    const { messages, last } = readMessages(request.body);
    const events = () => [...replyTo(messages, request)];
    const spoken = () => events().flatMap((event) => (event.type === 'done' ? event.text : []));
    // The conversation only runs if the period analysis gives null or undefined, because spoken is
    // called lazily.
    return { reply: analysePeriod(last.content) ?? spoken().join('') };
  });

  server.post('/api/ai/chat/stream', staff('AI_CHAT'), (request) => {
    const { messages } = readMessages(request.body);
    return new Response(streamOf(inTime(replyTo(messages, request))), {
      headers: { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' },
    });
  });
}

import { replyTo, type ReplyEvent } from '../ai/conversation';
import { listOf, oneOf, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { staff } from '../venue/staff';

/** The staff's assistant: it answers as a stream, word by word, and shows what it is doing. */

const message = (value: unknown) =>
  readAll(value, { role: oneOf('user', 'assistant', 'tool'), content: text });

/** How long an event stands before the next, so that people can follow. */
const PACE_MS: Partial<Record<ReplyEvent['type'], number>> = { chunk: 20, tool: 150 };

async function* inTime(reply: Iterable<ReplyEvent>): AsyncGenerator<Uint8Array> {
  const encoder = new TextEncoder();
  const write = (event: ReplyEvent) => encoder.encode(`data: ${JSON.stringify(event)}\n\n`);
  try {
    for (const event of reply) {
      yield write(event);
      await new Promise((resolve) => setTimeout(resolve, PACE_MS[event.type]));
    }
  } catch (error) {
    console.error('[assistant]', error);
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
    cancel: () => void pieces.return(undefined),
  });
}

export function assistantRoutes(server: Server): void {
  server.post('/api/ai/chat/stream', staff('AI_CHAT'), (request) => {
    const { messages } = readAll(request.body, { messages: listOf(message) });
    if (messages.at(-1)?.role !== 'user') refuse(400, 'Scrivi un messaggio.');
    return new Response(streamOf(inTime(replyTo(messages, request))), {
      headers: { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' },
    });
  });
}

export interface SseEvent {
  event: string;
  data: string;
  id?: string;
}

/** Parses the text of one connection into events, in whatever chunks it arrives. */
export class SseLineParser {
  buffer = '';
  eventName = '';
  dataLines: string[] = [];
  lastId?: string;
  /** The ID at the last blank line. An incomplete event doesn't count, because it must be sent again. */
  dispatchedId?: string;

  push(chunk: string): SseEvent[] {
    const text = this.buffer + chunk;
    // A carriage return at the end may be the first half of a line break, so keep it for the next chunk.
    const held = text.endsWith('\r') ? '\r' : '';
    const lines = text.slice(0, text.length - held.length).split(/\r\n|\r|\n/);
    this.buffer = (lines.pop() ?? '') + held;
    return lines.map((line) => this.consumeLine(line)).filter((event) => event !== undefined);
  }

  consumeLine(line: string): SseEvent | undefined {
    if (line === '') return this.dispatch();
    const colon = line.indexOf(':');
    const field = colon === -1 ? line : line.slice(0, colon);
    const value = colon === -1 ? '' : line.slice(colon + 1).replace(/^ /, '');
    if (field === 'event') this.eventName = value;
    else if (field === 'data') this.dataLines.push(value);
    else if (field === 'id' && !value.includes('\0')) this.lastId = value;
    return undefined;
  }

  dispatch(): SseEvent | undefined {
    const { eventName, dataLines, lastId } = this;
    this.dispatchedId = lastId;
    this.eventName = '';
    this.dataLines = [];
    if (dataLines.length === 0) return undefined;
    const event: SseEvent = { event: eventName || 'message', data: dataLines.join('\n') };
    return lastId === undefined ? event : { ...event, id: lastId };
  }
}

/** Yields the text of a body as it arrives. The connection closes when the caller stops reading. */
export async function* readBodyText(body: ReadableStream<Uint8Array>): AsyncGenerator<string> {
  const reader = body.getReader();
  const decoder = new TextDecoder();
  try {
    for (;;) {
      const { done, value } = await reader.read();
      if (done) return;
      yield decoder.decode(value, { stream: true });
    }
  } finally {
    reader.cancel().catch(() => undefined);
    reader.releaseLock();
  }
}

/** Reads a body to its end, and throws if the connection breaks. `onId` is also called for IDs without an event. */
export async function readSseBody(
  body: ReadableStream<Uint8Array>,
  onEvent: (event: SseEvent) => void,
  onId?: (id: string) => void,
): Promise<void> {
  const parser = new SseLineParser();
  for await (const text of readBodyText(body)) {
    parser.push(text).forEach(onEvent);
    if (parser.dispatchedId !== undefined) onId?.(parser.dispatchedId);
  }
}

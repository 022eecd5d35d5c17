/*
 * Checks that the parser's result doesn't depend on where the network splits a stream. One text
 * and its expected events serve both tests: the first cuts the text in two at each position, the
 * second sends it byte by byte through `readSseBody`.
 */
import { describe, expect, it } from 'vitest';
import { readSseBody, SseLineParser, type SseEvent } from './sseParser';

/**
 * The blank line after `id: 7` gives no event, but the ID stays for the next one. The last event
 * has no blank line after it, so it must not appear.
 */
const STREAM = `: buongiorno

event: new-order
data: {"table":4}

id: 7

data: a
data:b
data:  c
retry: 100
data

event: nothing

id:
data: {"dish":"Bruschè"}

event: new-order
data: never finished`;

/**
 * `data:  c` loses just one space, and the bare `data` adds an empty line, hence "a\nb\n c\n". The
 * empty `id:` replaces "7".
 */
const EVENTS: SseEvent[] = [
  { event: 'new-order', data: '{"table":4}' },
  { event: 'message', data: 'a\nb\n c\n', id: '7' },
  { event: 'message', data: '{"dish":"Bruschè"}', id: '' },
];

describe('a stream gives the same events in whatever chunks it arrives', () => {
  it.each(['\n', '\r\n', '\r'])('with lines that end in %j', (lineEnd) => {
    const text = STREAM.replaceAll('\n', lineEnd);
    // With "\r\n", some cuts fall between the two characters, which must still count as one line
    // break.
    for (let cut = 0; cut <= text.length; cut += 1) {
      const parser = new SseLineParser();
      expect([...parser.push(text.slice(0, cut)), ...parser.push(text.slice(cut))]).toEqual(EVENTS);
    }
  });

  it('with characters that are split between chunks', async () => {
    const body = new ReadableStream<Uint8Array>({
      start(controller) {
        // "è" is two bytes in UTF-8, so it reaches the decoder in halves.
        for (const byte of new TextEncoder().encode(STREAM)) controller.enqueue(Uint8Array.of(byte));
        controller.close();
      },
    });
    const events: SseEvent[] = [];
    await readSseBody(body, (event) => events.push(event));
    expect(events).toEqual(EVENTS);
    expect(body.locked).toBe(false);
  });
});

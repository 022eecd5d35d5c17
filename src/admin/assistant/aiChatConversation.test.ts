/*
 * Checks how a conversation handles streamed answers, interruptions, automatic continuation and
 * rejected requests. Tokens, session end and CSRF are mocked, and `fetch` is replaced by
 * `request`, which returns real `Response` objects, so decoding and parsing run for real. A
 * typical test queues a response, awaits `send` and then reads the messages from the state. The
 * `refreshReads` mock shows whether the conversation had the page's data loaded again.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import * as apiClient from '../../core/http/apiClient';
import { sessionEndedError } from '../../core/http/errors';
import * as tokens from '../../core/session/tokens';
import { PERHAPS_DONE } from './aiChatStream';
import { AiChatConversation } from './aiChatConversation';

/**
 * Each event is one `data:` line. `JSON.stringify` escapes line breaks in the text, so an event
 * cannot spill over into a second line.
 */
const event = (fields: object) => `data: ${JSON.stringify(fields)}\n`;
const chunk = (text: string) => event({ type: 'chunk', text });
const done = event({ type: 'done' });
/**
 * Marks an answer that stopped before the work was finished, which makes the conversation carry on
 * by itself.
 */
const truncated = event({ type: 'done', truncated: true });
const tool = event({ type: 'tool', label: 'Creo la categoria' });

/** Returns a response whose body arrives in chunks of `size` bytes. With `breaks`, the connection fails at the end. */
function answer(body: string, { size = 1_000, breaks = false, status = 200 } = {}): Response {
  // The body is cut by bytes, not characters, so a small size can split a letter or an emoji.
  const bytes = new TextEncoder().encode(body);
  let at = 0;
  const stream = new ReadableStream<Uint8Array>({
    pull(controller) {
      // Arguments are evaluated from left to right, so the slice starts at the old position and
      // ends at the new one. With 20 bytes and size 7 the slices start at 0, 7 and 14, and the
      // last holds 6 bytes. The stream closes or fails on the next pull, after the whole body was
      // handed over.
      if (at < bytes.length) controller.enqueue(bytes.slice(at, (at += size)));
      else if (breaks) controller.error(new TypeError('network error'));
      else controller.close();
    },
  });
  return new Response(stream, { status });
}

const request = vi.fn<typeof fetch>();
const refreshReads = vi.fn<() => void>();
let conversation: AiChatConversation;

beforeEach(() => {
  request.mockReset();
  refreshReads.mockReset();
  // With CSRF and tokens mocked, `request` receives the chat requests alone, so its call count can
  // be checked exactly.
  vi.spyOn(apiClient, 'ensureCsrfToken').mockResolvedValue(undefined);
  vi.spyOn(apiClient, 'endExpiredStaffSession').mockResolvedValue();
  vi.spyOn(tokens, 'getStaffAccessToken').mockResolvedValue('token');
  vi.spyOn(tokens, 'refreshStaffTokens').mockResolvedValue();
  vi.stubGlobal('fetch', request);
  conversation = new AiChatConversation(refreshReads);
  // The tests read the state directly, so the listener has nothing to do.
  conversation.subscribe(() => undefined);
});

/**
 * Includes the member's messages and the automatic ones, not just the answers.
 */
const said = () => conversation.getState().messages.map(({ content }) => content);
const GENERIC = '⚠️ Si è verificato un errore. Riprova tra qualche istante.';

describe('a streamed answer', () => {
  // The emoji takes four bytes in UTF-8 and the accented letters two, so sizes 1 and 2 split
  // characters as well as lines. At 1,000 the whole body fits into one chunk.
  it.each([1, 2, 7, 1_000])('is complete if it arrives in chunks of %i bytes', async (size) => {
    // Mixes a comment line, an event whose type is on its own line, a tool event and broken JSON.
    // The broken line must be skipped without losing the text that follows.
    const body = `: hello\nevent: chunk\ndata: {"text":"C'è "}\n${tool}data: {broken\n${chunk('già 🍕')}${done}`;
    request.mockResolvedValueOnce(answer(body, { size }));
    await conversation.send('Crea la categoria Pizze');
    expect(said()).toEqual(['Crea la categoria Pizze', "C'è già 🍕"]);
    expect(conversation.getState()).toMatchObject({ busy: false, toolBadge: undefined });
  });

  it("fails if a hotspot's page arrives instead", async () => {
    // The body is a valid event and the status is 200, so the content type alone must cause the
    // failure. Responses from `answer` have no content type and are accepted.
    request.mockResolvedValueOnce(new Response(done, { headers: { 'Content-Type': 'text/html' } }));
    await conversation.send('Crea');
    expect(said()).toEqual(['Crea', GENERIC]);
  });

  const CUT = '⚠️ La risposta si è interrotta';
  // One body ends without a `done` event, the other has one but no text. Both get the same
  // message.
  it.each([': hello\n', done])(
    'can simply be retried if it ends before anything was done or said: %j',
    async (body) => {
      request.mockResolvedValueOnce(answer(body));
      await conversation.send('Ciao');
      expect(said()).toEqual(['Ciao', `${CUT} prima di arrivare. Riprova.`]);
    },
  );

  // The bodies all begin with a tool event, so something may already have been changed; hence the
  // refresh. If the stream just ends, the warning is joined to the text so far. If the network
  // fails, the text stays a message of its own and the warning follows as another.
  it.each([
    ['before the first word', answer(tool), [PERHAPS_DONE]],
    ['by an empty end', answer(tool + done), [PERHAPS_DONE]],
    [
      'in the middle',
      answer(tool + chunk('Ho creato')),
      [`Ho creato\n\n${CUT}: quello che leggi potrebbe essere incompleto.`],
    ],
    ['by the network', answer(tool + chunk('Ho creato'), { breaks: true }), ['Ho creato', PERHAPS_DONE]],
    [
      'by the server',
      answer(tool + event({ type: 'error', message: 'Riprova fra poco.' })),
      ['⚠️ Riprova fra poco.'],
    ],
  ])('keeps the text so far, and refreshes all data, if it is cut off %s', async (_, response, answers) => {
    request.mockResolvedValueOnce(response);
    await conversation.send('Crea');
    expect(said()).toEqual(['Crea', ...answers]);
    expect(refreshReads).toHaveBeenCalledOnce();
  });
});

describe('a long operation', () => {
  it('continues by itself five times, and then waits for the member', async () => {
    // Builds a new response for each call, because a body can be read only once.
    request.mockImplementation(async () => answer(chunk('Un altro pezzo') + truncated));
    await conversation.send('Crea un menu');
    // One request for the member's message and five automatic ones.
    expect(request).toHaveBeenCalledTimes(6);
    expect(said().filter((text) => text === "Continua l'operazione da dove ti sei fermato.")).toHaveLength(5);
    expect(said().at(-1)).toMatch(/^Mi fermo dopo alcuni passaggi automatici.*Scrivi "continua"/);
    const sent = JSON.parse(String(request.mock.lastCall?.[1]?.body));
    // The last request carries the first message plus five pairs of answer and continuation: 1 + 5
    // × 2 = 11.
    expect(sent.messages).toHaveLength(11);
  });

  it('waits for the member if it asks a question', async () => {
    const ask = event({
      type: 'ask',
      domanda: 'In quale categoria?',
      opzioni: ['Primi', ' '],
      rispostaLibera: false,
    });
    // The answer is marked as truncated, yet no second request may follow, since the question
    // needs the member's reply. The blank option is dropped. The text already contains the
    // question, so `mostraDomanda` is false and it is not shown twice.
    request.mockResolvedValueOnce(answer(ask + chunk('In quale categoria?') + truncated));
    await conversation.send('Aggiungi la carbonara');
    expect(request).toHaveBeenCalledOnce();
    expect(conversation.getState().pendingAsk).toEqual({
      domanda: 'In quale categoria?',
      opzioni: ['Primi'],
      rispostaLibera: false,
      mostraDomanda: false,
    });
  });
});

// The outcomes are functions so that the rejected promise is created inside the test; made in the
// table, it would be an unhandled rejection before the test runs.
it.each([
  ['the connection fails', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['a gateway times out', async () => answer('', { status: 504 })],
])('if %s, the request may have been carried out, so all data is refreshed', async (_, fate) => {
  request.mockImplementationOnce(fate);
  await conversation.send('Crea la categoria Zuppe');
  expect(said().at(-1)).toMatch(/potrei aver già fatto quello che chiedi/);
  expect(refreshReads).toHaveBeenCalledOnce();
});

describe('a rejected request', () => {
  it('shows the reason', async () => {
    // The empty `message` has to be passed over in favour of `error`.
    request.mockResolvedValueOnce(answer('{"message":"","error":"Troppe richieste."}', { status: 429 }));
    await conversation.send('Ciao');
    expect(said()).toEqual(['Ciao', '⚠️ Troppe richieste.']);
  });

  it('is retried with a new token', async () => {
    request
      .mockResolvedValueOnce(answer('', { status: 401 }))
      .mockResolvedValueOnce(answer(chunk('Ciao!') + done));
    await conversation.send('Ciao');
    expect(tokens.refreshStaffTokens).toHaveBeenCalledOnce();
    // The last call is the retry. `Headers` reads the value whatever form the headers were passed
    // in and ignores the case of the name.
    expect(new Headers(request.mock.lastCall?.[1]?.headers).get('Authorization')).toBe('Bearer token');
    expect(said()).toEqual(['Ciao', 'Ciao!']);
  });

  // The columns give the refresh failure, the expected calls that end the session, and the
  // messages. An ended session adds no error message, while another failure shows the general one
  // and does not end the session.
  it.each([
    ['leads to the login if the session has expired', sessionEndedError('over'), 1, ['Ciao']],
    ['leaves the member signed in if only the network failed', new Error('network'), 0, ['Ciao', GENERIC]],
  ])('%s', async (_, failure, logins, messages) => {
    request.mockResolvedValueOnce(answer('', { status: 401 }));
    vi.mocked(tokens.refreshStaffTokens).mockRejectedValueOnce(failure);
    await conversation.send('Ciao');
    expect(apiClient.endExpiredStaffSession).toHaveBeenCalledTimes(logins);
    expect(said()).toEqual(messages);
  });
});

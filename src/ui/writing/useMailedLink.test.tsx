/*
 * Runs sequences of server answers through `followMailedLink` for one token, checking when an
 * earlier attempt turns a refusal into a success.
 */
import { beforeEach, expect, test } from 'vitest';
import { followMailedLink } from './useMailedLink';

/**
 * Without a status, `response` stays undefined, as when no answer arrives.
 */
const refused =
  (status?: number, message = 'Link non valido o già utilizzato.') =>
  () =>
    Promise.reject({ config: { method: 'POST' }, response: status && { status, data: { message } } });
const accepted = async () => 'ok';
const lost = refused();
const used = refused(400);

// All cases share one purpose and token, so a remembered link would leak into the next case.
beforeEach(() => sessionStorage.clear());

test.each([
  ['works at once, and after a reload', [accepted, used], [{ answer: 'ok' }, {}]],
  ['had worked when its answer was lost', [lost, used], ['error', {}]],
  ['never arrived, then works', [lost, accepted], ['error', { answer: 'ok' }]],
  ['was used elsewhere, however often it is tried', [used, used], ['error', 'error']],
  ['came with a poor password', [lost, refused(400, 'La password è troppo corta.')], ['error', 'error']],
  ['waits for a payment', [refused(402), accepted], ['error', { answer: 'ok' }]],
])('a link that %s', async (_, answers, outcomes) => {
  const seen = [];
  // Attempts run one after another, because each depends on what the previous one stored.
  for (const answer of answers)
    seen.push(await followMailedLink('test', 'token', answer).catch(() => 'error'));
  expect(seen).toEqual(outcomes);
});

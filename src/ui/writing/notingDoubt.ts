import { isAnswerLost } from '../../core/http/errors';

/**
 * Sends something that must not arrive twice. Until the server answers, `note` records that it may have arrived, so
 * that guests who reload the page are asked before they send it again. A refusal settles only this try: an earlier one
 * without an answer may have arrived, and be the reason for the refusal.
 */
export async function notingDoubt<Answer>(
  wasInDoubt: boolean,
  note: (isInDoubt: boolean) => void,
  send: () => Promise<Answer>,
): Promise<Answer> {
  // Without a network, nothing is sent.
  if (navigator.onLine) note(true);
  try {
    const answer = await send();
    note(false);
    return answer;
  } catch (failure) {
    if (!isAnswerLost(failure)) note(wasInDoubt);
    throw failure;
  }
}

import { isAnswerLost } from '../../core/http/errors';

/**
 * Notes the doubt from the first moment until the server has said yes or no, so that a reload doesn't end it. A
 * refusal leaves an older doubt: the guest's own first try may be why.
 */
export async function notingDoubt<Answer>(
  wasInDoubt: boolean,
  note: (isInDoubt: boolean) => void,
  send: () => Promise<Answer>,
): Promise<Answer> {
  // Without a network nothing leaves the device.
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

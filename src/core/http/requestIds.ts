import { sessionStore } from '../browserStorage';
import { isRecord } from '../text/json';
import { clientRequestId } from '../text/values';
import { isRefused } from './errors';

interface Attempt {
  signature: string;
  id: string;
  sentAt: number;
}

/** After this time, the same cart counts as a new order and no longer as a retry. */
const RETRY_WINDOW_MS = 30 * 60_000;

/** Returns a short hash (FNV-1a), so that no name, address or PIN ends up in the browser's storage. */
function signatureOf(body: object): string {
  let hash = 0x81_1c_9d_c5;
  for (const byte of new TextEncoder().encode(JSON.stringify(body)))
    hash = Math.imul(hash ^ byte, 0x01_00_01_93);
  return hash.toString(36);
}

const isAttempt = (value: unknown): value is Attempt =>
  isRecord(value) && Date.now() - Number(value.sentAt) < RETRY_WINDOW_MS;

/**
 * Sends each body with a request ID, so that it is stored only once, even if it is sent again after a lost answer. The
 * ID belongs to this exact body, and only until it has arrived: for a known ID, some servers refuse another body, and
 * others answer with what they stored first. With a `scope` ("table:roma:4"), the IDs survive a reload.
 */
export function createRequestIds(scope?: string) {
  const key = `unansweredRequests:${scope}`;
  let unanswered = scope ? sessionStore.readList(key, isAttempt) : [];

  function keep(attempts: Attempt[]): void {
    unanswered = attempts;
    if (scope) sessionStore.writeJson(key, attempts);
  }

  function requestIdForBody(body: object): string {
    const signature = signatureOf(body);
    const known = unanswered.find((attempt) => attempt.signature === signature);
    const id = known?.id ?? clientRequestId();
    if (!known) keep([...unanswered, { signature, id, sentAt: Date.now() }]);
    return id;
  }

  return {
    async send<Body extends object, Answer>(
      body: Body,
      post: (body: Body & { clientRequestId: string }) => Promise<Answer>,
    ): Promise<Answer> {
      const isRepeated = unanswered.some(({ signature }) => signature === signatureOf(body));
      const id = requestIdForBody(body);
      try {
        const answer = await post({ ...body, clientRequestId: id });
        keep([]);
        return answer;
      } catch (error) {
        // A refused retry says nothing about the first attempt, which may have arrived. So keep its ID.
        if (isRefused(error) && !isRepeated) keep(unanswered.filter((attempt) => attempt.id !== id));
        throw error;
      }
    },
    /** True if something was sent, perhaps before a reload, and nobody knows whether it arrived. */
    isInDoubt: () => unanswered.length > 0,
    /** Call this once it is clear that the body has arrived, so that sending it again counts as new. */
    forget: () => keep([]),
  };
}

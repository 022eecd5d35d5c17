import { sessionStore } from '../browserStorage';
import { isRecord } from '../text/json';
import { clientRequestId } from '../text/values';
import { isRefused } from './errors';

interface Attempt {
  signature: string;
  id: string;
  sentAt: number;
}

/** After this long, the same cart typed in again is another round and no longer a retry. */
const RETRY_WINDOW_MS = 30 * 60_000;

/** A short hash (FNV-1a), so that no name, address or PIN is left in the browser's storage. */
function signatureOf(body: object): string {
  let hash = 0x81_1c_9d_c5;
  for (const byte of new TextEncoder().encode(JSON.stringify(body)))
    hash = Math.imul(hash ^ byte, 0x01_00_01_93);
  return hash.toString(36);
}

const isAttempt = (value: unknown): value is Attempt =>
  isRecord(value) && Date.now() - Number(value.sentAt) < RETRY_WINDOW_MS;

/**
 * Sends a body under an id of its own, so that one whose answer was lost is stored once, however often it is sent.
 * The id belongs to this very body, and only until it has arrived: under a known id some servers refuse
 * another body, others answer with what they stored first. With a `scope` ("table:roma:4") it outlives a reload.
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
        // Of a repeated body only this try was refused: an earlier one may have arrived.
        if (isRefused(error) && !isRepeated) keep(unanswered.filter((attempt) => attempt.id !== id));
        throw error;
      }
    },
    /** Something was sent, perhaps before a reload, and nobody knows whether it arrived. */
    isInDoubt: () => unanswered.length > 0,
    /** It has turned out that the body arrived: the same once more is another one. */
    forget: () => keep([]),
  };
}

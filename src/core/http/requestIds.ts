import { sessionStore } from '../browserStorage';
import { isRecord, isText } from '../text/json';
import { clientRequestId } from '../text/values';

interface Attempt {
  signature: string;
  id: string;
  sentAt: number;
}

/** After this long, the same cart typed in again is another round and no longer a retry. */
const RETRY_WINDOW_MS = 30 * 60_000;

/** A short hash (FNV-1a), so that no name, address or allergy is left in the browser's storage. */
function signatureOf(content: object): string {
  let hash = 0x81_1c_9d_c5;
  for (const byte of new TextEncoder().encode(JSON.stringify(content)))
    hash = Math.imul(hash ^ byte, 0x01_00_01_93);
  return hash.toString(36);
}

const isAttempt = (value: unknown): value is Attempt =>
  isRecord(value) && isText(value.signature) && isText(value.id) && typeof value.sentAt === 'number';

function readAttempt(key: string): Attempt | undefined {
  const attempt = sessionStore.readJson(key, isAttempt);
  return attempt && Date.now() - attempt.sentAt < RETRY_WINDOW_MS ? attempt : undefined;
}

/**
 * Names what is being sent, so that a repeated sending whose answer was lost is stored once. The name stays
 * while the content stays, until `forget` says that the server has taken it. With a `scope` ("takeaway:roma")
 * it also outlives a reload.
 */
export function createRequestIds(scope?: string) {
  const key = scope && `unansweredRequest:${scope}`;
  let last = key ? readAttempt(key) : undefined;

  function keep(attempt: Attempt | undefined): void {
    last = attempt;
    if (key) sessionStore.write(key, attempt && JSON.stringify(attempt));
  }

  return {
    /** `content` is what makes it this very request: no PIN, nothing that a retry may change. */
    requestIdForBody(content: object): string {
      const signature = signatureOf(content);
      const id = last?.signature === signature ? last.id : clientRequestId();
      keep({ signature, id, sentAt: Date.now() });
      return id;
    },
    forget: () => keep(undefined),
  };
}

import { useState } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { errorStatus, serverMessage } from '../../core/http/errors';
import { useAction } from './useAction';

/**
 * A mailed link works only once. After a lost answer, the server refuses the retry as "already used", and the same
 * happens on a reload. This tab remembers that it followed the link, so it takes both for a success.
 */

export const LINK_NOT_ANSWERED =
  'La risposta non è arrivata: controlla la connessione e riprova. Se il link ha già funzionato, te lo diciamo.';

const isUnanswered = (error: unknown) => (errorStatus(error) ?? 500) >= 500;

/** False if the server refused the password, which says nothing about the link. */
function isAboutTheLink(error: unknown): boolean {
  const reason = serverMessage(error, '');
  const isAboutPassword = /password/i.test(reason) && !/link|token|invito/i.test(reason);
  return [400, 404, 409, 410].includes(errorStatus(error) ?? 0) && !isAboutPassword;
}

/** Stores only the end of the token, which is enough to recognise the link, but not to use it. */
const memory = (purpose: string, token: string) => `mailed-link:${purpose}:${token.slice(-8)}`;

export const rememberLinkWorked = (purpose: string, token: string) =>
  sessionStore.write(memory(purpose, token), 'worked');

const hasLinkWorked = (purpose: string, token: string) =>
  sessionStore.read(memory(purpose, token)) === 'worked';

/** Follows a link. There is no `answer` if the link had already worked before. */
export async function followMailedLink<Answer>(
  purpose: string,
  token: string,
  follow: () => Promise<Answer>,
): Promise<{ answer?: Answer }> {
  if (hasLinkWorked(purpose, token)) return {};
  const key = memory(purpose, token);
  const wasFollowed = sessionStore.read(key) !== undefined;
  sessionStore.write(key, 'followed');
  try {
    const answer = await follow();
    rememberLinkWorked(purpose, token);
    return { answer };
  } catch (error) {
    if (isUnanswered(error)) throw error;
    if (hasLinkWorked(purpose, token) || (wasFollowed && isAboutTheLink(error))) {
      rememberLinkWorked(purpose, token);
      return {};
    }
    sessionStore.remove(key);
    throw error;
  }
}

/** For the pages that mailed links lead to: verified address, new password, accepted invitation, confirmed deletion. */
export function useMailedLink<Arguments extends unknown[], Answer>(
  purpose: string,
  token: string,
  follow: (...args: Arguments) => Promise<Answer>,
  failed: string,
) {
  const [worked, setWorked] = useState<{ answer?: Answer } | undefined>(
    token && hasLinkWorked(purpose, token) ? {} : undefined,
  );
  const [canRetry, setCanRetry] = useState(false);
  const { run, busy, error, fail } = useAction(
    (...args: Arguments) => followMailedLink(purpose, token, () => follow(...args)),
    {
      failed,
      ifUnconfirmed: false,
      describe: (failure, fallback) =>
        isUnanswered(failure) ? LINK_NOT_ANSWERED : serverMessage(failure, fallback),
      onFailed: (_, failure) => setCanRetry(isUnanswered(failure)),
      onDone: (followed, ..._args: Arguments) => setWorked(followed),
    },
  );
  return {
    /** Set once the link has worked, here or before a reload. The answer may be missing. */
    worked,
    run,
    busy,
    error,
    fail,
    /** True if the server hasn't refused the link, so that a retry can help. */
    canRetry: canRetry && !busy,
  };
}

import { useState } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { errorStatus, serverMessage } from '../../core/http/errors';
import { useAction } from './useAction';

/**
 * A mailed link is good once. So the second try after a lost answer is refused as "already used", and so is a
 * reload: to this tab, which remembers that it followed the link, both mean that it has worked.
 */

export const LINK_NOT_ANSWERED =
  'La risposta non è arrivata: controlla la connessione e riprova. Se il link ha già funzionato, te lo diciamo.';

const isUnanswered = (error: unknown) => (errorStatus(error) ?? 500) >= 500;

/** A refused password says nothing about the link that it came with. */
function isAboutTheLink(error: unknown): boolean {
  const reason = serverMessage(error, '');
  const isAboutPassword = /password/i.test(reason) && !/link|token|invito/i.test(reason);
  return [400, 404, 409, 410].includes(errorStatus(error) ?? 0) && !isAboutPassword;
}

/** The link stays out of the storage: its end is enough to know it again. */
const memory = (purpose: string, token: string) => `mailed-link:${purpose}:${token.slice(-8)}`;

export const rememberLinkWorked = (purpose: string, token: string) =>
  sessionStore.write(memory(purpose, token), 'worked');

const hasLinkWorked = (purpose: string, token: string) =>
  sessionStore.read(memory(purpose, token)) === 'worked';

/** Follows a link. The answer is missing when it had worked before. */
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

/** The page of a mailed link: verified address, new password, accepted invitation, confirmed deletion. */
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
    /** Nobody has refused the link yet: trying again is of use. */
    canRetry: canRetry && !busy,
  };
}

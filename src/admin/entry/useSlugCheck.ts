import { useEffect, useRef, useState } from 'react';
import { errorStatus } from '../../core/http/errors';
import { checkSlug, fetchRegistrationToken } from './entryApi';
import { MIN_SLUG_LENGTH, type SlugStatus } from './registerModel';

interface SlugCheck {
  status: SlugStatus;
  suggestions: string[];
}

interface Answer extends SlugCheck {
  question: string;
}

const IDLE: SlugCheck = { status: 'idle', suggestions: [] };
const PAUSE_MS = 500;

/** Checks whether a slug is available, once the user stops typing. Without an answer, the status is idle. */
export function useSlugCheck(slug: string, name: string) {
  const [token, setToken] = useState<string>();
  const [answer, setAnswer] = useState<Answer>();
  const question = JSON.stringify([token, slug, name]);
  /** The slug for which the token was last renewed, so that a token that is always refused isn't renewed forever. */
  const renewedFor = useRef<string>(undefined);
  const askable = slug.length >= MIN_SLUG_LENGTH;

  useEffect(() => {
    if (token) return;
    fetchRegistrationToken().then(setToken, (error) =>
      console.error('[RegisterPage] failed to refresh registration token:', error),
    );
  }, [token]);

  useEffect(() => {
    if (!token || !askable) return;
    let current = true;
    const timer = setTimeout(async () => {
      try {
        const found = await ask(token, slug, name);
        renewedFor.current = undefined;
        if (current) setAnswer({ question, ...found });
      } catch (error) {
        if (!current) return;
        setAnswer({ question, ...IDLE });
        if (errorStatus(error) !== 401 || renewedFor.current === slug) return;
        renewedFor.current = slug;
        setToken(undefined);
      }
    }, PAUSE_MS);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [token, askable, slug, name, question]);

  function standing(): SlugCheck {
    if (!token || !askable) return IDLE;
    return answer?.question === question ? answer : { status: 'checking', suggestions: [] };
  }

  return {
    ...standing(),
    /** Returns true if somebody else has taken the slug since the last check. */
    async isTakenNow(): Promise<boolean> {
      if (!token || !askable) return false;
      const found = await ask(token, slug, name).catch(() => IDLE);
      if (found.status === 'taken') setAnswer({ question, ...found });
      return found.status === 'taken';
    },
  };
}

async function ask(token: string, slug: string, name: string): Promise<SlugCheck> {
  const { available, suggestions } = await checkSlug(token, slug, name);
  return { status: available ? 'available' : 'taken', suggestions };
}

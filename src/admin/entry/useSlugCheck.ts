import { useEffect, useState } from 'react';
import { errorStatus } from '../../core/http/errors';
import { checkSlug, fetchRegistrationToken } from './entryApi';
import { MIN_SLUG_LENGTH, type SlugStatus } from './registerModel';

export interface SlugCheck {
  status: SlugStatus;
  suggestions: string[];
}

const IDLE: SlugCheck = { status: 'idle', suggestions: [] };
const PAUSE_MS = 500;

/** Whether a slug is free, asked once the typing pauses. Without an answer it says nothing. */
export function useSlugCheck(slug: string, name: string): SlugCheck {
  const [token, setToken] = useState<string>();
  const [answer, setAnswer] = useState<SlugCheck & { question: string }>();
  const question = JSON.stringify([token, slug, name]);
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
        const { available, suggestions } = await checkSlug(token, slug, name);
        if (current) setAnswer({ question, status: available ? 'available' : 'taken', suggestions });
      } catch (error) {
        if (!current) return;
        setAnswer({ question, ...IDLE });
        if (errorStatus(error) === 401) setToken(undefined);
      }
    }, PAUSE_MS);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [token, askable, slug, name, question]);

  if (!token || !askable) return IDLE;
  return answer?.question === question ? answer : { status: 'checking', suggestions: [] };
}

/*
 * Holds the draft of a new discussion, checks it and sends it. The draft lives in session state
 * under a key that contains the category's slug, so drafts of two categories don't mix.
 */
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSessionState } from '../../ui/forms/useSessionState';
import { useNextPage } from '../../ui/writing/useNextPage';
import type { ThreadText } from './forumApi';
import { forumPath, threadProblems } from './forumModel';
import { useThreadOpening } from './useForumWrites';

const EMPTY: ThreadText = { title: '', body: '' };

/** Keeps the discussion that is being typed in a category. Opens its page once it is published. */
export function useNewThread(slug: string) {
  const goOn = useNextPage();
  const [text, setText] = useSessionState(`forum.new.${slug}`, EMPTY);
  const opening = useThreadOpening(slug, text, (threadId) => {
    // Empty the draft before moving on, otherwise the form would offer the published text again.
    setText(() => EMPTY);
    goOn(forumPath(slug, threadId));
  });
  const { errors, check } = useFieldErrors(threadProblems(text));
  return {
    text,
    // Merges into the latest draft, so changing only the title keeps the body.
    change: (typed: Partial<ThreadText>) => setText((now) => ({ ...now, ...typed })),
    errors,
    // Nothing is sent when `check()` returns false; the promise then resolves to false.
    publish: async () => check() && opening.run(),
    busy: opening.busy,
    error: opening.error,
  };
}

import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSessionState } from '../../ui/forms/useSessionState';
import { useNextPage } from '../../ui/writing/useNextPage';
import type { ThreadText } from './forumApi';
import { forumPath, threadProblems } from './forumModel';
import { useThreadOpening } from './useForumWrites';

const EMPTY: ThreadText = { title: '', body: '' };

/** What is being typed as a new discussion of a category. Published, it leads there. */
export function useNewThread(slug: string) {
  const goOn = useNextPage();
  const [text, setText] = useSessionState(`forum.new.${slug}`, EMPTY);
  const opening = useThreadOpening(slug, text, (threadId) => {
    setText(() => EMPTY);
    goOn(forumPath(slug, threadId));
  });
  const { errors, check } = useFieldErrors(threadProblems(text));
  return {
    text,
    change: (typed: Partial<ThreadText>) => setText((now) => ({ ...now, ...typed })),
    errors,
    publish: async () => check() && opening.run(),
    busy: opening.busy,
    error: opening.error,
  };
}

import { useNavigate } from 'react-router';
import { useSessionState } from '../../ui/forms/useSessionState';
import type { ThreadText } from './forumApi';
import { forumPath } from './forumModel';
import { useThreadOpening, type Outcome } from './useForumWrites';

const EMPTY: ThreadText = { title: '', body: '' };

/** What is being typed as a new discussion of a category. Published, it leads there. */
export function useNewThread(slug: string, { onDone, onFailed }: Outcome = {}) {
  const navigate = useNavigate();
  const [text, setText] = useSessionState(`forum.new.${slug}`, EMPTY);
  const opening = useThreadOpening(slug, text, {
    onFailed,
    onDone(threadId) {
      setText(() => EMPTY);
      onDone?.();
      void navigate(forumPath(slug, threadId));
    },
  });
  const isComplete = Boolean(text.title.trim() && text.body.trim());
  return {
    text,
    change: (typed: Partial<ThreadText>) => setText((now) => ({ ...now, ...typed })),
    isComplete,
    publish: () => void (isComplete && opening.run()),
    busy: opening.busy,
    error: opening.error,
  };
}

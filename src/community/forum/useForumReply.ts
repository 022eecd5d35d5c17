import { useSessionState } from '../../ui/forms/useSessionState';
import type { Answered } from './forumApi';
import type { ForumWrites, Outcome } from './useForumWrites';

/** The reply that is being typed in a discussion. */
export function useForumReply(threadId: number, writes: ForumWrites) {
  const [text, setText] = useSessionState(`forum.reply.${threadId}`, '');
  return {
    text,
    setText: (typed: string) => setText(() => typed),
    send: (answered?: Answered, { onDone, onFailed }: Outcome = {}) =>
      text.trim() &&
      writes.reply(text, answered, {
        onFailed,
        onDone() {
          setText(() => '');
          onDone?.();
        },
      }),
    busy: writes.busy,
    error: writes.errorAt('reply'),
  };
}

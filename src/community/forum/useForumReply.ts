/*
 * Holds the draft of a reply under a key for its discussion, checks that it isn't blank, and
 * passes it to `writes.reply`.
 */
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSessionState } from '../../ui/forms/useSessionState';
import type { Answered } from './forumApi';
import { MESSAGE_MISSING } from './forumModel';
import type { ForumWrites } from './useForumWrites';

/** Keeps the reply that is being typed in a discussion, and sends it. */
export function useForumReply(threadId: number, writes: ForumWrites) {
  const [text, setText] = useSessionState(`forum.reply.${threadId}`, '');
  const { errors, check } = useFieldErrors({ text: !text.trim() && MESSAGE_MISSING });
  return {
    text,
    problem: errors.text,
    setText: (typed: string) => setText(() => typed),
    // Resolves with false and sends nothing if the text is blank. The draft is cleared only in the
    // callback, so a failed reply can be sent again.
    send: async (answered?: Answered, onDone?: () => void) =>
      check() &&
      writes.reply(text, answered, () => {
        setText(() => '');
        onDone?.();
      }),
    busy: writes.busy,
    error: writes.errorAt('reply'),
  };
}

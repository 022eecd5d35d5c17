/*
 * Shows a discussion's title with its actions, or a form in its place while `editing` is
 * `OPENING_KEY`. Deleting and saving both go through the shared `writes`, each under its own `at`,
 * so an error appears next to the action that caused it. The form keeps a draft together with the
 * text it started from, and merges both with a fresh read from the server when saving.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { focusFirstField } from '../../ui/focusFirstField';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { isSame, mergeEdits } from '../../ui/forms/mergeEdits';
import { useSessionState } from '../../ui/forms/useSessionState';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { useNextPage } from '../../ui/writing/useNextPage';
import { deleteForumThread, editForumThread, forumThreadQuery, type ThreadText } from './forumApi';
import {
  forumPath,
  isGone,
  OPENING_KEY,
  threadProblems,
  WRITE_REPLY,
  type ForumThreadDetail,
} from './forumModel';
import { ForumEditButtons } from './ForumEditButtons';
import { ForumStates } from './ForumStates';
import { ThreadFields } from './ThreadFields';
import type { ForumWrites } from './useForumWrites';

interface ForumThreadHeaderProps {
  thread: ForumThreadDetail;
  writes: ForumWrites;
  /**
   * The key of the message being edited, or undefined if there is none. A reply's key leaves the
   * title in place and only disables the owner's buttons.
   */
  editing: string | undefined;
  onEdit: (key: string | undefined) => void;
  /** Scrolls to the reply box. Only needed if the discussion is long. */
  onReply?: () => void;
}

/** Longer titles get a smaller font, so that they don't push the messages off the screen. */
const LONG_TITLE = 100;

/**
 * Picks the two texts that are edited together. The body is that of the opening message, or empty
 * if `posts` has none.
 */
const textOf = ({ title, posts }: ForumThreadDetail): ThreadText => ({
  title,
  body: posts.find(({ openingPost }) => openingPost)?.body ?? '',
});

/** Shows the discussion's title. The venue that started the discussion can also edit or delete it. */
export function ForumThreadHeader({ thread, writes, editing, onEdit, onReply }: ForumThreadHeaderProps) {
  const confirm = useConfirm();
  const goOn = useNextPage();
  const client = useQueryClient();
  // This return must stay below the hooks, because React needs the same hooks to run on each
  // render.
  if (editing === OPENING_KEY)
    return <ThreadForm thread={thread} writes={writes} onClose={() => onEdit(undefined)} />;

  const remove = () =>
    writes.write({
      at: 'header',
      send: () => deleteForumThread(thread.id),
      // After a lost answer, read the discussion again. If that succeeds, it still exists, so the
      // result is false. A 404 means that it was deleted, so the result is true. Other errors are
      // rejected again, because they prove neither.
      isDone: () =>
        fetchNow(client, forumThreadQuery(thread.id))
          .then(() => false)
          .catch((error) => isGone(error) || Promise.reject(error)),
      onDone: () => goOn(forumPath(thread.categorySlug)),
    });

  // An open form also blocks these buttons, so that a second edit can't replace it and the
  // discussion can't be deleted under it.
  const isBlocked = writes.busy || editing !== undefined;
  return (
    <>
      <AdminPageHeader
        title={
          <span className="forum-title">
            <span className={`as-typed${thread.title.length > LONG_TITLE ? ' forum-title--long' : ''}`}>
              {thread.title}
            </span>
            <ForumStates {...thread} />
          </span>
        }
        marginBottom={20}
        actions={
          <>
            {onReply && (
              <button type="button" className="button button--line" onClick={onReply}>
                {WRITE_REPLY}
              </button>
            )}
            {thread.ownedByCurrentRestaurant && (
              <>
                <button
                  type="button"
                  className="button button--line"
                  disabled={isBlocked}
                  onClick={() => onEdit(OPENING_KEY)}
                >
                  Modifica discussione
                </button>
                <button
                  type="button"
                  className="button button--quiet button--danger"
                  disabled={isBlocked}
                  onClick={() =>
                    confirm(
                      {
                        title: "Eliminare l'intera discussione e tutte le risposte?",
                        text: "L'operazione non è reversibile.",
                        confirm: 'Elimina discussione',
                      },
                      remove,
                    )
                  }
                >
                  Elimina discussione
                </button>
              </>
            )}
          </>
        }
      />
      <FailureLine>{writes.errorAt('header')}</FailureLine>
    </>
  );
}

/**
 * The draft of an edit: `stored` is the text the user started from, `text` is what they have typed
 * since. Both are missing until the first change.
 */
interface ThreadEdits {
  stored?: ThreadText;
  text?: ThreadText;
}

const NOT_TYPED: ThreadEdits = {};

interface ThreadFormProps extends Pick<ForumThreadHeaderProps, 'thread' | 'writes'> {
  onClose: () => void;
}

/**
 * Edits the title and the opening message as one unit, with a single check and a single request.
 */
function ThreadForm({ thread, writes, onClose }: ThreadFormProps) {
  const query = forumThreadQuery(thread.id);
  const client = useQueryClient();
  // Also keep the original text, because a colleague may edit the title or message in the meantime.
  const [kept, keep] = useSessionState(`forum.edit.${thread.id}`, NOT_TYPED);
  // Read only once, so that a refresh of `thread` doesn't move the starting point while the form
  // is open.
  const [now] = useState(() => textOf(thread));
  // Without a draft, both values fall back to `now`. With a draft, its own `stored` wins: if the
  // user began at title "A" and typed "B", "A" stays the starting point even if the title is now
  // "C".
  const { stored = now, text = stored } = kept;
  // Saves the starting text with each change, and leaves the field that wasn't typed in as it was.
  const change = (typed: Partial<ThreadText>) => keep(() => ({ stored, text: { ...text, ...typed } }));
  function close(): void {
    // Drop the draft first, or the next edit would open with the old text. This runs after
    // cancelling and after saving.
    keep(() => NOT_TYPED);
    onClose();
  }

  const { errors, check } = useFieldErrors(threadProblems(text));

  function save(): void {
    if (!check()) return;
    // A colleague may have changed the title while this user changed the message, so merge both.
    const readText = async () => textOf(await fetchNow(client, query));
    // `editForumThread` sends trimmed text, so compare trimmed text too. Otherwise "Ciao " would
    // never equal the saved "Ciao" in `isDone`.
    const typed = { title: text.title.trim(), body: text.body.trim() };
    void writes.write({
      at: OPENING_KEY,
      send: async () => editForumThread(thread.id, mergeEdits(await readText(), stored, typed)),
      async isDone() {
        // If merging the edits into the current text changes nothing, they were already saved.
        // With "A" typed over as "B", a server title of "B" gives true, while "A" would still
        // become "B" and gives false.
        const now = await readText();
        return isSame(mergeEdits(now, stored, typed), now);
      },
      onDone: close,
    });
  }

  return (
    <Form ref={focusFirstField} className="card" onSubmit={save}>
      <ThreadFields text={text} change={change} errors={errors} bodyLabel="Messaggio" busy={writes.busy} />
      <FailureLine>{writes.errorAt(OPENING_KEY)}</FailureLine>
      <ForumEditButtons busy={writes.busy} onCancel={close} />
    </Form>
  );
}

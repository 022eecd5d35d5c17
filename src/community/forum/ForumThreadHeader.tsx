import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useNavigate } from 'react-router';
import { fetchNow } from '../../core/cache/fetchNow';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { isSame, mergeEdits } from '../../ui/forms/mergeEdits';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { deleteForumThread, editForumThread, forumThreadQuery, type ThreadText } from './forumApi';
import {
  FORUM_BODY_MAX,
  FORUM_TITLE_MAX,
  forumPath,
  isGone,
  OPENING_KEY,
  type ForumThreadDetail,
} from './forumModel';
import { ForumEditButtons } from './ForumEditButtons';
import { ForumStates } from './ForumStates';
import type { ForumWrites } from './useForumWrites';

interface ForumThreadHeaderProps {
  thread: ForumThreadDetail;
  writes: ForumWrites;
  editing: string | undefined;
  onEdit: (key: string | undefined) => void;
}

/** In the page's large letters it would push the messages off the screen. */
const LONG_TITLE = 100;

const textOf = ({ title, posts }: ForumThreadDetail): ThreadText => ({
  title,
  body: posts.find(({ openingPost }) => openingPost)?.body ?? '',
});

/** The discussion's title, and what the venue that opened it can do with the whole of it. */
export function ForumThreadHeader({ thread, writes, editing, onEdit }: ForumThreadHeaderProps) {
  const confirm = useConfirm();
  const navigate = useNavigate();
  const client = useQueryClient();
  if (editing === OPENING_KEY)
    return <ThreadForm thread={thread} writes={writes} onClose={() => onEdit(undefined)} />;

  const remove = () =>
    writes.write({
      at: 'header',
      send: () => deleteForumThread(thread.id),
      isDone: () =>
        fetchNow(client, forumThreadQuery(thread.id))
          .then(() => false)
          .catch((error) => isGone(error) || Promise.reject(error)),
      onDone: () => void navigate(forumPath(thread.categorySlug)),
    });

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
          thread.ownedByCurrentRestaurant && (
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
                      title: 'Eliminare l’intera discussione e tutte le risposte?',
                      text: 'L’operazione non è reversibile.',
                      confirm: 'Elimina discussione',
                    },
                    remove,
                  )
                }
              >
                Elimina discussione
              </button>
            </>
          )
        }
      />
      <FailureLine>{writes.errorAt('header')}</FailureLine>
    </>
  );
}

interface ThreadFormProps extends Pick<ForumThreadHeaderProps, 'thread' | 'writes'> {
  onClose: () => void;
}

function ThreadForm({ thread, writes, onClose }: ThreadFormProps) {
  const query = forumThreadQuery(thread.id);
  const client = useQueryClient();
  const [stored] = useState(() => textOf(thread));
  const [text, setText] = useState(stored);
  const change = (typed: Partial<ThreadText>) => setText((now) => ({ ...now, ...typed }));

  function save(): void {
    if (!text.title.trim() || !text.body.trim()) return;
    // A colleague may have changed the title while this one changed the message.
    const readText = async () => textOf(await fetchNow(client, query));
    const typed = { title: text.title.trim(), body: text.body.trim() };
    void writes.write({
      at: OPENING_KEY,
      send: async () => editForumThread(thread.id, mergeEdits(await readText(), stored, typed)),
      async isDone() {
        const now = await readText();
        return isSame(mergeEdits(now, stored, typed), now);
      },
      onDone: onClose,
    });
  }

  return (
    <Form className="card" onSubmit={save}>
      <TextField
        label="Titolo"
        required
        maxLength={FORUM_TITLE_MAX}
        value={text.title}
        onChange={(title) => change({ title })}
      />
      <TextAreaField
        label="Messaggio"
        required
        rows={6}
        maxLength={FORUM_BODY_MAX}
        value={text.body}
        onChange={(body) => change({ body })}
      />
      <FailureLine>{writes.errorAt(OPENING_KEY)}</FailureLine>
      <ForumEditButtons busy={writes.busy} onCancel={onClose} />
    </Form>
  );
}

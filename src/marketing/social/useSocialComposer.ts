import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { toast } from 'sonner';
import { toDateTimeLocalValue, toIsoTimestamp } from '../../core/text/dates';
import { useSendOnce } from '../../ui/lostAnswers';
import { useAction } from '../../ui/useAction';
import {
  createSocialPost,
  latestPostsQuery,
  publishSocialPostNow,
  SOCIAL_READS,
  updateSocialPost,
} from './socialApi';
import {
  canEditPost,
  inOrder,
  mediaHasVideo,
  validateSocialPostDraft,
  type SocialPost,
  type SocialPostDraft,
} from './socialModel';

export interface SocialForm extends Omit<SocialPostDraft, 'media'> {
  media: { type: 'IMAGE' | 'VIDEO'; url: string }[];
  kind: 'images' | 'video';
  /** The text was proposed by the AI. */
  byAi: boolean;
}

const EMPTY: SocialForm = {
  text: '',
  media: [],
  kind: 'images',
  fbEnabled: true,
  igEnabled: false,
  mode: 'draft',
  scheduledAtLocal: '',
  byAi: false,
};

const toForm = (post: SocialPost): SocialForm => ({
  text: post.text,
  media: inOrder(post.media).map(({ type, url }) => ({ type, url })),
  kind: mediaHasVideo(post.media) ? 'video' : 'images',
  fbEnabled: post.fbEnabled,
  igEnabled: post.igEnabled,
  mode: post.scheduledAt ? 'schedule' : 'draft',
  scheduledAtLocal: post.scheduledAt ? toDateTimeLocalValue(post.scheduledAt) : '',
  byAi: post.aiGenerated,
});

type Intent = 'draft' | 'schedule' | 'publish';

const FAILED = {
  draft: 'Salvataggio non riuscito.',
  schedule: 'Programmazione non riuscita.',
  publish: 'Pubblicazione non riuscita.',
};

/** What is being written, kept while the page is open, and the three ways in which it leaves. */
export function useSocialComposer() {
  const [form, setForm] = useState(EMPTY);
  const [post, setPost] = useState<SocialPost>();
  const [intent, setIntent] = useState<Intent>('draft');
  /** The stored post: a second try must not store another one. */
  const stored = useRef<SocialPost>(undefined);
  const sendOnce = useSendOnce();
  // A new post whose answer is lost is looked for among these.
  useQuery(latestPostsQuery);

  function hold(next: SocialPost | undefined): void {
    stored.current = next;
    setPost(next);
  }

  async function save(when: Intent): Promise<SocialPost> {
    const { text, media, fbEnabled, igEnabled, scheduledAtLocal, byAi } = form;
    const fields = {
      text,
      media,
      fbEnabled,
      igEnabled,
      ...(when === 'schedule' && { scheduledAt: toIsoTimestamp(scheduledAtLocal) }),
      ...(byAi && { aiGenerated: true as const }),
    };
    const known = stored.current;
    if (known) return updateSocialPost(known.id, fields);
    return sendOnce(() => createSocialPost(fields), {
      list: latestPostsQuery,
      key: text,
      isIt: (other) => other.text === text,
    });
  }

  const sending = useAction(
    async (when: Intent): Promise<SocialPost | undefined> => {
      const saved = await save(when);
      if (when !== 'publish') return saved;
      hold(saved);
      return publishSocialPostNow(saved.id);
    },
    {
      failed: FAILED[intent],
      refresh: SOCIAL_READS,
      async isDone(client, when) {
        const posts = await client.fetchQuery({ ...latestPostsQuery, staleTime: 0, retry: false });
        const now = posts.find(({ id }) => id === stored.current?.id);
        if (!now) return undefined;
        return when === 'publish' ? !canEditPost(now) : now.text === form.text;
      },
      onDone(answer, when) {
        say(when, post !== undefined, answer);
        reset();
      },
    },
  );

  function reset(): void {
    setForm(EMPTY);
    hold(undefined);
  }

  return {
    form,
    change: (fields: Partial<SocialForm>) => setForm((known) => ({ ...known, ...fields })),
    /** The stored post that is being changed. */
    post,
    edit(next: SocialPost) {
      setForm(toForm(next));
      hold(next);
    },
    /** What is written stays, and becomes a post of its own. */
    stopEditing: () => hold(undefined),
    busy: sending.busy,
    send(when: Intent): void {
      const problem = validateSocialPostDraft({ ...form, mode: when === 'schedule' ? 'schedule' : 'draft' });
      if (problem) {
        toast.error(problem);
        return;
      }
      setIntent(when);
      void sending.run(when);
    },
  };
}

export type SocialComposerState = ReturnType<typeof useSocialComposer>;

/** Starting to publish isn't having published: the answered post tells how it went. */
function say(when: Intent, wasStored: boolean, answer: SocialPost | undefined): void {
  if (when === 'schedule') toast.success('Post programmato.');
  else if (when === 'draft') toast.success(wasStored ? 'Post aggiornato.' : 'Bozza salvata.');
  else sayPublished(answer);
}

export function sayPublished(post: SocialPost | undefined): void {
  if (post?.status === 'PUBLISHED') toast.success('Post pubblicato.');
  else if (post?.status === 'PARTIAL')
    toast.warning('Il post è uscito solo su una piattaforma: trovi il motivo nella scheda «Post».');
  else if (post?.status === 'FAILED')
    toast.error('Pubblicazione non riuscita: trovi il motivo nella scheda «Post», e da lì puoi riprovare.');
  else toast.success('Pubblicazione avviata.');
}

import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { errorStatus, serverMessage, WordedError } from '../../core/http/errors';
import { toDateTimeLocalValue, toIsoTimestamp } from '../../core/text/dates';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { uploadAdminImage } from '../../ui/images/uploadImage';
import { useSessionState } from '../../ui/forms/useSessionState';
import { isSame, mergeEdits } from '../../ui/forms/mergeEdits';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import {
  latestPostsQuery,
  publishSocialPostNow,
  SOCIAL_READS,
  updateSocialPost,
  uploadSocialVideo,
  type SocialPostFields,
} from './socialApi';
import {
  canEditPost,
  countImageMedia,
  findPostProblem,
  inOrder,
  mediaHasVideo,
  SOCIAL_MAX_IMAGES,
  type PostPart,
  type SocialMediaItem,
  type SocialPost,
  type SocialPostDraft,
} from './socialModel';
import { isStored, useStoreNewPost } from './useStoreNewPost';

export interface SocialForm extends Omit<SocialPostDraft, 'media'> {
  media: SocialMediaItem[];
  kind: 'images' | 'video';
  /** True if the AI has proposed the text. */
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

const NOTHING_WRITTEN: { form: SocialForm; post?: SocialPost } = { form: EMPTY };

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

const toFields = (form: SocialForm, when: Intent): SocialPostFields => ({
  text: form.text,
  media: form.media,
  fbEnabled: form.fbEnabled,
  igEnabled: form.igEnabled,
  ...(when === 'schedule' && { scheduledAt: toIsoTimestamp(form.scheduledAtLocal) }),
  ...(form.byAi && { aiGenerated: true as const }),
});

const FAILED = {
  draft: 'Salvataggio non riuscito.',
  schedule: 'Programmazione non riuscita.',
  publish: 'Pubblicazione non riuscita.',
};

const HAS_LEFT = new WordedError(
  'Questo post nel frattempo è uscito o è stato eliminato. Quello che hai scritto resta qui: se lo salvi, diventa un post nuovo.',
);

/** The post that the user is writing, kept while they look at other pages. It can be saved, scheduled or sent. */
export function useSocialComposer() {
  const [{ form, post }, setWritten] = useSessionState('social-post', NOTHING_WRITTEN);
  const [percent, setPercent] = useState<number>();
  const client = useQueryClient();
  /** The stored post, so that a second attempt doesn't store another one. */
  const stored = useRef(post);
  /** The button that was pressed last, for the error message. */
  const intent = useRef<Intent>('draft');
  /** The fields that were sent. After a lost answer, they are compared with the stored post. */
  const sent = useRef<SocialPostFields>(undefined);
  /** How many posts were opened for editing. */
  const opened = useRef(0);
  const storeNewPost = useStoreNewPost();
  const marks = useFieldErrors<PostPart>({});

  const setForm = (next: (now: SocialForm) => SocialForm) =>
    setWritten((now) => ({ ...now, form: next(now.form) }));

  function hold(next: SocialPost | undefined): void {
    stored.current = next;
    setWritten((now) => ({ ...now, post: next }));
  }

  const readPosts = () => client.fetchQuery({ ...latestPostsQuery, staleTime: 0, retry: false });

  /** Called if a colleague has published or deleted the post that is being edited. */
  function detachFromPost(): never {
    hold(undefined);
    throw HAS_LEFT;
  }

  async function save(when: Intent): Promise<SocialPost> {
    sent.current = toFields(form, when);
    const known = stored.current;
    if (known) {
      // A colleague may have changed the post in the meantime. Merge their changes with those made here.
      const now = (await readPosts()).find(({ id }) => id === known.id);
      // If the post is already published, only a different text may become a new post: the same one would appear twice.
      if (now && !canEditPost(now) && now.text !== form.text) detachFromPost();
      const merged = now ? mergeEdits(toForm(now), toForm(known), form) : form;
      // "Programma" uses the time on the screen, even if a colleague has unscheduled the post.
      const scheduledAtLocal = merged.scheduledAtLocal || form.scheduledAtLocal;
      sent.current = toFields({ ...merged, scheduledAtLocal }, when);
      return updateSocialPost(known.id, sent.current).catch((error) => {
        if (errorStatus(error) === 404) detachFromPost();
        throw error;
      });
    }
    return storeNewPost(sent.current);
  }

  const sending = useAction(
    async (when: Intent): Promise<SocialPost | undefined> => {
      const saved = await save(when);
      if (when !== 'publish') return saved;
      hold(saved);
      return publishSocialPostNow(saved.id);
    },
    {
      failed: FAILED.draft,
      describe: (error) => serverMessage(error, FAILED[intent.current]),
      refresh: SOCIAL_READS,
      async isDone(_client, when) {
        const now = (await readPosts()).find(({ id }) => id === stored.current?.id);
        if (!now || !sent.current) return undefined;
        return when === 'publish' ? !canEditPost(now) : isStored(now, sent.current);
      },
      onDone(answer, when) {
        const posts = client.getQueryData(latestPostsQuery.queryKey);
        say(when, post, answer ?? posts?.find(({ id }) => id === stored.current?.id));
        reset();
      },
    },
  );

  function addMedia(type: SocialMediaItem['type'], url: string): void {
    marks.reset();
    setForm((known) => {
      if (type === 'VIDEO') return { ...known, media: [{ type, url }] };
      const isFull = countImageMedia(known.media) >= SOCIAL_MAX_IMAGES;
      return isFull ? known : { ...known, media: [...known.media, { type, url }] };
    });
  }

  // Continues while the user looks at the other tab. If another post was opened by then, the file isn't added to it.
  const uploading = useAction(
    async (file: File) => {
      const begun = opened.current;
      const isVideo = form.kind === 'video';
      setPercent(isVideo ? 0 : undefined);
      try {
        const url = await (isVideo ? uploadSocialVideo(file, setPercent) : uploadAdminImage(file));
        if (begun === opened.current) addMedia(isVideo ? 'VIDEO' : 'IMAGE', url);
      } finally {
        setPercent(undefined);
      }
    },
    {
      failed:
        form.kind === 'video' ? 'Caricamento video non riuscito.' : 'Caricamento immagine non riuscito.',
      ifUnconfirmed: false,
    },
  );

  function reset(): void {
    setForm(() => EMPTY);
    hold(undefined);
  }

  return {
    form,
    change(fields: Partial<SocialForm>): void {
      marks.reset();
      setForm((known) => ({ ...known, ...fields }));
    },
    /** Why the post can't be sent, by the part of the form that shows it. */
    errors: marks.errors,
    /** The stored post that is being edited. */
    post,
    /** True if there are changes that aren't stored in a post yet. */
    isUnsaved: !isSame(form, post ? toForm(post) : EMPTY),
    edit(next: SocialPost) {
      opened.current += 1;
      marks.reset();
      setForm(() => toForm(next));
      hold(next);
    },
    /** Keeps what the user has written, as a new post. */
    stopEditing: () => hold(undefined),
    busy: sending.busy,
    addImage: (url: string) => addMedia('IMAGE', url),
    upload: (file: File) => void uploading.run(file),
    isUploading: uploading.busy,
    /** How much of a video has been uploaded, in percent. */
    percent,
    send(when: Intent): void {
      const problem = findPostProblem({ ...form, mode: when === 'schedule' ? 'schedule' : 'draft' });
      if (problem) {
        marks.refuse({ [problem.part]: problem.message });
        return;
      }
      intent.current = when;
      void sending.run(when);
    },
  };
}

export type SocialComposerState = ReturnType<typeof useSocialComposer>;

export const UNSCHEDULED = 'Programmazione annullata: il post torna in bozza.';

/** Shows the result. After "publish", the returned post says whether it was really published. */
function say(when: Intent, before: SocialPost | undefined, answer: SocialPost | undefined): void {
  if (when === 'schedule') toast.success('Post programmato.');
  else if (when === 'draft' && before?.status === 'SCHEDULED' && answer?.status === 'DRAFT')
    toast.success(UNSCHEDULED);
  else if (when === 'draft') toast.success(before ? 'Post aggiornato.' : 'Bozza salvata.');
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

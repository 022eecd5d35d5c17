/*
 * Lists the saved posts page by page and offers the actions that each post's status allows. Within
 * a page, scheduled posts come first, grouped by day, and the rest follow as history. The list
 * holds the page number and the one post whose schedule form is open; each row holds its own
 * running actions. After an action the rows aren't patched by hand: the action names the queries
 * to refresh, and the new data redraws them. The model decides what is allowed, and this code only
 * asks it.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { formatDateTimeIt, toIsoTimestamp } from '../../core/text/dates';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { PostMomentField } from './PostMomentField';
import { ProviderLogo } from './ProviderLogo';
import {
  deleteSocialPost,
  publishSocialPostNow,
  SOCIAL_READS,
  scheduleSocialPost,
  socialPostsQuery,
  unscheduleSocialPost,
} from './socialApi';
import {
  canDeletePost,
  canEditPost,
  canPublishNow,
  coverMedia,
  groupPostsByDay,
  isCarouselMedia,
  mediaHasVideo,
  postStatusBadgeClass,
  postStatusLabel,
  PROVIDER_NAMES,
  providersOf,
  scheduleProblem,
  targetChipClass,
  targetChipLabel,
  type SocialPost,
} from './socialModel';
import { HeldBackNote } from './HeldBackNote';
import { sayPublished, UNSCHEDULED } from './useSocialComposer';

/**
 * Asked in place of publishing or scheduling when the composer holds newer text for the post,
 * since the server would use the stored version. Confirming leads to the composer.
 */
const CHANGED = {
  title: 'Questo post ha modifiche non salvate',
  text: "Da qui uscirebbe com'era: pubblicalo o programmalo da «Componi».",
  confirm: 'Apri «Componi»',
  harmless: true,
};

interface SocialPostListProps {
  /**
   * Only "publish now" depends on it. Editing, scheduling and deleting work without an account.
   */
  isConnected: boolean;
  /** The post that has unsaved changes in the composer. From here, it would be published without them. */
  changedId: number | undefined;
  /**
   * Called by the edit button, and by the question about unsaved changes.
   */
  onEdit: (post: SocialPost) => void;
}

export function SocialPostList(props: SocialPostListProps) {
  // Counted from 0, as the request expects; the pager shows it plus 1.
  const [page, setPage] = useState(0);
  // The id of the post whose schedule form is open. One value for the whole list means that
  // opening a second form closes the first.
  const [planning, setPlanning] = useState<number>();
  const posts = useQuery(socialPostsQuery(page));
  // Counts as 1 until an answer arrives. The correction below steps back from an empty page: on
  // page 2 with `total` 2 it goes to min(2, 2) - 1 = 1. Taking the smaller of both moves it down
  // even if `total` is too high, so it can't repeat forever, and the outer `max` stops at 0 when
  // `total` is 0.
  const total = posts.data?.totalPages ?? 1;
  // The page may be empty because its last post was deleted.
  if (posts.data?.content.length === 0 && page > 0) setPage(Math.max(0, Math.min(page, total) - 1));

  // Used for both lists, so scheduled and past posts get the same row. `onPlan` turns the row's
  // yes or no into an id: true opens the form for this post, false closes whichever form is open.
  const row = (post: SocialPost) => (
    <Post
      key={post.id}
      post={post}
      {...props}
      isPlanning={planning === post.id}
      onPlan={(isOpen) => setPlanning(isOpen ? post.id : undefined)}
    />
  );

  return (
    <AsyncView query={posts} what="i post">
      {({ content }) => {
        // Applies to the first page, since an empty later page has already been left by the
        // correction above.
        if (content.length === 0)
          return <EmptyNote>Nessun post ancora. Componi il primo dalla scheda «Componi».</EmptyNote>;
        // The split covers the loaded page only. If that page holds no scheduled posts, the "In
        // programma" heading is left out, though other pages may have some.
        const planned = content.filter(({ status }) => status === 'SCHEDULED');
        // These keep the order in which the server sent them, while `groupPostsByDay` sorts the
        // scheduled ones.
        const others = content.filter(({ status }) => status !== 'SCHEDULED');
        return (
          <section className="stack" aria-label="I tuoi post">
            {planned.length > 0 && <h2>In programma</h2>}
            {groupPostsByDay(planned).map(({ day, label, posts: ofDay }) => (
              <div key={day} className="stack">
                <h3>{label}</h3>
                <ul className="social-posts">{ofDay.map(row)}</ul>
              </div>
            ))}
            <h2>Storico</h2>
            {others.length > 0 ? (
              <ul className="social-posts">{others.map(row)}</ul>
            ) : (
              <p className="soft">Niente in archivio in questa pagina.</p>
            )}
            {total > 1 && (
              <nav className="cluster" aria-label="Pagine dei post">
                <button
                  type="button"
                  className="button button--line"
                  disabled={page === 0}
                  onClick={() => setPage(page - 1)}
                >
                  ← Precedenti
                </button>
                Pagina {page + 1} di {total}
                <button
                  type="button"
                  className="button button--line"
                  disabled={page + 1 >= total}
                  onClick={() => setPage(page + 1)}
                >
                  Successivi →
                </button>
              </nav>
            )}
          </section>
        );
      }}
    </AsyncView>
  );
}

interface PostProps extends SocialPostListProps {
  post: SocialPost;
  isPlanning: boolean;
  onPlan: (isOpen: boolean) => void;
}

/**
 * Picks the moment that fits the status. A failed post that still has a `scheduledAt` but was
 * never published shows when it was created, because the planned time counts only while the status
 * is "SCHEDULED".
 */
function timeOf({ status, scheduledAt, publishedAt, createdAt }: SocialPost): string {
  // Shown in this device's time zone, in which it was entered.
  if (status === 'SCHEDULED' && scheduledAt) return `Esce il ${formatDateTimeIt(new Date(scheduledAt))}`;
  return publishedAt
    ? `Pubblicato il ${formatDateTimeIt(publishedAt)}`
    : `Creato il ${formatDateTimeIt(createdAt)}`;
}

function Post(props: PostProps) {
  const { post } = props;
  const providers = providersOf(post);
  // Null for a post without media, which then shows its text alone.
  const cover = coverMedia(post);
  // The result per network is listed only for statuses where the networks can differ or are still
  // at work. For the others the badge at the top says enough. The logos form one image for screen
  // readers, named for example "Facebook e Instagram".
  return (
    <li className="card social-post">
      <p className="cluster">
        <span className={postStatusBadgeClass(post)}>{postStatusLabel(post)}</span>
        {post.aiGenerated && <span className="state state--violet">✨ AI</span>}
        {isCarouselMedia(post.media) && <span className="state">🎠 Carosello</span>}
        {mediaHasVideo(post.media) && <span className="state">🎬 Video</span>}
        <span
          className="cluster"
          role="img"
          aria-label={providers.map((provider) => PROVIDER_NAMES[provider]).join(' e ')}
        >
          {providers.map((provider) => (
            <ProviderLogo key={provider} provider={provider} />
          ))}
        </span>
        <span className="soft">{timeOf(post)}</span>
      </p>
      <div className="social-post__body">
        {cover &&
          (cover.type === 'VIDEO' ? (
            <video className="social-thumb" src={platformFile(cover.url)} muted preload="metadata" />
          ) : (
            <img className="social-thumb" src={platformFile(cover.url)} alt="" loading="lazy" />
          ))}
        <p>{post.text}</p>
      </div>
      {['PARTIAL', 'FAILED', 'PUBLISHING'].includes(post.status) && <Targets post={post} />}
      <HeldBackNote post={post} />
      <Actions {...props} />
    </li>
  );
}

/**
 * The network is the key, so this expects at most one target per network. An error text appears
 * only beside a failed target, even if another one carries a text.
 */
const Targets = ({ post: { targets, media } }: { post: SocialPost }) => (
  <ul className="social-targets">
    {targets.map(({ provider, status, error }) => (
      <li key={provider} className="cluster">
        <ProviderLogo provider={provider} /> {PROVIDER_NAMES[provider]}
        <span className={targetChipClass(status)}>{targetChipLabel(status)}</span>
        {status === 'FAILED' && error && <span className="soft">{error}</span>}
        {status === 'PROCESSING' && (
          <span className="soft">
            Meta sta preparando il {mediaHasVideo(media) ? 'Reel' : 'contenuto'}: si completa da solo, non
            serve fare nulla.
          </span>
        )}
      </li>
    ))}
  </ul>
);

/**
 * Each button appears if the model allows its action for the status, so a post in "PUBLISHING" or
 * "PUBLISHED" shows none. "Programma" and its reversal test the status directly, as they fit
 * exactly one status each.
 */
function Actions({ post, isConnected, changedId, onEdit, isPlanning, onPlan }: PostProps) {
  const { id, status } = post;
  const confirm = useConfirm();
  // Wraps a click so that it asks first if this post has unsaved changes in the composer. Only
  // scheduling and publishing are wrapped, since they would send out the stored text. Failed and
  // partly published posts can't be edited, so for them the action runs without this question.
  // `void` drops the promise, because a click handler has no use for it.
  const unlessChanged = (act: () => unknown) => () =>
    id === changedId && canEditPost(post) ? confirm(CHANGED, () => onEdit(post)) : void act();
  // Refreshes all cached pages of posts and the account status, not just the page on screen: a
  // changed status can move a post to another section.
  const refresh = SOCIAL_READS;
  // Reports through `sayPublished` and not with a fixed `done` text like the other three actions.
  const publishing = useAction(publishSocialPostNow, {
    failed: 'Pubblicazione non riuscita.',
    refresh,
    onDone: sayPublished,
  });
  const unplanning = useAction(unscheduleSocialPost, {
    failed: 'Operazione non riuscita.',
    done: UNSCHEDULED,
    refresh,
  });
  const deleting = useAction(deleteSocialPost, {
    failed: 'Eliminazione non riuscita.',
    done: 'Post eliminato.',
    refresh,
  });
  const planning = useAction(scheduleSocialPost, {
    failed: 'Programmazione non riuscita.',
    done: 'Post programmato.',
    refresh,
    // Closes the form through the list, which holds the open state.
    onDone: () => onPlan(false),
  });
  // One running action locks all buttons of this row, so that a post can't be deleted while it is
  // being published, for example. Other rows stay usable.
  const isBusy = [publishing, unplanning, deleting, planning].some(({ busy }) => busy);

  // The form also requires the status "DRAFT". Once the refreshed post is "SCHEDULED", the form is
  // gone even if the list still has its id.
  return (
    <>
      <div className="cluster">
        {canEditPost(post) && (
          <button
            type="button"
            className="button button--line"
            disabled={isBusy}
            onClick={() => onEdit(post)}
          >
            Modifica
          </button>
        )}
        {status === 'DRAFT' && (
          <button
            type="button"
            className="button button--line"
            aria-expanded={isPlanning}
            disabled={isBusy}
            onClick={unlessChanged(() => onPlan(!isPlanning))}
          >
            Programma
          </button>
        )}
        {status === 'SCHEDULED' && (
          <button
            type="button"
            className="button button--line"
            disabled={isBusy}
            onClick={() => void unplanning.run(id)}
          >
            Annulla programmazione
          </button>
        )}
        {canPublishNow(post) && (
          <button
            type="button"
            className="button button--line"
            disabled={isBusy || !isConnected}
            title={isConnected ? undefined : 'Collega un account per pubblicare'}
            onClick={unlessChanged(() => publishing.run(id))}
          >
            {status === 'DRAFT' ? 'Pubblica ora' : 'Riprova'}
          </button>
        )}
        {canDeletePost(post) && (
          <button
            type="button"
            className="button button--danger button--plain"
            disabled={isBusy}
            onClick={() =>
              confirm({ title: 'Eliminare questo post?', confirm: 'Elimina' }, () => deleting.run(id))
            }
          >
            Elimina
          </button>
        )}
      </div>
      {isPlanning && status === 'DRAFT' && (
        <PostScheduleForm isBusy={isBusy} onConfirm={(moment) => void planning.run(id, moment)} />
      )}
    </>
  );
}

/**
 * Asks for a moment and passes it on as a timestamp. It sends nothing itself: `Actions` runs the
 * request and lends its busy flag.
 */
function PostScheduleForm({ isBusy, onConfirm }: { isBusy: boolean; onConfirm: (moment: string) => void }) {
  // Local date and time as the field gives it, empty at first. It becomes an ISO timestamp only on
  // submit, so the field keeps showing what was entered.
  const [moment, setMoment] = useState('');
  // The problem is worked out at each render by the same rule that the composer's drafts go
  // through. `check` holds the submit back while there is one, so an empty or past moment isn't
  // sent.
  const { errors, check } = useFieldErrors({ moment: scheduleProblem(moment) });
  return (
    <Form
      className="cluster social-plan"
      noValidate
      onSubmit={() => check() && onConfirm(toIsoTimestamp(moment))}
    >
      <PostMomentField
        label="Programma per"
        error={errors.moment}
        disabled={isBusy}
        value={moment}
        onChange={setMoment}
      />
      <button type="submit" className="button button--main" disabled={isBusy}>
        Conferma
      </button>
    </Form>
  );
}

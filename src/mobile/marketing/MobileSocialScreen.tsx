/*
 * Shows which social networks are connected and the latest posts, and lets the user publish,
 * delete or compose. The account status is read once by the screen, which passes a single
 * connected flag down to each post. Every post runs its own publish and delete actions, and both
 * refresh SOCIAL_READS so that the lists and badges follow. The composer stays mounted and is told
 * whether it is open.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { hapticFeedback } from '../../core/native/haptics';
import { platformFile } from '../../core/page/platformFile';
import { formatDateTimeIt } from '../../core/text/dates';
import { HeldBackNote } from '../../marketing/social/HeldBackNote';
import {
  deleteSocialPost,
  latestPostsQuery,
  publishSocialPostNow,
  SOCIAL_READS,
  socialStatusQuery,
} from '../../marketing/social/socialApi';
import {
  canDeletePost,
  canPublishNow,
  coverMedia,
  isCarouselMedia,
  mediaHasVideo,
  postStatusBadgeClass,
  postStatusLabel,
  PROVIDER_NAMES,
  targetStatusLabel,
  type SocialPost,
  type SocialStatus,
} from '../../marketing/social/socialModel';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FailureLine } from '../../ui/reading/FailureLine';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSocialComposer } from './MobileSocialComposer';
import '../../styles/marketing/social.css';
import '../../styles/mobile/crm.css';

const SOCIAL_NETWORK_LABELS = { FACEBOOK: '📘 Facebook', INSTAGRAM: '📸 Instagram' };

/**
 * Without a provider, any connected account will do. If Facebook is CONNECTED and Instagram is
 * not, the call without a provider finds the Facebook account, while the call for INSTAGRAM finds
 * nothing. An undefined status gives undefined.
 */
const connectedTo = (status: SocialStatus | undefined, provider?: string) =>
  status?.accounts.find(
    (account) => account.status === 'CONNECTED' && (!provider || account.provider === provider),
  );

export default function MobileSocialScreen() {
  const status = useQuery(socialStatusQuery);
  const [isWriting, setIsWriting] = useState(false);
  // False while the status is loading, so publishing stays disabled until an account is known. The
  // subtitle also waits for status.data, or it would claim that no account is connected during the
  // load.
  const isConnected = Boolean(connectedTo(status.data));
  useMobileHeader({
    title: 'Social',
    subtitle: status.data && !isConnected ? 'Nessun account collegato' : undefined,
  });

  // The posts query is called inside the props below, but it is still a hook of this component. It
  // must stay out of conditions and render callbacks, so that hooks run in the same order on each
  // render.
  return (
    <>
      <AsyncView query={status} what="gli account">
        {(known) => (
          <div className="card m-social__networks">
            {(['FACEBOOK', 'INSTAGRAM'] as const).map((provider) => {
              // One connected network is enough to enable publishing, so each network gets its own
              // line here to show which one is still to be connected.
              const account = connectedTo(known, provider);
              return (
                <p key={provider}>
                  {SOCIAL_NETWORK_LABELS[provider]}
                  <span className={account ? 'state state--success' : 'soft'}>
                    {account ? account.displayName || 'Collegato' : 'Collega dal gestionale web'}
                  </span>
                </p>
              );
            })}
          </div>
        )}
      </AsyncView>
      <AsyncView
        query={useQuery(latestPostsQuery)}
        what="i post"
        empty="Nessun post ancora. Componine uno col bottone qui sotto: resta come bozza finché non lo pubblichi."
      >
        {(posts) => (
          <ul className="social-posts">
            {posts.map((post) => (
              <Post key={post.id} post={post} isConnected={isConnected} />
            ))}
          </ul>
        )}
      </AsyncView>
      <div className="save-bar">
        <MobileButton block onClick={() => setIsWriting(true)}>
          Nuovo post
        </MobileButton>
      </div>
      <MobileSocialComposer open={isWriting} onClose={() => setIsWriting(false)} />
    </>
  );
}

function timeOf({ status, scheduledAt, publishedAt, createdAt }: SocialPost): string {
  // The planned time counts only while the post is SCHEDULED; in any other status the publication
  // time is shown, even if scheduledAt is still filled. A draft that was never published falls
  // back to its creation time, and so does a scheduled post that has neither a planned nor a
  // publication time.
  return status === 'SCHEDULED' && scheduledAt
    ? `esce ${formatDateTimeIt(new Date(scheduledAt))}`
    : formatDateTimeIt(publishedAt ?? createdAt);
}

/**
 * One post with its state, its failures and the actions it allows. The failure reasons come from
 * the targets, one per network, and are separate from the error of a request made here. A FAILED
 * target without a reason adds no line.
 */
function Post({ post, isConnected }: { post: SocialPost; isConnected: boolean }) {
  const { id, text, status, media, aiGenerated, targets } = post;
  const confirm = useConfirm();
  // This onDone follows the spread, so it takes the place of any that hapticOutcome returns. A
  // request that succeeds may still carry bad news, and the feedback must depend on the returned
  // post.
  const publishing = useAction(publishSocialPostNow, {
    ...hapticOutcome('Pubblicazione non riuscita.'),
    refresh: SOCIAL_READS,
    // The server may answer that the social networks have refused the post.
    onDone: (answer) => tellOutcome(answer),
  });
  const deleting = useAction(deleteSocialPost, {
    ...hapticOutcome('Eliminazione non riuscita.'),
    refresh: SOCIAL_READS,
  });
  // Either action disables both buttons, so a post cannot be deleted from here while it is being
  // published, or the other way round.
  const { busy, error } = combineActions(publishing, deleting);

  return (
    <li className="card social-post">
      <p className="cluster">
        <span className={postStatusBadgeClass(post)}>{postStatusLabel(post)}</span>
        {aiGenerated && <span className="state state--violet">AI</span>}
        {isCarouselMedia(media) && <span className="state">🎠 carosello</span>}
        {mediaHasVideo(media) && <span className="state">🎬 video</span>}
        <span className="soft">{timeOf(post)}</span>
      </p>
      <div className="social-post__body">
        <MobileSocialThumb post={post} />
        <p>{text}</p>
      </div>
      {targets.some((target) => target.status === 'PROCESSING') && (
        <p className="soft">{targetStatusLabel('PROCESSING')}</p>
      )}
      {targets.map(
        ({ provider, status: outcome, error: reason }) =>
          outcome === 'FAILED' &&
          reason && (
            <p key={provider} className="field__error">
              {PROVIDER_NAMES[provider]}: {reason}
            </p>
          ),
      )}
      <HeldBackNote post={post} />
      <FailureLine>{error}</FailureLine>
      <div className="cluster">
        {canPublishNow(post) && (
          <MobileButton disabled={busy || !isConnected} onClick={() => void publishing.run(id)}>
            {status === 'DRAFT' ? 'Pubblica ora' : 'Riprova'}
          </MobileButton>
        )}
        {canDeletePost(post) && (
          <MobileButton
            variant="danger"
            className="button--plain"
            disabled={busy}
            onClick={() =>
              confirm({ title: 'Eliminare questo post?', confirm: 'Elimina' }, () => deleting.run(id))
            }
          >
            Elimina
          </MobileButton>
        )}
      </div>
    </li>
  );
}

/**
 * Turns the post returned by the server into feedback. PARTIAL vibrates as an error and shows a
 * warning, FAILED vibrates as an error and shows an error notice. Any other status, or no post at
 * all, vibrates as a success without a notice, since the refreshed badge tells the rest.
 */
function tellOutcome(post: SocialPost | undefined): void {
  const isPartial = post?.status === 'PARTIAL';
  const isRefused = post?.status === 'FAILED';
  hapticFeedback(isRefused || isPartial ? 'error' : 'success');
  if (isPartial) toast.warning('Il post è uscito solo su una piattaforma: il motivo è scritto nel post.');
  if (isRefused) toast.error('Pubblicazione non riuscita: il motivo è scritto nel post.');
}

function MobileSocialThumb({ post }: { post: SocialPost }) {
  // A post without a cover renders nothing, and its text takes the row alone.
  const cover = coverMedia(post);
  if (!cover) return null;
  // A video is shown as a still element without controls; preloading just the metadata avoids
  // fetching whole files for a list of posts.
  return cover.type === 'VIDEO' ? (
    <video className="social-thumb" src={platformFile(cover.url)} muted preload="metadata" />
  ) : (
    <img className="social-thumb" src={platformFile(cover.url)} alt="" loading="lazy" />
  );
}

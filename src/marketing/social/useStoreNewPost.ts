import { useQuery } from '@tanstack/react-query';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { isSame } from '../../ui/forms/mergeEdits';
import { createSocialPost, latestPostsQuery, updateSocialPost, type SocialPostFields } from './socialApi';
import { inOrder, type SocialPost } from './socialModel';

/** True if the stored post is what was sent. The text isn't enough, because it may be scheduled for another time. */
export function isStored(post: SocialPost, sent: SocialPostFields): boolean {
  const { text, media, fbEnabled, igEnabled, scheduledAt } = post;
  const timeOf = (instant?: string | null) => (instant ? Date.parse(instant) : null);
  return isSame(
    [text, inOrder(media ?? []).map(({ url }) => url), fbEnabled, igEnabled, timeOf(scheduledAt)],
    [sent.text, sent.media.map(({ url }) => url), sent.fbEnabled, sent.igEnabled, timeOf(sent.scheduledAt)],
  );
}

/**
 * Stores a new post only once. If the answer of an earlier attempt was lost, its post is found by the text. It is then
 * updated, because it may have an old time, or lack a picture.
 */
export function useStoreNewPost() {
  const sendOnce = useSendOnce();
  // Load the list before sending: after a lost answer, it shows which post is new.
  useQuery(latestPostsQuery);

  return async (fields: SocialPostFields): Promise<SocialPost> => {
    const { text } = fields;
    const saved = await sendOnce(() => createSocialPost(fields), {
      list: latestPostsQuery,
      key: text,
      matches: (other) => other.text === text,
    });
    return isStored(saved, fields) ? saved : updateSocialPost(saved.id, fields);
  };
}

import { useQuery } from '@tanstack/react-query';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { isSame } from '../../ui/forms/mergeEdits';
import { createSocialPost, latestPostsQuery, updateSocialPost, type SocialPostFields } from './socialApi';
import { inOrder, type SocialPost } from './socialModel';

/** Whether the server's record is what was sent: the same text alone may be planned for another time. */
export function isStored(post: SocialPost, sent: SocialPostFields): boolean {
  const { text, media, fbEnabled, igEnabled, scheduledAt } = post;
  const timeOf = (instant?: string | null) => (instant ? Date.parse(instant) : null);
  return isSame(
    [text, inOrder(media ?? []).map(({ url }) => url), fbEnabled, igEnabled, timeOf(scheduledAt)],
    [sent.text, sent.media.map(({ url }) => url), sent.fbEnabled, sent.igEnabled, timeOf(sent.scheduledAt)],
  );
}

/**
 * Stores a post once. An earlier try, whose answer was lost, is found by its text; it may be a draft that is now
 * planned, or lack its picture, and is brought up to date.
 */
export function useStoreNewPost() {
  const sendOnce = useSendOnce();
  // What was there before tells which post is new.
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

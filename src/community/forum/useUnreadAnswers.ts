import { useEffect, useState } from 'react';
import { useLocation } from 'react-router';
import { postElementId, unreadAnswers, type ForumThreadDetail } from './forumModel';

/** Handed over by the list of discussions: reading one marks its mentions as read. */
export interface UnreadState {
  unread: number;
}

/** The keys of the answers that this venue hasn't read. The discussion opens at the first of them. */
export function useUnreadAnswers({ posts }: ForumThreadDetail): string[] {
  const state = useLocation().state as UnreadState | null;
  const [keys] = useState(() => unreadAnswers(posts, state?.unread ?? 0));
  const first = keys[0];
  useEffect(() => {
    if (first === undefined) return undefined;
    // Later than the router, which begins every page at its top.
    const timer = setTimeout(() =>
      document.getElementById(postElementId(first))?.scrollIntoView({ block: 'center' }),
    );
    return () => clearTimeout(timer);
  }, [first]);
  return keys;
}

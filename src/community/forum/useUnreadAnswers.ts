import { useEffect, useState } from 'react';
import { useLocation } from 'react-router';
import { postElementId, unreadAnswers, type ForumThreadDetail } from './forumModel';

/** Passed on by the list of discussions, because opening a discussion marks its mentions as read. */
export interface UnreadState {
  unread: number;
}

/** Returns the keys of the replies that this venue hasn't read, and scrolls to the first one. */
export function useUnreadAnswers({ posts }: ForumThreadDetail): string[] {
  const state = useLocation().state as UnreadState | null;
  const [keys] = useState(() => unreadAnswers(posts, state?.unread ?? 0));
  const first = keys[0];
  useEffect(() => {
    if (first === undefined) return undefined;
    // Wait for the router, which scrolls every new page to the top.
    const timer = setTimeout(() =>
      document.getElementById(postElementId(first))?.scrollIntoView({ block: 'center' }),
    );
    return () => clearTimeout(timer);
  }, [first]);
  return keys;
}

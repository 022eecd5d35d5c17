import type { ForumThread } from './forumModel';

/** What the platform has decided about a discussion. */
export const ForumStates = ({ pinned, locked }: Pick<ForumThread, 'pinned' | 'locked'>) => (
  <>
    {pinned && <span className="state state--warning">In evidenza</span>}
    {locked && <span className="state">Chiusa</span>}
  </>
);

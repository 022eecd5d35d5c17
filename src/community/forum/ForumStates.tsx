import type { ForumThread } from './forumModel';

/** Shows whether the platform has pinned or locked the discussion. */
export const ForumStates = ({ pinned, locked }: Pick<ForumThread, 'pinned' | 'locked'>) => (
  <>
    {pinned && <span className="state state--warning">In evidenza</span>}
    {locked && <span className="state">Chiusa</span>}
  </>
);

import type { ReactNode } from 'react';
import { Link } from '../../ui/Link';
import { forumPath } from './forumModel';

/** The breadcrumb. */
export const ForumTrail = ({ children }: { children: ReactNode }) => (
  <nav className="forum-trail small" aria-label="Percorso forum">
    <Link to={forumPath()}>Forum</Link>
    {children && <span aria-hidden="true">›</span>}
    {children}
  </nav>
);

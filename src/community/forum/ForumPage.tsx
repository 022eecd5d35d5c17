/*
 * Picks the forum view from two URL parameters, and loads the styles that these views share.
 */
import { useParams } from 'react-router';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { ForumCategoryView } from './ForumCategoryView';
import { ForumOverview } from './ForumOverview';
import { ForumThreadView } from './ForumThreadView';
import '../../styles/community/forum.css';

/** Shows the forum's categories, a single category, or a discussion, depending on the URL. */
export default function ForumPage() {
  const { categorySlug, threadId } = useParams();
  if (!categorySlug) return <ForumOverview />;
  // The keys remount a view when its category or discussion changes, so that no local state
  // carries over from the previous one.
  return (
    <AdminPageShell>
      {threadId ? (
        <ForumThreadView key={threadId} id={Number(threadId)} slug={categorySlug} />
      ) : (
        <ForumCategoryView key={categorySlug} slug={categorySlug} />
      )}
    </AdminPageShell>
  );
}

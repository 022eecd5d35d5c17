import { useParams } from 'react-router';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { ForumCategoryView } from './ForumCategoryView';
import { ForumOverview } from './ForumOverview';
import { ForumThreadView } from './ForumThreadView';
import '../../styles/community/forum.css';

/** The owners' forum: its categories, one of them, or one discussion, as the address says. */
export default function ForumPage() {
  const { categorySlug, threadId } = useParams();
  if (!categorySlug) return <ForumOverview />;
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

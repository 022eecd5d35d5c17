/*
 * Chooses one of three forum views from the route parameters: a thread, a category, or the list of
 * categories drawn here. Each view reads its own data and sets its own top bar, so only the chosen
 * one does either. The styles for all three are loaded here.
 */
import { useQuery } from '@tanstack/react-query';
import { useParams } from 'react-router';
import { forumOverviewQuery } from '../../community/forum/forumApi';
import { discussionsText, forumPath } from '../../community/forum/forumModel';
import { ForumUnreadDot } from '../../community/ForumUnreadDot';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { MobileForumCategory } from './MobileForumCategory';
import { MobileForumThread } from './MobileForumThread';
import '../../styles/community/forum.css';
import '../../styles/mobile/mobile-rows.css';

export default function MobileForumScreen() {
  const { categorySlug, threadId } = useParams();
  // The thread is tested first because its address also carries the category slug; the other way
  // round, the category would open instead. Route parameters are strings, so "42" becomes 42 for
  // the query.
  if (threadId) return <MobileForumThread id={Number(threadId)} slug={categorySlug} />;
  if (categorySlug) return <MobileForumCategory slug={categorySlug} />;
  return <MobileForumOverview />;
}

function MobileForumOverview() {
  const read = useQuery(forumOverviewQuery);
  // While loading, `read.data` is undefined and there is no subtitle. An empty array is truthy, so
  // it gives "0 categorie" above the empty note.
  useMobileHeader({ title: 'Forum', subtitle: read.data && `${read.data.length} categorie` });
  return (
    <AsyncView query={read} what="le categorie del forum" empty="Il forum non ha ancora categorie.">
      {(categories) => (
        <ul className="records m-rows">
          {categories.map(({ slug, iconEmoji, name, threadCount, unreadMentionCount }) => (
            <li key={slug}>
              <Link className="record forum-row__link--phone" to={forumPath(slug)}>
                <span aria-hidden="true">{iconEmoji}</span>
                <span className="record__main">
                  <span className="record__title forum-title">
                    {name}
                    {unreadMentionCount > 0 && <ForumUnreadDot />}
                  </span>
                  <span className="record__detail">{discussionsText(threadCount)}</span>
                </span>
              </Link>
            </li>
          ))}
        </ul>
      )}
    </AsyncView>
  );
}

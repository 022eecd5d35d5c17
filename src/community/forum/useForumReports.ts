import { useState } from 'react';
import { postKey, type ForumPost } from './forumModel';

/** Which message is being reported, and which were during this visit. */
export function useForumReports() {
  const [reporting, setReporting] = useState<ForumPost>();
  const [reported, setReported] = useState<string[]>([]);
  return {
    begin: setReporting,
    isReported: (post: ForumPost) => reported.includes(postKey(post)),
    /** For the dialog, while one is open. */
    dialog: reporting && {
      postId: reporting.id,
      onReported: () => setReported((keys) => [...keys, postKey(reporting)]),
      onClose: () => setReporting(undefined),
    },
  };
}

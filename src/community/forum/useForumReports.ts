import { useState } from 'react';
import { postKey, type ForumPost } from './forumModel';

/** Keeps track of the message that is being reported, and of those already reported during this visit. */
export function useForumReports() {
  const [reporting, setReporting] = useState<ForumPost>();
  const [reported, setReported] = useState<string[]>([]);
  return {
    begin: setReporting,
    isReported: (post: ForumPost) => reported.includes(postKey(post)),
    /** The props of the report dialog while it is open. */
    dialog: reporting && {
      postId: reporting.id,
      onReported: () => setReported((keys) => [...keys, postKey(reporting)]),
      onClose: () => setReporting(undefined),
    },
  };
}

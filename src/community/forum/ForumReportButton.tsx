/*
 * Shows either a button that starts a report or, once `isReported` is true, a thank-you text in
 * its place, so a message can't be reported again from here.
 */
import { REPORTED } from './forumModel';

interface ForumReportButtonProps {
  isReported: boolean;
  onReport: () => void;
}

/** Shown under the messages of other venues. */
export const ForumReportButton = ({ isReported, onReport }: ForumReportButtonProps) =>
  isReported ? (
    <em className="small soft">{REPORTED}</em>
  ) : (
    <button
      type="button"
      className="button button--quiet button--small forum-post__report"
      onClick={onReport}
    >
      ⚑ Segnala
    </button>
  );

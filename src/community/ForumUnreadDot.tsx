/*
 * Draws an unread mark with the role of an image, so that its label can be announced although it
 * has no text; the label also serves as the tooltip if no title is given.
 */
import '../styles/ui/notices.css';

export function ForumUnreadDot({
  title,
  label = 'Hai nuove menzioni nel forum',
}: {
  title?: string;
  label?: string;
}) {
  return <span className="unread-dot" role="img" aria-label={label} title={title ?? label} />;
}

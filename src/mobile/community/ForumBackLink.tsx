import { Link } from '../../ui/Link';

/** For the top bar. */
export const ForumBackLink = ({ to, label }: { to: string; label: string }) => (
  <Link className="button button--quiet button--icon" to={to} aria-label={label}>
    ‹
  </Link>
);

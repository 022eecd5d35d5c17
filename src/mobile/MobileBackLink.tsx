import { Link } from '../ui/Link';

/** The back link on the left of the phone's header. */
export const MobileBackLink = ({ to, label }: { to: string; label: string }) => (
  <Link className="m-bar__back" to={to} aria-label={label}>
    ‹
  </Link>
);

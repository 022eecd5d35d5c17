/*
 * Links the emblem and name to the home page, with `aria-label` giving the link's name.
 */
import { Link } from '../../ui/Link';

export function MarketingLogo() {
  return (
    <Link className="ovt-logo" to="/" aria-label="Orvetta">
      <img src="/logo-emblem.png" alt="Orvetta" width={32} height={32} />
      <span aria-hidden="true">
        Orv<span className="ovt-logo__light">etta</span>
      </span>
    </Link>
  );
}

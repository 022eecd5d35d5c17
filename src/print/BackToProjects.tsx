/*
 * A link that leads back to the print studio's projects.
 */
import { Link } from '../ui/Link';

export const BackToProjects = () => (
  <Link className="button button--line" to="/admin/print-studio">
    ← Progetti
  </Link>
);

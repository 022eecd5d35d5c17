import { Link } from '../ui/Link';

/** Stands in the header of an open project. */
export const BackToProjects = () => (
  <Link className="button button--line" to="/admin/print-studio">
    ← Progetti
  </Link>
);

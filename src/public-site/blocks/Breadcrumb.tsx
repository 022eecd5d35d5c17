/*
 * Draws the trail of links from the top page down to the current one, which is plain text, marked
 * as the current page and without a separator after it.
 */
import '../../styles/public-site/reading.css';
import { Link } from '../../ui/Link';

/**
 * Each `to` is also the key of its list item, so no two steps may share one.
 */
interface BreadcrumbProps {
  /** The parent pages, starting at the top. */
  steps: { label: string; to: string }[];
  current: string;
}

export const Breadcrumb = ({ steps, current }: BreadcrumbProps) => (
  <nav className="seo-breadcrumb" aria-label="Percorso">
    <ol className="seo-breadcrumb__list">
      {steps.map(({ label, to }) => (
        <li key={to}>
          <Link to={to}>{label}</Link>
          <span className="seo-breadcrumb__sep" aria-hidden="true">
            ›
          </span>
        </li>
      ))}
      <li className="seo-breadcrumb__current" aria-current="page">
        {current}
      </li>
    </ol>
  </nav>
);

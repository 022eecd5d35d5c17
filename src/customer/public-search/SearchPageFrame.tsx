/*
 * Wraps a search page in the site's shell, with a heading above the form and results. The path is
 * used to look up the page's meta data, and importing the module also brings in the style sheet
 * for the search.
 */
import type { ReactNode } from 'react';
import { usePageMeta } from '../../core/page/pageMeta';
import { OvtMarketingShell } from '../../public-site/frame/OvtMarketingShell';
import { getSitePageMeta } from '../../public-site/seo/sitePagesMeta';
import '../../styles/customer/public-search.css';

interface SearchPageFrameProps {
  path: string;
  eyebrow?: string;
  title: string;
  lead: string;
  /** The form and the results. */
  children: ReactNode;
}

export function SearchPageFrame({ path, eyebrow, title, lead, children }: SearchPageFrameProps) {
  usePageMeta(getSitePageMeta(path));
  return (
    <OvtMarketingShell>
      <header className="ovt-heading">
        {eyebrow && <p className="ovt-eyebrow">{eyebrow}</p>}
        <h1>{title}</h1>
        <p className="ovt-heading__lead">{lead}</p>
      </header>
      <div className="public-search">{children}</div>
    </OvtMarketingShell>
  );
}

import type { ReactNode } from 'react';
import { watchSize } from '../watchSize';
import { useFrameTitle } from './frameTitle';
import '../../styles/ui/admin-page.css';

interface AdminPageHeaderProps {
  title: ReactNode;
  /** A few words above the title. */
  eyebrow?: ReactNode;
  subtitle?: ReactNode;
  /** The create button belongs here. */
  actions?: ReactNode;
  /** The space under the header: 20 adds none, 28 a little, 36 more. */
  marginBottom?: number;
}

const SPACES: Record<number, string> = { 20: 'small', 28: 'medium', 36: 'large' };

/** Notices appear in the same corner as the page's actions, and must not cover them. */
function keepNoticesClear(actions: HTMLDivElement) {
  return watchSize(actions, document.documentElement, '--page-actions');
}

export function AdminPageHeader(props: AdminPageHeaderProps) {
  const { title, eyebrow, subtitle, actions, marginBottom = 28 } = props;
  const titleIsInFrame = useFrameTitle(title);
  const band = <div className="admin-page-band" aria-hidden="true" />;
  // There may be nothing else to show.
  if (titleIsInFrame && !subtitle && !actions) return band;
  return (
    <>
      {band}
      <header className={`admin-page-hero admin-page-hero--${SPACES[marginBottom] ?? 'medium'}`}>
        <div className="admin-page-hero__body">
          {eyebrow && !titleIsInFrame && (
            <p className="admin-page-hero__eyebrow">
              <span className="admin-page-hero__dot" aria-hidden="true" />
              {eyebrow}
            </p>
          )}
          {!titleIsInFrame && (
            <h1 className={`admin-page-hero__title${subtitle ? ' admin-page-hero__title--with-sub' : ''}`}>
              {title}
            </h1>
          )}
          {subtitle && <div className="admin-page-hero__sub">{subtitle}</div>}
        </div>
        {actions && (
          <div ref={keepNoticesClear} className="admin-page-hero__actions">
            {actions}
          </div>
        )}
      </header>
    </>
  );
}

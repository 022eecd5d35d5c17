import type { ReactNode } from 'react';
import type { MobileHeader } from '../mobileHeader';

export function MobileAppBar({
  title,
  subtitle,
  leading,
  trailing,
  showBrand,
}: Omit<MobileHeader, 'title'> & { title: ReactNode; showBrand?: boolean }) {
  return (
    <header className="m-bar">
      {leading}
      {/* Hide it instead of removing it: without a connection, it couldn't be loaded again. */}
      {showBrand && <img src="/logo-emblem.png" alt="" width="28" height="28" hidden={leading != null} />}
      <div className="m-bar__titles">
        <h1>{title}</h1>
        {subtitle && <p>{subtitle}</p>}
      </div>
      {trailing}
    </header>
  );
}

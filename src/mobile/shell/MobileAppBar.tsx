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
      {/* It stays in the page: fetched anew without a signal it would be a broken picture. */}
      {showBrand && <img src="/logo-emblem.png" alt="" width="28" height="28" hidden={leading != null} />}
      <div className="m-bar__titles">
        <h1>{title}</h1>
        {subtitle && <p>{subtitle}</p>}
      </div>
      {trailing}
    </header>
  );
}

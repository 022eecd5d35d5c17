import type { ReactNode } from 'react';
import '../../styles/admin/entry.css';

interface EntryCardProps {
  title?: string;
  /** The name of the screen, shown below the product's name. */
  subtitle: string;
  children: ReactNode;
}

/** The card on every screen before the admin panel: login, registration, password and invitation. */
export function EntryCard({ title = 'Orvetta', subtitle, children }: EntryCardProps) {
  return (
    <main className="entry">
      <div className="entry__card">
        <header className="entry__head">
          <img src="/icon.svg" alt="" width="44" height="44" />
          <h1>{title}</h1>
          <p className="soft">{subtitle}</p>
        </header>
        {children}
      </div>
    </main>
  );
}

export const EntryError = ({ children }: { children: ReactNode }) => (
  <p className="entry__note entry__note--error" role="alert">
    {children}
  </p>
);

export const EntryNotice = ({ children }: { children: ReactNode }) => (
  <p className="entry__note" role="status">
    {children}
  </p>
);

import type { ReactNode } from 'react';
import { EmptyNote } from '../ui/reading/AsyncView';
import { AdminPageHeader } from '../ui/page/AdminPageHeader';
import '../styles/beach/beach.css';

interface BeachHeaderProps {
  eyebrow?: string;
  title: string;
  badge?: string | false;
  subtitle?: string;
}

export function BeachHeader({ eyebrow = 'Balneazione', badge, ...texts }: BeachHeaderProps) {
  return (
    <AdminPageHeader
      {...texts}
      eyebrow={eyebrow}
      marginBottom={20}
      actions={badge && <span className="state state--info">{badge}</span>}
    />
  );
}

export function NothingHere({ title, children }: { title: string; children: ReactNode }) {
  return (
    <EmptyNote>
      <p className="blank__title">{title}</p>
      <p>{children}</p>
    </EmptyNote>
  );
}

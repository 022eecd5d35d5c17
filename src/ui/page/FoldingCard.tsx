import { useState, type PropsWithChildren, type Ref } from 'react';
import '../../styles/ui/admin-page.css';

interface FoldingCardProps {
  title: string;
  /** Expands the card once this is true. After that, only the user collapses it. */
  needed: boolean;
  className?: string;
  ref?: Ref<HTMLDetailsElement>;
}

/** A set-up form above a page's data. Collapsed, it is no larger than a button. */
export function FoldingCard({
  title,
  needed,
  className = '',
  ref,
  children,
}: PropsWithChildren<FoldingCardProps>) {
  const [wasNeeded, setWasNeeded] = useState(needed);
  if (needed && !wasNeeded) setWasNeeded(true);
  return (
    <details ref={ref} tabIndex={-1} className={`folding-card ${className}`} open={wasNeeded}>
      <summary>
        <h2>{title}</h2>
      </summary>
      {children}
    </details>
  );
}

import { useId, useState, type ReactNode } from 'react';

interface FoldingPanelProps {
  title: ReactNode;
  /** The signs of the open and of the closed panel. */
  signs: [open: string, closed: string];
  defaultExpanded?: boolean;
  children: ReactNode;
}

/** Something about the table's orders, which the guest folds away to get on with the menu. */
export function FoldingPanel({ title, signs, defaultExpanded = true, children }: FoldingPanelProps) {
  const [expanded, setExpanded] = useState(defaultExpanded);
  const contentId = useId();
  return (
    <section className="folding-panel">
      <button
        type="button"
        className="folding-panel__toggle"
        aria-expanded={expanded}
        aria-controls={contentId}
        onClick={() => setExpanded(!expanded)}
      >
        <span>{title}</span>
        <span aria-hidden="true">{signs[expanded ? 0 : 1]}</span>
      </button>
      <div id={contentId} className="folding-panel__content" hidden={!expanded}>
        {children}
      </div>
    </section>
  );
}

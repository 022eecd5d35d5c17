import { useEffect, useId, useRef, useState, type ReactNode } from 'react';

interface FoldingPanelProps {
  title: ReactNode;
  defaultExpanded?: boolean;
  /** Scrolls the panel into view when it opens, for content that guests have to act on. */
  reveals?: boolean;
  onOpen?: () => void;
  children: ReactNode;
}

/** A panel about the table's orders, which guests can collapse to get on with the menu. */
export function FoldingPanel(props: FoldingPanelProps) {
  const { title, defaultExpanded = true, reveals, onOpen, children } = props;
  const [expanded, setExpanded] = useState(defaultExpanded);
  const contentId = useId();
  const panel = useRef<HTMLElement>(null);
  useEffect(() => {
    if (reveals && expanded) panel.current?.scrollIntoView({ block: 'start', behavior: 'instant' });
  }, [reveals, expanded]);
  return (
    <section ref={panel} className="folding-panel">
      <button
        type="button"
        className="folding-panel__toggle"
        aria-expanded={expanded}
        aria-controls={contentId}
        onClick={() => {
          if (!expanded) onOpen?.();
          setExpanded(!expanded);
        }}
      >
        <span>{title}</span>
        <span aria-hidden="true">{expanded ? '▲' : '▼'}</span>
      </button>
      <div id={contentId} className={expanded ? 'folding-panel__content' : ''} hidden={!expanded}>
        {children}
      </div>
    </section>
  );
}

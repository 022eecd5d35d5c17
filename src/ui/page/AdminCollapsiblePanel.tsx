import {
  useDeferredValue,
  useState,
  type CSSProperties,
  type PropsWithChildren,
  type ReactNode,
  type Ref,
} from 'react';
import { watchSize } from '../watchSize';
import '../../styles/ui/admin-page.css';

interface AdminCollapsiblePanelProps {
  title: ReactNode;
  subtitle: ReactNode;
  /** A number, or a badge that says whether it is on. */
  count?: ReactNode;
  /** What the count counts, in words. A badge needs none. */
  countAriaLabel?: string;
  variant?: 'default' | 'created' | 'categories';
  compact?: boolean;
  /** 3 for a panel that stands under a heading of the page, or inside another panel. */
  headingLevel?: 2 | 3;
  /** Controls in the summary line. They act without opening or closing the panel. */
  actions?: ReactNode;
  defaultOpen?: boolean;
  /** Leaves the state to the caller. */
  open?: boolean;
  onOpenChange?: (open: boolean) => void;
  panelRef?: Ref<HTMLDetailsElement>;
  className?: string;
  style?: CSSProperties;
}

/** A section of a long page that can be folded away. Folded, it keeps everything that was typed in it. */
export function AdminCollapsiblePanel(props: PropsWithChildren<AdminCollapsiblePanelProps>) {
  const { title, subtitle, count, countAriaLabel, variant = 'default', compact = false, actions } = props;
  const { defaultOpen = false, open, onOpenChange, panelRef, className, style, children } = props;
  const [ownOpen, setOwnOpen] = useState(defaultOpen);
  // A letter typed in one panel doesn't wait for what the folded ones draw.
  const drawnLater = useDeferredValue(children);
  const isOpen = open ?? ownOpen;
  const Heading = props.headingLevel === 3 ? 'h3' : 'h2';

  const classes = [
    'events-admin-details',
    variant !== 'default' && `events-admin-details--${variant}`,
    compact && 'events-admin-details--compact',
    isOpen && 'events-admin-details--open',
    className,
  ];

  return (
    <div className={classes.filter(Boolean).join(' ')} style={style}>
      <details
        ref={panelRef}
        open={isOpen}
        onToggle={({ target, currentTarget }) => {
          // React bubbles the toggle events of nested panels too.
          if (target !== currentTarget) return;
          setOwnOpen(currentTarget.open);
          onOpenChange?.(currentTarget.open);
        }}
        // A form can't be sent for a field that nobody sees: the panel shows what is wrong.
        onInvalidCapture={({ currentTarget }) => {
          currentTarget.open = true;
        }}
      >
        <summary
          className="events-admin-details__summary"
          onClick={(event) => {
            if (open === undefined) return;
            // The caller decides, and may leave the panel as it is.
            event.preventDefault();
            onOpenChange?.(!open);
          }}
        >
          <span className="events-admin-details__chevron" aria-hidden="true" />
          <Heading className="events-admin-details__title">{title}</Heading>
          <span className="events-admin-details__subtitle">{subtitle}</span>
          {count !== undefined && (
            <span
              className="events-admin-details__count num"
              role={countAriaLabel && 'img'}
              aria-label={countAriaLabel}
            >
              {count}
            </span>
          )}
          {!compact && (
            <span className="events-admin-details__pills" aria-hidden="true">
              <span className="events-admin-details__pill events-admin-details__pill--open">Apri</span>
              <span className="events-admin-details__pill events-admin-details__pill--close">Chiudi</span>
            </span>
          )}
        </summary>
        <div className="events-admin-details__body">{isOpen ? children : drawnLater}</div>
      </details>
      {actions && (
        <div ref={makeRoomInSummary} className="events-admin-details__actions">
          {actions}
        </div>
      )}
    </div>
  );
}

/** A summary is a button and may hold no others: the actions lie over it, and it leaves them their room. */
function makeRoomInSummary(actions: HTMLDivElement) {
  return watchSize(actions, actions.parentElement, '--panel-actions');
}

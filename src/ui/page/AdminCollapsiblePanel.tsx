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
  /** A number, or a badge such as on or off. */
  count?: ReactNode;
  /** Says what is counted, for screen readers. Not needed for a badge. */
  countAriaLabel?: string;
  variant?: 'default' | 'created' | 'categories';
  compact?: boolean;
  /** 3 for a panel below a heading of the page, or inside another panel. */
  headingLevel?: 2 | 3;
  /** Controls in the summary line. Using them doesn't open or close the panel. */
  actions?: ReactNode;
  defaultOpen?: boolean;
  /** Set if the caller controls the state. */
  open?: boolean;
  onOpenChange?: (open: boolean) => void;
  panelRef?: Ref<HTMLDetailsElement>;
  className?: string;
  style?: CSSProperties;
}

/** A collapsible section of a long page. Collapsed, it keeps everything that was typed in it. */
export function AdminCollapsiblePanel(props: PropsWithChildren<AdminCollapsiblePanelProps>) {
  const { title, subtitle, count, countAriaLabel, variant = 'default', compact = false, actions } = props;
  const { defaultOpen = false, open, onOpenChange, panelRef, className, style, children } = props;
  const [ownOpen, setOwnOpen] = useState(defaultOpen);
  // Typing in one panel must not wait until the collapsed ones have rendered.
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
          // In React, the toggle events of nested panels bubble.
          if (target !== currentTarget) return;
          setOwnOpen(currentTarget.open);
          onOpenChange?.(currentTarget.open);
        }}
        // An invalid field prevents the form from being sent, so its panel has to open and show the error.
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

/** A summary is a button, and can't contain others. So the actions are placed over it, and it leaves room for them. */
function makeRoomInSummary(actions: HTMLDivElement) {
  return watchSize(actions, actions.parentElement, '--panel-actions');
}

import type { PropsWithChildren } from 'react';
import '../../styles/ui/admin-page.css';
import '../../styles/ui/page-parts.css';

interface AdminPageShellProps {
  className?: string;
  /** Uses the design of the pages that administer events. */
  eventsAdmin?: boolean;
  /** For cards or columns side by side, which fill a wide window. */
  board?: boolean;
}

/** The column that contains an administration page. */
export function AdminPageShell(props: PropsWithChildren<AdminPageShellProps>) {
  const { className, eventsAdmin, board, children } = props;
  const classes = [
    'page admin-page admin-page-shell--wide',
    eventsAdmin && 'events-admin-page',
    board && 'admin-page--board',
    className,
  ];
  return <div className={classes.filter(Boolean).join(' ')}>{children}</div>;
}

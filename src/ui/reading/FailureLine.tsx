import type { ReactNode } from 'react';
import { bringIntoView } from '../bringIntoView';
import '../../styles/ui/notices.css';

interface FailureLineProps {
  /** Nothing is shown while this is empty. */
  children: ReactNode;
  /** True to start the line with a warning sign. */
  sign?: boolean;
}

/** Says why an action failed, right where the user tried it. Scrolls to the message if it is outside the viewport. */
export const FailureLine = ({ children, sign = false }: FailureLineProps) =>
  children ? (
    <p ref={bringIntoView} className="notice notice--danger" role="alert">
      {sign && '⚠️ '}
      {children}
    </p>
  ) : null;

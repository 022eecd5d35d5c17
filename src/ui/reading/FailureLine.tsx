import type { ReactNode } from 'react';
import { bringIntoView } from '../bringIntoView';
import '../../styles/ui/notices.css';

interface FailureLineProps {
  /** Nothing is shown while this is empty. */
  children: ReactNode;
  /** Begins the line with a warning sign. */
  sign?: boolean;
}

/** Why something was not done, where it was tried. In a long form it comes into view. */
export const FailureLine = ({ children, sign = false }: FailureLineProps) =>
  children ? (
    <p ref={bringIntoView} className="notice notice--danger" role="alert">
      {sign && '⚠️ '}
      {children}
    </p>
  ) : null;

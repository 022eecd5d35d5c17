import type { ReactNode } from 'react';

/** The small red line under a control that is no `Field`. Nothing is shown while there is nothing to say. */
export const FieldError = ({ id, children }: { id?: string; children: ReactNode }) =>
  children ? (
    <p id={id} className="field__error" role="alert">
      {children}
    </p>
  ) : null;

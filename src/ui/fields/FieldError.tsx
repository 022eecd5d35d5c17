import type { ReactNode } from 'react';

/** The error below a control that isn't a `Field`. Renders nothing if there is no text. */
export const FieldError = ({ id, children }: { id?: string; children: ReactNode }) =>
  children ? (
    <p id={id} className="field__error" role="alert">
      {children}
    </p>
  ) : null;

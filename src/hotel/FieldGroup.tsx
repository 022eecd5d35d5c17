/*
 * Draws a native fieldset with a legend and an optional hint above the controls. `className`
 * follows the spread, so a caller's own class is replaced.
 */
import type { ComponentProps, ReactNode } from 'react';
import '../styles/hotel/fields.css';

interface FieldGroupProps extends ComponentProps<'fieldset'> {
  label: string;
  hint?: ReactNode;
}

/** Groups controls under one label. `disabled` disables all of them. */
export function FieldGroup({ label, hint, children, ...fieldset }: FieldGroupProps) {
  return (
    <fieldset {...fieldset} className="hotel-fields">
      <legend className="field__label">{label}</legend>
      {hint && <p className="field__hint">{hint}</p>}
      {children}
    </fieldset>
  );
}

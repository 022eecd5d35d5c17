import type { ComponentProps, ReactNode } from 'react';
import '../styles/venue/venue-forms.css';
import { FailureLine } from '../ui/reading/FailureLine';
import { Form } from '../ui/fields/Form';

/** Shows a success message. Always on the page, so that screen readers announce the change. */
export const SuccessLine = ({ children }: { children: ReactNode }) => (
  <p className="venue-form__saved" role="status">
    {children}
  </p>
);

interface Outcome {
  done?: string | false;
  error?: string;
}

export const OutcomeLine = ({ done, error }: Outcome) => (
  <>
    <FailureLine>{error}</FailureLine>
    <SuccessLine>{!error && done}</SuccessLine>
  </>
);

interface SaveRowProps {
  label: string;
  disabled: boolean;
  saved?: string | false;
  error?: string;
  /** More buttons, next to the one that saves. */
  children?: ReactNode;
}

/** The save button at the end of a short form, with the result of the last save. */
export function SaveRow({ label, disabled, saved, error, children }: SaveRowProps) {
  return (
    <>
      <FailureLine>{error}</FailureLine>
      <div className="cluster">
        <button type="submit" className="button button--main" disabled={disabled}>
          {label}
        </button>
        {children}
        <SuccessLine>{!error && saved}</SuccessLine>
      </div>
    </>
  );
}

/** A form whose fields are stacked in a column. */
export function VenueForm({ onSave, ...form }: ComponentProps<'form'> & { onSave: () => unknown }) {
  return <Form className="venue-form" {...form} onSubmit={onSave} />;
}

import { useState, type ReactNode } from 'react';
import { CUSTOMER_ICONS, type CustomerIconName } from '../../ui/customerIcons';
import { Form } from '../../ui/fields/Form';
import { LineIcon } from '../../ui/LineIcon';
import { takeFocus } from '../../ui/takeFocus';
import { ErrorNote } from '../portalNotes';
import '../../styles/customer/entry.css';

interface PortalEntryCardProps {
  icon: CustomerIconName;
  tone?: 'danger';
  title: string;
  subtitle?: string;
  /** Links to other pages, below the card. */
  links?: ReactNode;
  children: ReactNode;
}

/** The card on all pages where customers get into their account. */
export function PortalEntryCard({ icon, tone, title, subtitle, links, children }: PortalEntryCardProps) {
  // A new title means that an outcome has replaced the form, and with it the element that had the focus.
  const [firstTitle] = useState(title);
  return (
    <div className="bk-entry">
      <div className="bk-entry__card">
        <div className="bk-entry__head">
          <span className="bk-entry__icon" data-tone={tone}>
            <LineIcon path={CUSTOMER_ICONS[icon]} size={28} />
          </span>
          <h1 ref={title === firstTitle ? undefined : takeFocus} tabIndex={-1}>
            {title}
          </h1>
          {subtitle && <p className="small soft">{subtitle}</p>}
        </div>
        {children}
      </div>
      {links && <div className="bk-small-print">{links}</div>}
    </div>
  );
}

interface EntryFormProps {
  submit: string;
  busyText: string;
  action: { busy: boolean; error: string | undefined };
  onSubmit: () => unknown;
  children: ReactNode;
}

export function EntryForm({ submit, busyText, action, onSubmit, children }: EntryFormProps) {
  return (
    <Form className="bk-entry__form" onSubmit={onSubmit}>
      {children}
      <ErrorNote>{action.error}</ErrorNote>
      <button type="submit" className="button button--main button--large" disabled={action.busy}>
        {action.busy ? busyText : submit}
      </button>
    </Form>
  );
}

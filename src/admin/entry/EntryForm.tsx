/*
 * Gives the entry screens a common form layout, a field for new passwords, a link line and a timed
 * move to the login. A screen passes its fields as children and its request state as props, and
 * `EntryForm` places the messages between the fields and the button.
 */
import { useEffect, type ComponentProps } from 'react';
import { useNavigate } from 'react-router';
import { Link } from '../../ui/Link';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { EntryError, EntryNotice } from './EntryCard';

/** The parts that the screens before the admin panel share. */

interface EntryFormProps extends ComponentProps<'form'> {
  onSend: () => unknown;
  button: string;
  disabled: boolean;
  error?: string;
  success?: string;
}

/**
 * The order of the props matters. A `className` among the other props replaces `entry__form`, but
 * `onSend` comes last, so an `onSubmit` can't replace it.
 */
export function EntryForm({ onSend, button, disabled, error, success, children, ...form }: EntryFormProps) {
  return (
    <Form className="entry__form" {...form} onSubmit={onSend}>
      {children}
      {error && <EntryError>{error}</EntryError>}
      {success && <EntryNotice>{success}</EntryNotice>}
      <button type="submit" className="button button--main button--large" disabled={disabled}>
        {button}
      </button>
    </Form>
  );
}

export const NewPasswordField = (props: ComponentProps<typeof TextField>) => (
  <TextField type="password" autoComplete="new-password" {...props} />
);

export function EntryLink({ to = '/admin/login', children }: { to?: string; children: string }) {
  return (
    <p className="entry__links">
      <Link to={to}>{children}</Link>
    </p>
  );
}

/** Opens the login after a delay. The used link is removed from the history. */
export function LoginAfter({ ms }: { ms: number }) {
  const navigate = useNavigate();
  useEffect(() => {
    const timer = setTimeout(() => void navigate('/admin/login', { replace: true }), ms);
    // Without this, someone who leaves before the delay ends would still be pulled to the login.
    return () => clearTimeout(timer);
  }, [ms, navigate]);
  return null;
}

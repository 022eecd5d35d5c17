/*
 * Supplies the email and password fields that the customer entry pages share, and the rules for a
 * new password. Both password texts travel as one object: the form holds it, passwordProblems
 * judges it, and the messages come back under the same two keys.
 */
import { TextField } from '../../ui/fields/Field';

export const EmailField = (field: { value: string; onChange: (email: string) => void }) => (
  <TextField
    label="Email"
    type="email"
    autoComplete="email"
    placeholder="mario@esempio.it"
    required
    {...field}
  />
);

interface NewPassword {
  password: string;
  confirmation: string;
}

export const NO_PASSWORD: NewPassword = { password: '', confirmation: '' };

const FEWEST_CHARACTERS = 8;

/** Returns one problem at a time: a password that is too short must be typed again in both fields anyway. */
export function passwordProblems({ password, confirmation }: NewPassword): Partial<NewPassword> {
  // "abc" typed twice gives only the message about the length, although both texts match.
  // "abcdefgh" and "abcdefgi" pass this test and get the message at the confirmation.
  if (password.length < FEWEST_CHARACTERS)
    return { password: 'La password deve essere di almeno 8 caratteri.' };
  return password === confirmation ? {} : { confirmation: 'Le password non coincidono.' };
}

interface NewPasswordFieldsProps {
  label: string;
  value: NewPassword;
  onChange: (value: NewPassword) => void;
  errors: Partial<NewPassword>;
}

export function NewPasswordFields({ label, value, onChange, errors }: NewPasswordFieldsProps) {
  const bind = (name: keyof NewPassword) => ({
    type: 'password',
    autoComplete: 'new-password',
    required: true,
    value: value[name],
    error: errors[name],
    // Passes on a copy with one text replaced, so the other one is kept and the parent's state
    // isn't changed in place.
    onChange: (text: string) => onChange({ ...value, [name]: text }),
  });
  return (
    <>
      <TextField label={label} placeholder="Almeno 8 caratteri" {...bind('password')} />
      <TextField label="Conferma password" placeholder="••••••••" {...bind('confirmation')} />
    </>
  );
}

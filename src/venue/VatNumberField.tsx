import { useState, type ComponentProps } from 'react';
import { TextField } from '../ui/fields/Field';
import { vatNumberWarning } from './vatNumber';

type VatNumberFieldProps = Omit<ComponentProps<typeof TextField>, 'label'> & { value: string };

/** Warns about a doubtful number when the user leaves the field, but accepts it: the tax office has the last word. */
export function VatNumberField({ hint, ...input }: VatNumberFieldProps) {
  const [isTyping, setTyping] = useState(false);
  const warning = !isTyping && vatNumberWarning(input.value);
  return (
    <TextField
      label="Partita IVA"
      {...input}
      hint={warning ? `⚠️ ${warning}` : hint}
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
    />
  );
}

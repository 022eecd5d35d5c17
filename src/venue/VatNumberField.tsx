import { useState, type ComponentProps } from 'react';
import { TextField } from '../ui/fields/Field';
import { vatNumberDoubt } from './vatNumber';

type VatNumberFieldProps = Omit<ComponentProps<typeof TextField>, 'label'> & { value: string };

/** Warns about a doubtful number when the user leaves the field, but accepts it: the tax office has the last word. */
export function VatNumberField({ hint, ...input }: VatNumberFieldProps) {
  const [isTyping, setTyping] = useState(false);
  const doubt = !isTyping && vatNumberDoubt(input.value);
  return (
    <TextField
      label="Partita IVA"
      {...input}
      hint={doubt ? `⚠️ ${doubt}` : hint}
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
    />
  );
}

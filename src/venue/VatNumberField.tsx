import { useState, type ComponentProps } from 'react';
import { TextField } from '../ui/fields/Field';
import { vatNumberDoubt } from './vatNumber';

type VatNumberFieldProps = Omit<ComponentProps<typeof TextField>, 'label'> & { value: string };

/** A doubtful number is told on leaving the field, and kept all the same: the last word is the tax office's. */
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

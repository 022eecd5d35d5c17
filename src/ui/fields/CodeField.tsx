import type { ComponentProps } from 'react';
import { TextField } from './Field';

/**
 * A code of a certain length. People paste it with the blanks of the paper, and a browser that counted them would cut
 * off its last digits without a word.
 */
export const CodeField = ({ maxLength, onChange, ...input }: ComponentProps<typeof TextField>) => (
  <TextField {...input} onChange={(typed) => onChange(typed.replace(/\s/g, '').slice(0, maxLength))} />
);

import type { ComponentProps } from 'react';
import { TextField } from './Field';

/**
 * A code with a fixed length. People paste it with the spaces it is printed with. The browser's `maxLength` would count
 * them, and silently cut off the last digits.
 */
export const CodeField = ({ maxLength, onChange, ...input }: ComponentProps<typeof TextField>) => (
  <TextField {...input} onChange={(typed) => onChange(typed.replace(/\s/g, '').slice(0, maxLength))} />
);

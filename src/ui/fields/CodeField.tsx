import type { ComponentProps } from 'react';
import { TextField } from './Field';

/**
 * A code with a fixed length. Printed codes often contain spaces, and people paste them. The browser's `maxLength`
 * would count the spaces, and cut off the last digits.
 */
export const CodeField = ({ maxLength, onChange, ...input }: ComponentProps<typeof TextField>) => (
  <TextField {...input} onChange={(typed) => onChange(typed.replace(/\s/g, '').slice(0, maxLength))} />
);

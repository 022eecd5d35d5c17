import { useState, type ComponentProps } from 'react';
import { TextField } from '../../ui/fields/Field';

/**
 * A text that is rewritten while it is typed. A phone's keyboard composes whole words, and may double the letters of
 * one that changes under it: until the word is finished, it stands there as typed.
 */
export function RewrittenField({ value, onChange, ...field }: ComponentProps<typeof TextField>) {
  const [composed, setComposed] = useState<string>();
  return (
    <TextField
      {...field}
      value={composed ?? value}
      onCompositionStart={({ currentTarget }) => setComposed(currentTarget.value)}
      onCompositionEnd={() => setComposed(undefined)}
      onChange={(typed) => {
        setComposed((before) => (before === undefined ? undefined : typed));
        onChange(typed);
      }}
    />
  );
}

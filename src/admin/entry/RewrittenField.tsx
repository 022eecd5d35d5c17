import { useState, type ComponentProps } from 'react';
import { TextField } from '../../ui/fields/Field';

/**
 * A field whose text is changed while the user types. Phone keyboards may duplicate letters if a word changes while
 * they compose it, so it is shown as typed until it is finished.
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

import type { ComponentProps } from 'react';
import { completeWebAddress, isWebAddress } from '../../core/text/webAddress';
import { TextField } from './Field';

interface WebAddressFieldProps extends Omit<ComponentProps<typeof TextField>, 'value'> {
  value: string;
}

/** A web address. If it has no "https://", that is added when the field is left. */
export const WebAddressField = ({ value, onChange, ...field }: WebAddressFieldProps) => (
  <TextField
    inputMode="url"
    autoComplete="off"
    autoCapitalize="none"
    spellCheck={false}
    {...field}
    value={value}
    onChange={onChange}
    onBlur={() => {
      const complete = completeWebAddress(value);
      if (complete !== value && isWebAddress(complete)) onChange(complete);
    }}
  />
);

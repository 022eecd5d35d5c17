import type { ComponentProps, SyntheticEvent } from 'react';
import { latinDigits } from '../../core/text/values';

export type TextInputProps = Omit<ComponentProps<'input'>, 'onChange'> & {
  onChange: (text: string) => void;
};

/** Stricter than browsers, which accept "anna@posta" as an e-mail address. */
const EMAIL_ADDRESS = String.raw`[^\s@]+@[^\s@]+\.[^\s@]+`;

/** The control of `TextField`, for places with a label of their own, such as the filters of a list. */
export function TextInput({ onChange, ...input }: TextInputProps) {
  /** Browsers read the "27" in "31/12/27" as the year 27. */
  function completeYear({ currentTarget: control }: SyntheticEvent<HTMLInputElement>): void {
    if (!control.type.startsWith('date') || !control.value.startsWith('00')) return;
    // Otherwise, the caller's `onBlur` would still find the year 27 in the control.
    control.value = `20${control.value.slice(2)}`;
    onChange(control.value);
  }

  return (
    <input
      className="input"
      pattern={input.type === 'email' ? EMAIL_ADDRESS : undefined}
      {...input}
      onChange={({ target }) => {
        const { value, selectionEnd } = target;
        const hasNumberPad = /tel|numeric|decimal/.test(target.type + target.inputMode);
        const text = hasNumberPad ? latinDigits(value) : value;
        if (text !== value) {
          // If React inserted the new text, the cursor would jump to its end.
          target.value = text;
          target.selectionEnd = selectionEnd;
        }
        onChange(text);
      }}
      // In the capture phase, so that a caller that saves on Enter already has the complete year.
      onKeyDownCapture={(event) => {
        if (event.key === 'Enter') completeYear(event);
      }}
      onBlur={(event) => {
        completeYear(event);
        input.onBlur?.(event);
      }}
    />
  );
}

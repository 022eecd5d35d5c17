/*
 * Puts a file input inside a label, so that a click on the label opens the browser's picker, and
 * passes the result to `onPick` as an array.
 */
import type { ReactNode } from 'react';
import '../../styles/ui/images.css';

interface FileButtonProps {
  children: ReactNode;
  onPick: (files: File[]) => void;
  id?: string;
  accept?: string;
  capture?: 'environment';
  multiple?: boolean;
  disabled?: boolean;
  label?: string;
}

/** A button that picks files. The same file can be picked twice in a row. */
export function FileButton({ children, onPick, label, ...input }: FileButtonProps) {
  return (
    <label className={`button button--line file-button${input.disabled ? ' file-button--disabled' : ''}`}>
      <input
        type="file"
        className="file-button__field"
        aria-label={label}
        {...input}
        onChange={({ target }) => {
          // Copied first, because clearing `value` also empties the control's live `FileList`.
          const files = [...(target.files ?? [])];
          // Without this, picking the same file again would fire no change event.
          target.value = '';
          if (files.length > 0) onPick(files);
        }}
      />
      {children}
    </label>
  );
}

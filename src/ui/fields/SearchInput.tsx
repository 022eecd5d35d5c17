import { startTransition, useState, type ComponentProps } from 'react';

interface SearchInputProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'type'> {
  onSearch: (text: string) => void;
  /** The search text from before a visit to another page. */
  initial?: string;
}

/** Searches a long list while the user types. Each letter shows at once, and the list follows in a transition. */
export function SearchInput({ onSearch, initial = '', ...input }: SearchInputProps) {
  const [text, setText] = useState(initial);
  return (
    <input
      type="search"
      className="input"
      {...input}
      value={text}
      onChange={({ target }) => {
        setText(target.value);
        startTransition(() => onSearch(target.value));
      }}
    />
  );
}

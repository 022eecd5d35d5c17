import { startTransition, useState, type ComponentProps } from 'react';

interface SearchInputProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'type'> {
  onSearch: (text: string) => void;
  /** What was searched for before a look at another page. */
  initial?: string;
}

/** Searches a long list while one types: each letter shows at once, and the list follows when there is time. */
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

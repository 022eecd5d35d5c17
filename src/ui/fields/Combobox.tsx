import {
  useEffect,
  useEffectEvent,
  useId,
  useRef,
  useState,
  type ComponentProps,
  type KeyboardEvent,
  type ReactNode,
} from 'react';
import { foldForSearch } from '../../core/text/searchText';
import '../../styles/ui/combobox.css';

interface ComboboxProps<Option> extends Omit<
  ComponentProps<'input'>,
  'value' | 'onChange' | 'list' | 'onSelect'
> {
  text: string;
  onType: (text: string) => void;
  /** The suggestions for the text. While `searching`, more may arrive. */
  options: readonly Option[];
  searching?: boolean;
  keyOf: (option: Option) => string | number;
  nameOf: (option: Option) => string;
  draw?: (option: Option) => ReactNode;
  chosen?: string | number | null;
  onChoose: (option: Option) => void;
  /** The name of the suggestions for screen readers: "Comuni suggeriti". */
  listLabel: string;
}

const NONE = -1;

/**
 * A text field with suggestions, for the mouse and the keyboard. Enter chooses the highlighted suggestion, or the one
 * whose name was typed, even if that only arrives later. So does leaving the field with a complete name in it.
 */
export function Combobox<Option>(props: ComboboxProps<Option>) {
  const {
    text,
    onType,
    options,
    searching = false,
    keyOf,
    nameOf,
    draw = nameOf,
    chosen,
    onChoose,
    listLabel,
    ...input
  } = props;
  const listId = useId();
  const field = useRef<HTMLInputElement>(null);
  const [isOpen, setOpen] = useState(false);
  const [active, setActive] = useState(NONE);
  /** The text on which Enter was pressed, or the field was left, before its suggestions had arrived. */
  const awaited = useRef<{ text: string; left?: boolean }>(undefined);
  /** True if nothing was typed since the last choice. The blur that follows it must not choose another option. */
  const isTaken = useRef(false);
  const shown = isOpen ? options : [];
  const highlighted = shown[active];

  function close(): void {
    setOpen(false);
    setActive(NONE);
  }
  function choose(option: Option): void {
    close();
    isTaken.current = true;
    onChoose(option);
  }

  const isNamed = (option: Option) => foldForSearch(nameOf(option)) === foldForSearch(text);
  const typedOne = () => options.find(isNamed) ?? (options.length === 1 ? options[0] : undefined);
  /** Returns the option with this name. If two towns share it, only the user knows which one was meant. */
  function leftOne(): Option | undefined {
    const [named, another] = options.filter(isNamed);
    return named && !another && keyOf(named) !== chosen ? named : undefined;
  }

  const isUntaken = searching || (options.length > 0 && !options.some(isNamed));

  function takeTyped(): void {
    const match = highlighted ?? typedOne();
    if (match) choose(match);
    else if (searching) awaited.current = { text };
    else setActive(options.length > 0 ? 0 : NONE);
  }
  function leave(): void {
    close();
    if (isTaken.current) return;
    const match = leftOne();
    if (match) choose(match);
    else if (searching) awaited.current ??= { text, left: true };
  }
  const takeAwaited = useEffectEvent(() => {
    const asked = awaited.current;
    awaited.current = undefined;
    if (asked?.text !== text) return;
    const match = asked.left ? leftOne() : typedOne();
    if (match) choose(match);
  });
  useEffect(() => {
    if (!searching) takeAwaited();
  }, [searching]);

  function onKeyDown(event: KeyboardEvent<HTMLInputElement>): void {
    const last = options.length - 1;
    if (event.key === 'ArrowDown') {
      setOpen(true);
      setActive(Math.min(active + 1, last));
    } else if (event.key === 'ArrowUp') setActive(Math.max(active - 1, NONE));
    // Enter would also submit the form around the field. If it chooses an option, only the next Enter may do that.
    else if (event.key === 'Enter' && text.trim() && (isOpen || isUntaken)) takeTyped();
    else if (event.key === 'Escape' && shown.length > 0) {
      // Escape must not close the dialog around the field as well.
      event.stopPropagation();
      close();
    } else return input.onKeyDown?.(event);
    event.preventDefault();
  }

  return (
    <div className="combobox">
      <input
        className="input"
        autoComplete="off"
        spellCheck={false}
        {...input}
        ref={field}
        role="combobox"
        aria-autocomplete="list"
        aria-expanded={shown.length > 0}
        aria-controls={listId}
        aria-activedescendant={highlighted && `${listId}-${keyOf(highlighted)}`}
        value={text}
        onChange={({ target }) => {
          isTaken.current = false;
          setOpen(true);
          setActive(NONE);
          onType(target.value);
        }}
        onFocus={(event) => {
          setOpen(true);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          leave();
          input.onBlur?.(event);
        }}
        onKeyDown={onKeyDown}
      />
      {shown.length > 0 && (
        <div id={listId} className="combobox__list" role="listbox" aria-label={listLabel}>
          {shown.map((option) => {
            const key = keyOf(option);
            return (
              <button
                key={key}
                id={`${listId}-${key}`}
                type="button"
                role="option"
                tabIndex={-1}
                aria-selected={option === highlighted || (!highlighted && key === chosen)}
                // Keep the focus in the field until the click, or the list would disappear before it.
                onMouseDown={(event) => event.preventDefault()}
                onClick={() => {
                  choose(option);
                  // A focused field would keep the phone's keyboard open over the results.
                  field.current?.blur();
                }}
              >
                {draw(option)}
              </button>
            );
          })}
        </div>
      )}
    </div>
  );
}

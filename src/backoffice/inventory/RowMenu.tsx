import { useEffect, useRef, useState, type RefObject } from 'react';
import { useEscapableOverlay } from '../../ui/dialogs/useEscapableOverlay';

interface MenuAction {
  label: string;
  run: () => void;
  /** True if the action removes something. */
  danger?: boolean;
}

/** A menu for the less frequent actions of a row. `of` names the row for screen readers. */
export function RowMenu({ of, actions }: { of: string; actions: readonly MenuAction[] }) {
  const [isOpen, setOpen] = useState(false);
  const button = useRef<HTMLButtonElement>(null);

  function close(): void {
    setOpen(false);
    button.current?.focus({ preventScroll: true });
  }
  return (
    // Safari doesn't focus a pressed button. Without this focusable element, the menu would close before the click.
    <span className="row-menu" tabIndex={-1}>
      <button
        ref={button}
        type="button"
        className="button button--icon button--small button--plain"
        aria-label={`Altre azioni per ${of}`}
        aria-expanded={isOpen}
        onClick={() => setOpen(!isOpen)}
      >
        ⋯
      </button>
      {isOpen && <MenuList of={of} actions={actions} button={button} onClose={close} />}
    </span>
  );
}

interface MenuListProps {
  of: string;
  actions: readonly MenuAction[];
  button: RefObject<HTMLButtonElement | null>;
  onClose: () => void;
}

function MenuList({ of, actions, button, onClose }: MenuListProps) {
  const list = useRef<HTMLUListElement>(null);
  useEscapableOverlay(onClose);

  // The table would cut off the menu, so place it in the viewport: below the button, or above it.
  useEffect(() => {
    const menu = list.current;
    const place = button.current?.getBoundingClientRect();
    if (!menu || !place) return;
    const isLow = place.bottom + menu.offsetHeight > window.innerHeight;
    menu.style.top = `${isLow ? place.top - menu.offsetHeight : place.bottom}px`;
    menu.style.left = `${place.right - menu.offsetWidth}px`;
    menu.querySelector('button')?.focus({ preventScroll: true });
  }, [button]);

  useEffect(() => {
    const leave = ({ type, target }: Event) => {
      const isInside = target instanceof Node && button.current?.parentElement?.contains(target);
      if (type === 'scroll' || !isInside) onClose();
    };
    const events = ['pointerdown', 'focusin', 'scroll'];
    for (const name of events) document.addEventListener(name, leave, true);
    return () => {
      for (const name of events) document.removeEventListener(name, leave, true);
    };
  }, [button, onClose]);

  return (
    <ul ref={list} className="row-menu__list" aria-label={`Azioni per ${of}`}>
      {actions.map(({ label, run, danger }) => (
        <li key={label}>
          <button
            type="button"
            className={`button button--plain${danger ? ' button--danger' : ''}`}
            onClick={() => {
              onClose();
              run();
            }}
          >
            {label}
          </button>
        </li>
      ))}
    </ul>
  );
}

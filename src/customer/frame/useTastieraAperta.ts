import { useEffect, useState } from 'react';

const KEYBOARD_LEAVES_LESS_THAN = 0.75;
const TYPES_WITHOUT_KEYBOARD = 'checkbox radio button submit reset range color file hidden'.split(' ');

const isTextField = (target: EventTarget | null) =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement && !TYPES_WITHOUT_KEYBOARD.includes(target.type));

const measure = () => ({
  width: window.visualViewport?.width ?? window.innerWidth,
  height: window.visualViewport?.height ?? window.innerHeight,
});

/** Returns true if the on-screen keyboard is open. Some web views don't shrink for it, so the focus counts, too. */
export function useTastieraAperta(): boolean {
  const [open, setOpen] = useState(false);

  useEffect(() => {
    let baseline = measure();
    let shrunk = false;
    let focused = false;

    function onResize(): void {
      const size = measure();
      // Another width means a rotated phone or a resized window, not a keyboard.
      if (size.width !== baseline.width || size.height > baseline.height) baseline = size;
      const wasShrunk = shrunk;
      shrunk = size.height < KEYBOARD_LEAVES_LESS_THAN * baseline.height;
      // When the keyboard is dismissed, its field keeps the focus.
      if (wasShrunk && !shrunk) focused = false;
      setOpen(shrunk || focused);
    }

    function onFocusChange({ type, target }: FocusEvent): void {
      if (isTextField(target)) focused = type === 'focusin';
      setOpen(shrunk || focused);
    }

    // If a field disappears together with its page, some browsers don't fire "focusout".
    const removals = new MutationObserver(() => {
      focused &&= isTextField(document.activeElement);
      setOpen(shrunk || focused);
    });
    removals.observe(document.body, { childList: true, subtree: true });

    const listening = new AbortController();
    const { signal } = listening;
    window.visualViewport?.addEventListener('resize', onResize, { signal });
    window.addEventListener('resize', onResize, { signal });
    document.addEventListener('focusin', onFocusChange, { signal });
    document.addEventListener('focusout', onFocusChange, { signal });
    return () => {
      listening.abort();
      removals.disconnect();
    };
  }, []);

  return open;
}

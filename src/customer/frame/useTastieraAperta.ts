import { useEffect, useState } from 'react';

const KEYBOARD_LEAVES_LESS_THAN = 0.75;
const TYPES_WITHOUT_KEYBOARD = 'checkbox radio button submit reset range color file hidden'.split(' ');

const takesText = (target: EventTarget | null) =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement && !TYPES_WITHOUT_KEYBOARD.includes(target.type));

const measure = () => ({
  width: window.visualViewport?.width ?? window.innerWidth,
  height: window.visualViewport?.height ?? window.innerHeight,
});

/** Whether the on-screen keyboard is up. Some web views shrink for it and some don't, so the focus counts too. */
export function useTastieraAperta(): boolean {
  const [open, setOpen] = useState(false);

  useEffect(() => {
    let baseline = measure();
    let shrunk = false;
    let focused = false;

    function onResize(): void {
      const size = measure();
      // Another width is a turned phone or a new window, never a keyboard.
      if (size.width !== baseline.width || size.height > baseline.height) baseline = size;
      const wasShrunk = shrunk;
      shrunk = size.height < KEYBOARD_LEAVES_LESS_THAN * baseline.height;
      // A keyboard that is dismissed leaves the focus in its field.
      if (wasShrunk && !shrunk) focused = false;
      setOpen(shrunk || focused);
    }

    function onFocusChange({ type, target }: FocusEvent): void {
      if (takesText(target)) focused = type === 'focusin';
      setOpen(shrunk || focused);
    }

    // A field that goes with its page says no "focusout" in every browser.
    const removals = new MutationObserver(() => {
      focused &&= takesText(document.activeElement);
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

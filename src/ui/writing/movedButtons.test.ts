/*
 * Presses "save", clicks "other", and checks which of them the page hears. The window listeners
 * are installed once for all cases; each case only rebuilds the two buttons.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { followMovedButtons } from './movedButtons';

// The listeners to remove at the end, because other test files share this page.
const added: Parameters<typeof window.addEventListener>[] = [];
beforeAll(() => {
  const listen = vi.spyOn(window, 'addEventListener');
  followMovedButtons();
  added.push(...listen.mock.calls);
});
afterAll(() => added.forEach((listener) => window.removeEventListener(...listener)));

test.each([
  ['has moved away under the finger', 0, '', ['save']],
  ['was left by the mouse', 50, '', ['other']],
  ['was disabled by leaving the field', 0, 'disabled', ['other']],
])('the click goes to the right button after a press on one that %s', (_, away, state, expected) => {
  document.body.innerHTML = `<button id="save" ${state}>Salva</button><button id="other">Elimina</button>`;
  const heard: string[] = [];
  const hear = ({ target }: Event) => heard.push((target as Element).id);
  // This listener sits below the window, so a click that is stopped there never reaches it. In the
  // first case it hears just the click sent to "save"; in the others, 50 pixels exceed the limit
  // of 4, or "save" is disabled, and "other" keeps its click.
  document.body.addEventListener('click', hear);
  const fire = (id: string, type: string, clientX: number) =>
    document
      .getElementById(id)
      ?.dispatchEvent(new MouseEvent(type, { clientX, bubbles: true, cancelable: true }));
  fire('save', 'mousedown', 10);
  fire('other', 'click', 10 + away);
  document.body.removeEventListener('click', hear);
  expect(heard).toEqual(expected);
});

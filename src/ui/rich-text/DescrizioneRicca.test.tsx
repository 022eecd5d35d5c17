/*
 * Renders venue descriptions and inspects the resulting DOM, from empty input to list conversion,
 * removed markup and link clicks.
 */
import { fireEvent, render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DescrizioneRicca } from './DescrizioneRicca';

const draw = (testo?: string) => render(<DescrizioneRicca testo={testo} />).container;

// Blank markup counts as empty too, so not even a wrapper element is left.
it.each([undefined, '', '  \n ', '<p>&nbsp;</p>'])('renders nothing for %j', (testo) => {
  expect(draw(testo).innerHTML).toBe('');
});

it('turns plain lines with numbers or dashes into lists', () => {
  expect(draw('1. Antipasto\n2. Primo').querySelectorAll('ol > li')).toHaveLength(2);
  expect(draw('- Antipasto\n- Primo').querySelectorAll('ul > li')).toHaveLength(2);
});

it('removes pasted formatting, and links that do not lead to a web page', () => {
  const page = draw('<div><b class="MsoNormal">Vieni</b> <a href="tel:0541" target="_blank">qui</a></div>');
  // The wrapper's own `bk-rich` class is the one exception. The `tel:` link loses its `href`, but
  // its text stays.
  expect(page.querySelector('[style], [class]:not(.bk-rich), [href], [target]')).toBeNull();
  expect(page.textContent).toBe('Vieni qui');
});

it('opens a link outside the app, even if the tap hits a word inside it', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const page = draw('<p>Vedi <a href=" HTTPS://mare.example/a "><b>il sito</b></a></p>');
  // `fireEvent` returns false when a handler has called `preventDefault`, so the app's own page
  // doesn't navigate.
  const followed = fireEvent.click(page.querySelector('b')!);
  expect(followed).toBe(false);
  // The address is trimmed, and its upper-case scheme is accepted as written.
  expect(open).toHaveBeenCalledExactlyOnceWith('HTTPS://mare.example/a', '_blank', 'noopener,noreferrer');
});

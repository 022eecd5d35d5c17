/*
 * Renders a text with four kinds of links and checks which of them keep their address.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import StyledText from './StyledText';

test('links in a text of the menu lead to websites, mailboxes and phones, but not to pages of the app', () => {
  const addresses = ['https://mare.example', 'mailto:bar@mare.example', 'tel:0541555', '#/admin'];
  render(
    <StyledText text={`<p>${addresses.map((address) => `<a href="${address}">qui</a>`).join(' ')}</p>`} />,
  );
  const links = screen.getAllByText('qui').map((link) => link.getAttribute('href'));
  // The fourth "qui" is still rendered but has no href, which getAttribute reports as null.
  expect(links).toEqual([...addresses.slice(0, 3), null]);
});

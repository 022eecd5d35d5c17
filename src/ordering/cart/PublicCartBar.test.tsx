/*
 * Renders a cart with one line, opens it and closes it as the Back button would. The cart must
 * disappear and leave no overlay behind.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { closeTopOverlay } from '../../core/native/overlayStack';
import { PublicCartBar } from './PublicCartBar';

it("the Back button closes the open cart, and doesn't leave the page", async () => {
  const line = { key: '1', dishId: 1, dishName: 'Polpo', price: 14, quantity: 2 };
  const nothing = () => undefined;
  render(
    <PublicCartBar
      cart={[line]}
      avoided={new Set()}
      orderMode="normal"
      total={28}
      onRemove={nothing}
      onOpen={nothing}
      onSubmit={nothing}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: /Vedi il carrello/ }));
  // The open cart is loaded on demand, so its text has to be awaited.
  await screen.findByText('Invia Ordine');
  // On a busy machine, the text is there before the cart listens for the Back button.
  await act(async () => undefined);
  act(() => void closeTopOverlay());
  expect(screen.queryByText('Invia Ordine')).toBeNull();
  // False means that no overlay was left to close: the cart removed itself when it closed.
  expect(closeTopOverlay()).toBe(false);
});

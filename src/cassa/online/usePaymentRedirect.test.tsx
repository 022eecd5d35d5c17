/*
 * Tests the way to a payment page and back: which URLs are accepted, how they open, when the
 * button is free again, and what the return URLs look like. The redirect tests share `leaveFor`,
 * which runs the real hook with a fixed URL as the server's answer and replaces only the browser's
 * navigation.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { stubPlugins } from '../../core/native/plugins';
import { usePaymentRedirect } from './usePaymentRedirect';
import { CHECKOUT_SESSION_ID, paymentReturnAddresses } from './paymentAddresses';

const client = new QueryClient();
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

/** Presses the button that leads to the address. */
async function leaveFor(address: string) {
  // Without the mock, the test would try to navigate for real. The spy also shows whether the page
  // was left.
  const leave = vi.spyOn(window.location, 'assign').mockImplementation(() => undefined);
  const onBack = vi.fn<() => void>();
  const options = { failed: 'Non si può pagare.', onBack };
  const { result } = renderHook(() => usePaymentRedirect(async () => address, options), { wrapper });
  await act(() => result.current.run());
  return { result, leave, onBack };
}

// Hosts are compared as a whole, so neither a subdomain nor a longer name that begins with an
// allowed one gets through.
it.each([
  ['http://checkout.stripe.com/pay/1', 'not secure'],
  ['https://dashboard.stripe.com/', 'another host of the service'],
  ['https://pay.checkout.stripe.com/', 'a subdomain of an allowed host'],
  ['https://checkout.stripe.com.example/', 'a host that only starts like an allowed one'],
  ['/test-payments/1', 'a path'],
  [`${window.location.origin}/test-payments/1`, 'the test page, which is not configured'],
])('%s is refused (%s), and the button can be pressed again', async (address) => {
  const { result, leave } = await leaveFor(address);
  expect(leave).not.toHaveBeenCalled();
  expect(result.current.busy).toBe(false);
});

it.each(['the page itself', "the phone's browser"])(
  'a payment page opens in %s, and users who come back can press the button again',
  async (place) => {
    const open = vi.fn<(options: { url: string }) => Promise<void>>(async () => undefined);
    const isPhone = place !== 'the page itself';
    if (isPhone) stubPlugins({ browser: { Browser: { open } as never } });
    // Registered for both cases. Called without arguments, it takes the fake browser away again,
    // so that later tests don't open pages in it.
    onTestFinished(() => stubPlugins());

    // The encoded space shows that the URL is passed on exactly as the server gave it.
    const address = 'https://checkout.stripe.com/pay/1?x=a%20b';
    const { result, leave, onBack } = await leaveFor(address);
    // Compares both lists at once, to prove that one way was used and the other wasn't.
    expect([leave.mock.calls.flat(), open.mock.calls.flat()]).toEqual(
      isPhone ? [[], [{ url: address }]] : [[address], []],
    );
    // The action itself has finished by now. The button stays busy because the user counts as away
    // until the page is visible again.
    expect(result.current.busy).toBe(true);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
    expect(result.current.busy).toBe(false);
    expect(onBack).toHaveBeenCalledOnce();
  },
);

it('the payment page also opens in browsers without `URL.canParse`', async () => {
  const { canParse } = URL;
  Reflect.deleteProperty(URL, 'canParse');
  // `URL` is global, so later tests would otherwise run without the method too.
  onTestFinished(() => void Object.assign(URL, { canParse }));

  const { leave } = await leaveFor('https://checkout.stripe.com/pay/1');
  expect(leave).toHaveBeenCalledOnce();
});

it('the return URL leads to the current page, without the parameters of an earlier payment', () => {
  // Puts one session ID in the page's own query, before the "#", and another in the route's.
  // Neither may remain in the return URLs, while `t` and `qr` have to.
  window.history.replaceState(null, '', '/?session_id=s1#/r/osteria/order?t=1&qr=a&paid=1&session_id=s0');
  const here = `${window.location.origin}/r/osteria/order?t=1&qr=a`;
  expect(paymentReturnAddresses()).toEqual({ successUrl: `${here}&paid=1`, cancelUrl: here });
  // The placeholder keeps its braces, which the payment service needs to recognise it, but other
  // values stay encoded: "+" becomes "%2B". There is no `paid=1`, because the given pairs replace
  // the default.
  expect(paymentReturnAddresses({ sid: CHECKOUT_SESSION_ID, email: 'a+b@c.it' }).successUrl).toBe(
    `${here}&sid={CHECKOUT_SESSION_ID}&email=a%2Bb%40c.it`,
  );
});

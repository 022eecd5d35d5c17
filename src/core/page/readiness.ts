interface Flags {
  __BRISKO_SPA__?: boolean;
  __PRERENDER_READY__?: boolean;
}

/** Flags for those who look at the page from outside: it runs the app; it has been idle once and can be copied. */
export function announceReadiness(page: Window & Flags): void {
  page.__BRISKO_SPA__ = true;
  const whenIdle = page.requestIdleCallback ?? ((callback: () => void) => page.setTimeout(callback, 1));
  whenIdle(() => {
    page.__PRERENDER_READY__ = true;
  });
}

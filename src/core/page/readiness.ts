interface Flags {
  __BRISKO_SPA__?: boolean;
  __PRERENDER_READY__?: boolean;
}

/** Sets flags for a prerenderer: the app has started, and it has been idle once, so that a snapshot can be taken. */
export function announceReadiness(page: Window & Flags): void {
  page.__BRISKO_SPA__ = true;
  const whenIdle = page.requestIdleCallback ?? ((callback: () => void) => page.setTimeout(callback, 1));
  whenIdle(() => {
    page.__PRERENDER_READY__ = true;
  });
}

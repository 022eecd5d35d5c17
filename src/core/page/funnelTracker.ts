/** Marks the steps from a public page to a registration. Doesn't record or send anything. */
export function funnelTracker(_event?: string): void {}

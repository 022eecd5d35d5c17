/** Marks the steps from a public page to a registration. Nothing is recorded or sent. */
export function funnelTracker(_event?: string): void {}

/** How a sign-in moves on: in place of its own page, and telling the next one where it comes from. */
export const AFTER_SIGN_IN = { replace: true, state: { afterSignIn: true } };

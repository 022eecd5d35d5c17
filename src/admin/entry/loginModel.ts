import { errorBody, errorStatus, serverMessage } from '../../core/http/errors';
import type { LoginResult } from '../../core/session/staffSession';
import { erroreDiRete } from '../../core/text/loadFailure';

/** Returns the page to open after the login. Only pages of the admin panel are allowed. */
export function acceptedReturnPath(returnTo: string | null): string | undefined {
  return returnTo?.startsWith('/admin') && !returnTo.startsWith('/admin/login') ? returnTo : undefined;
}

export function pathAfterLogin({ firstLogin, consultant }: LoginResult, returnPath?: string): string {
  if (consultant && !returnPath) return '/consulente';
  if (firstLogin) return '/admin/onboarding';
  return returnPath ?? '/admin';
}

interface LoginRefusal {
  message: string;
  /** True if the next wrong attempt locks the account. */
  lastAttempt: boolean;
}

export function readLoginRefusal(error: unknown): LoginRefusal {
  const status = errorStatus(error);
  // A server that can't be reached, or fails, hasn't checked the password.
  const judged = status !== undefined && status < 500;
  return {
    message: serverMessage(error, judged ? 'Credenziali non valide' : erroreDiRete(error, 'il tuo account')),
    lastAttempt: errorBody(error).attemptsRemaining === 1,
  };
}

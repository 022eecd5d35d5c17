import { fieldsOf, isFilledText } from '../text/json';
import { HttpError, isWrite } from './send';

/** The body of a refusal. `message` is written for users. */
export interface ApiErrorBody {
  message?: string;
  code?: string;
  error?: string;
  detail?: string;
  errors?: unknown;
  attemptsRemaining?: number;
  retryAfterSeconds?: number;
  readyAt?: string;
}

/** Creates the error for a session that can't go on, because there is no token left to renew it with. */
export const sessionEndedError = (message: string) =>
  Object.assign(new Error(message), { sessioneFinita: true });

const answerOf = (error: unknown) => (fieldsOf(error) as Partial<HttpError>).response;

/** Returns the answer's status, or undefined if the server wasn't reached. */
export function errorStatus(error: unknown): number | undefined {
  return answerOf(error)?.status;
}

/** True if there was no answer, or only a hotspot's page. */
export const hasNoAnswer = (error: unknown) => error instanceof HttpError && !error.response;

/** True if nobody knows whether the request arrived: there was no answer, or a gateway has lost it. */
export const isOutcomeUnknown = (error: unknown) =>
  !(error instanceof WordedError) && [undefined, 502, 504].includes(errorStatus(error));

/** True if a retry may help: there is no connection, or the platform is restarting. Other answers are refusals. */
export const isNetworkError = (error: unknown) => isOutcomeUnknown(error) || errorStatus(error) === 503;

/** True if the record doesn't exist, or not yet: the server says so with a 404 or an empty answer. */
export const isMissing = (error: unknown) => [200, 204, 404].includes(errorStatus(error) ?? 0);

/** True for a write that got no answer. The server may still have done it. */
export function isAnswerLost(error: unknown): error is HttpError {
  const { config } = fieldsOf(error) as Partial<HttpError>;
  return config !== undefined && isWrite(config) && isOutcomeUnknown(error);
}

/** True if the server has read the request and refused it. After a 429 (too many requests), it hasn't read it. */
export function isRefused(error: unknown): boolean {
  const status = errorStatus(error) ?? 0;
  return status >= 400 && status < 500 && status !== 429;
}

export function errorBody(error: unknown): ApiErrorBody {
  return fieldsOf(answerOf(error)?.data);
}

/** True for the HTML page that a proxy or Wi-Fi filter sends with a 403. It says nothing about the session. */
const isFilterPage = (error: unknown) => /html/i.test(String(answerOf(error)?.contentType));

/** True if the server refuses the user, not just the request. Only this may end a session. */
export function isAuthFailure(error: unknown): boolean {
  const status = errorStatus(error);
  if (status === 403) return !isFilterPage(error);
  return status === 401 || fieldsOf(error).sessioneFinita === true;
}

/** A problem that the client has found itself. `useAction` shows its message unchanged. */
export class WordedError extends Error {}

/** Returns the message to show for a failure: the server's or the client's own, otherwise `fallback`. */
export function serverMessage(error: unknown, fallback: string): string {
  if (error instanceof WordedError) return error.message;
  const { message } = errorBody(error);
  return isFilledText(message) ? message : fallback;
}

/** Like `serverMessage`, but for AI requests, which may answer with `error` instead of `message`. */
export function parseAiApiError(error: unknown, fallback = 'Richiesta AI non riuscita.'): string {
  const { message, error: text } = errorBody(error);
  return [message, text].find((candidate) => typeof candidate === 'string' && candidate !== '') ?? fallback;
}

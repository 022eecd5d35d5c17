import { fieldsOf, isFilledText } from '../text/json';
import { HttpError, isWrite } from './send';

/** The body of a refused request. `message` is written for the person in front of the screen. */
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

/** A session that cannot go on: there is no token left to renew it with. */
export const sessionEndedError = (message: string) =>
  Object.assign(new Error(message), { sessioneFinita: true });

const answerOf = (error: unknown) => (fieldsOf(error) as Partial<HttpError>).response;

/** The answer's status; none when the server was never reached. */
export function errorStatus(error: unknown): number | undefined {
  return answerOf(error)?.status;
}

/** Nobody answered the request, or a hotspot did in the server's place. */
export const hasNoAnswer = (error: unknown) => error instanceof HttpError && !error.response;

/** Nobody answered, or a gateway has lost the platform's answer: whether the request arrived is not known. */
export const hasNoLine = (error: unknown) =>
  !(error instanceof WordedError) && [undefined, 502, 504].includes(errorStatus(error));

/** No line, or a platform that restarts: the request may be sent again later. Any other answer is a refusal. */
export const isNetworkError = (error: unknown) => hasNoLine(error) || errorStatus(error) === 503;

/** There is no such record, or none yet: the server says so with 404, or with an empty answer. */
export const isMissing = (error: unknown) => [200, 204, 404].includes(errorStatus(error) ?? 0);

/** A write that got no answer: the server may have done it all the same. */
export function isAnswerLost(error: unknown): error is HttpError {
  const { config } = fieldsOf(error) as Partial<HttpError>;
  return config !== undefined && isWrite(config) && hasNoLine(error);
}

/** The server has read the request and turned it down. One that came too soon (429) it hasn't read. */
export function isRefused(error: unknown): boolean {
  const status = errorStatus(error) ?? 0;
  return status >= 400 && status < 500 && status !== 429;
}

export function errorBody(error: unknown): ApiErrorBody {
  return fieldsOf(answerOf(error)?.data);
}

/** A proxy or a Wi-Fi filter answers 403 with its own HTML page. That says nothing about the session. */
const isFilterPage = (error: unknown) => /html/i.test(String(answerOf(error)?.contentType));

/** The server refuses the person, not the request: only this may end a session. */
export function isAuthFailure(error: unknown): boolean {
  const status = errorStatus(error);
  if (status === 403) return !isFilterPage(error);
  return status === 401 || fieldsOf(error).sessioneFinita === true;
}

/** The client itself has found out what is in the way. `useAction` shows its message as it stands. */
export class WordedError extends Error {}

/** What to tell the person about a failure: the server's or the client's own sentence, else the caller's. */
export function serverMessage(error: unknown, fallback: string): string {
  if (error instanceof WordedError) return error.message;
  const { message } = errorBody(error);
  return isFilledText(message) ? message : fallback;
}

/** The same for a request to one of the AI features, which may answer with `error` instead. */
export function parseAiApiError(error: unknown, fallback = 'Richiesta AI non riuscita.'): string {
  const { message, error: text } = errorBody(error);
  return [message, text].find((candidate) => typeof candidate === 'string' && candidate !== '') ?? fallback;
}

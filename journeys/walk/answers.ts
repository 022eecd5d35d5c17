import type { MiddlewareHandler } from 'hono';

/** How the platform answers a window's reads. The window says so in a header. */
export type Answers = 'whole' | 'refused' | 'thinned';
export const ANSWERS_HEADER = 'X-Walk-Answers';

/** Without these nobody gets as far as a screen. */
const SESSION_READS = /^\/api\/(csrf|(customer\/)?auth\/)/;

/** As a server may send it that is no tidier than it must be: empty texts as null, null fields left out. */
function thin(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(thin);
  if (value === null || typeof value !== 'object') return value;
  const sent = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(sent.map(([name, field]) => [name, field === '' ? null : thin(field)]));
}

export const answerAsAsked: MiddlewareHandler = async (context, next) => {
  const { method, path } = context.req;
  const answers = method === 'GET' ? context.req.header(ANSWERS_HEADER) : undefined;
  if (answers === 'refused' && !SESSION_READS.test(path)) return context.json({}, 503);
  await next();
  if (answers === 'thinned' && context.res.headers.get('Content-Type')?.startsWith('application/json')) {
    context.res = Response.json(thin(await context.res.json()), context.res);
  }
  return undefined;
};

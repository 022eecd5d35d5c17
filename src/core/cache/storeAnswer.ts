import type { QueryClient, QueryKey } from '@tanstack/react-query';

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/**
 * Puts into the cache what a save has answered. Some calls answer the whole record, some a few of its fields, some
 * nothing: what is missing stays as it was, and is read again. False when the cache doesn't hold all of it yet.
 */
export async function storeAnswer(
  client: QueryClient,
  queryKey: QueryKey,
  answer: unknown,
): Promise<boolean> {
  const record = { queryKey, exact: true };
  // A read that left before the change would bring the old values back, so it is made again.
  const wasBeingRead = client.isFetching(record) > 0;
  await client.cancelQueries(record);
  const known = client.getQueryData(queryKey);
  const isList = Array.isArray(answer);
  const isWhole =
    isObject(answer) && isObject(known) && (isList || Object.keys(known).every((name) => name in answer));

  if (isWhole) client.setQueryData(queryKey, isList ? answer : { ...known, ...answer });
  else if (isObject(answer) && isObject(known) && !Array.isArray(known))
    client.setQueryData(queryKey, { ...known, ...answer });
  if (!isWhole || wasBeingRead) void client.invalidateQueries(record);
  return isWhole;
}

import type { QueryClient, QueryKey } from '@tanstack/react-query';

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/**
 * Puts the answer to a save into the cache. Some calls return the whole record, some a few fields, and some nothing:
 * missing fields keep their value and are refreshed. Returns false if the cache isn't complete yet.
 */
export async function storeAnswer(
  client: QueryClient,
  queryKey: QueryKey,
  answer: unknown,
): Promise<boolean> {
  const record = { queryKey, exact: true };
  // A read that started before the change would bring the old values back, so cancel and repeat it.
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

import type { DataTag, QueryClient, QueryKey } from '@tanstack/react-query';
import { isSame } from '../ui/forms/mergeEdits';
import { confirmedBy } from '../ui/writing/unconfirmedWrites';

/** For a lost answer: whether a record of a list is now as it was to become. It is none when it is gone. */
export const seenAs = <Row extends { id: number }>(
  list: { queryKey: DataTag<QueryKey, Row[], Error> },
  id: number,
  isDone: (now: Row | undefined) => boolean,
) => confirmedBy(list, (rows) => isDone(rows.find((row) => row.id === id)));

/**
 * The same for what was saved into a record: it is there, or it stays in doubt, since the platform may keep a text a
 * little differently.
 */
export const seenSaved =
  <Row extends { id: number }>(
    list: { queryKey: DataTag<QueryKey, Row[], Error> },
    id: number,
    isSaved: (now: Row) => boolean,
  ) =>
  async (client: QueryClient) =>
    (await seenAs(list, id, (now) => now !== undefined && isSaved(now))(client)) || undefined;

/** A field that is undefined says nothing. */
export const holds = <Row extends object>(record: Row, fields: Partial<Row>) =>
  Object.entries(fields).every(
    ([name, value]) => value === undefined || isSame(record[name as keyof Row], value),
  );

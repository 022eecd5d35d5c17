import type { DataTag, QueryClient, QueryKey } from '@tanstack/react-query';
import { isSame } from '../ui/forms/mergeEdits';
import { confirmedBy } from '../ui/writing/unconfirmedWrites';

/** Checks after a lost answer whether a record has changed as requested. `isDone` gets undefined if it is gone. */
export const seenAs = <Row extends { id: number }>(
  list: { queryKey: DataTag<QueryKey, Row[], Error> },
  id: number,
  isDone: (now: Row | undefined) => boolean,
) => confirmedBy(list, (rows) => isDone(rows.find((row) => row.id === id)));

/** The same for saved fields. If they differ, the outcome stays unknown: the server may store texts differently. */
export const seenSaved =
  <Row extends { id: number }>(
    list: { queryKey: DataTag<QueryKey, Row[], Error> },
    id: number,
    isSaved: (now: Row) => boolean,
  ) =>
  async (client: QueryClient) =>
    (await seenAs(list, id, (now) => now !== undefined && isSaved(now))(client)) || undefined;

/** Returns whether the record has these values. Undefined fields are ignored. */
export const holds = <Row extends object>(record: Row, fields: Partial<Row>) =>
  Object.entries(fields).every(
    ([name, value]) => value === undefined || isSame(record[name as keyof Row], value),
  );

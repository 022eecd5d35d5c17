import type { DataTag, QueryClient, QueryKey } from '@tanstack/react-query';
import { isSame } from '../ui/forms/mergeEdits';
import { confirmedBy } from '../ui/writing/unconfirmedWrites';

/** Checks after a lost answer whether a record has changed as requested. `isDone` gets undefined if it is gone. */
export const confirmedByRow = <Row extends { id: number }>(
  list: { queryKey: DataTag<QueryKey, Row[], Error> },
  id: number,
  isDone: (now: Row | undefined) => boolean,
) => confirmedBy(list, (rows) => isDone(rows.find((row) => row.id === id)));

/**
 * Like `confirmedByRow`, but for the fields of a form. If they differ, the outcome stays unknown, because the server may
 * store texts differently.
 */
export const confirmedBySavedRow =
  <Row extends { id: number }>(
    list: { queryKey: DataTag<QueryKey, Row[], Error> },
    id: number,
    isSaved: (now: Row) => boolean,
  ) =>
  async (client: QueryClient) =>
    (await confirmedByRow(list, id, (now) => now !== undefined && isSaved(now))(client)) || undefined;

/** Returns whether the record has these values. Undefined fields are ignored. */
export const hasValues = <Row extends object>(record: Row, fields: Partial<Row>) =>
  Object.entries(fields).every(
    ([name, value]) => value === undefined || isSame(record[name as keyof Row], value),
  );

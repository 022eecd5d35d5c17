import { hashKey, useQuery, useQueryClient, type DataTag, type QueryKey } from '@tanstack/react-query';
import { useRef } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { WordedError } from '../../core/http/errors';
import { useIsShown } from '../../core/useIsShown';
import { isFormReadable } from '../fields/useFieldErrors';
import { useKeptDoubts, useSendOnce } from '../writing/sendOnce';
import { unknownWhether } from '../writing/unconfirmedWrites';
import { isAlike, isSame, mergeEdits } from './mergeEdits';
import { useAction, type ActionOptions } from '../writing/useAction';
import { useDropOnClose } from './useDropOnClose';
import { useEdits, useKeptEdits } from './useEdits';
import { useResumedNotice } from './useResumedNotice';

interface RowFormOptions<Row, Form> extends Pick<
  ActionOptions<[], void>,
  'failed' | 'describe' | 'inPlace' | 'onFailed' | 'onStored'
> {
  /** The query of the list that contains the row. */
  list: { queryKey: DataTag<QueryKey, Row[], Error> };
  /** The key under which edits are kept, if the list's own key changes with them. By default, the list's key. */
  keptAs?: QueryKey;
  /** The row when the form was opened. Undefined for a new one. */
  row: Row | undefined;
  toForm: (row: Row | undefined) => Form;
  /** Omit it, and `created`, if only existing rows can be edited. */
  create?: (form: Form) => Promise<unknown>;
  update: (id: number, form: Form, row: Row) => Promise<unknown>;
  /** Part of the message after a lost answer: "il menù è stato creato". */
  created?: string;
  /** True if the row was created from the form. By default, if they have the same name. */
  matches?: (row: Row, form: Form) => boolean;
  /** The success message. Only needed if the screen doesn't show the change itself. */
  done?: string | ((form: Form) => string);
  /** Other queries that show the row. */
  refresh?: readonly QueryKey[];
  onDone?: () => void;
}

const GONE = "Qualcuno l'ha eliminato nel frattempo.";

const nameOf = (record: object) => String((record as { name?: unknown }).name ?? '').trim();
const hasSameName = (row: object, form: object) => nameOf(row) === nameOf(form);

/**
 * A form for a row of a list, or for a new one. As in `useRecordForm`, a save only changes the edited fields, and keeps
 * a colleague's other changes. After a lost answer, it checks whether the new row exists before creating it again.
 */
export function useRowForm<Row extends { id: number }, Form extends object>(
  options: RowFormOptions<Row, Form>,
) {
  const {
    list,
    keptAs = list.queryKey,
    row,
    toForm,
    create,
    update,
    created = '',
    done,
    matches = hasSameName,
  } = options;
  const client = useQueryClient();
  const isShown = useIsShown();
  const read = useQuery<Row[]>({ ...list, enabled: false });
  const rowIn = (rows: Row[] | undefined) => rows?.find(({ id }) => id === row?.id);
  const known = row && (rowIn(read.data) ?? row);
  const shown = toForm(known);
  const name = hashKey([keptAs, row?.id ?? 'new', Object.keys(shown)]);
  const edits = useEdits(shown, read.dataUpdatedAt, useKeptEdits(name));
  const doubts = useKeptDoubts(name);
  function drop(): void {
    edits.reset();
    doubts.clear();
  }
  useResumedNotice(edits.isResumed, drop);
  useDropOnClose(drop);
  const form = edits.form as Form;
  const readRow = async () => rowIn(await fetchNow<Row[], QueryKey>(client, list));

  const sendOnce = useSendOnce(doubts);
  /** The new row, if it was created by an attempt whose answer was lost. */
  const made = useRef<Row | void>(undefined);
  /** The form sent by that attempt. Unknown after a visit to another page, so all filled-in fields count as edits. */
  const sentForm = useRef<Form>(undefined);
  async function send(): Promise<void> {
    sentForm.current = form;
    await create?.(form);
  }
  async function createOnce(): Promise<undefined> {
    made.current ??= await sendOnce(send, {
      list,
      key: nameOf(form),
      matches: (other: Row) => matches(other, form),
    });
    if (!made.current) return;
    // Save what was edited since that attempt, and keep what a colleague has changed in the row.
    const now = toForm(made.current);
    // Fields that nobody has edited keep the server's value: a new menu is off.
    const wanted = mergeEdits(now, sentForm.current ?? toForm(undefined), form);
    if (!isAlike(wanted, now)) await update(made.current.id, wanted, made.current);
  }

  const saving = useAction(
    async (): Promise<Form | undefined> => {
      if (!row) return createOnce();
      const current = await readRow();
      if (!current) throw new WordedError(GONE);
      const sent = edits.applyTo(toForm(current));
      await update(row.id, sent, current);
      return sent;
    },
    {
      ...options,
      done: typeof done === 'function' ? done(form) : done,
      refresh: [list.queryKey, ...(options.refresh ?? [])],
      ifUnconfirmed: row ? undefined : unknownWhether(created),
      async isDone() {
        const current = row && (await readRow());
        if (!current) return undefined;
        const now = toForm(current);
        if (isAlike(edits.applyTo(now), now)) return true;
        return isSame(now, toForm(known)) ? false : undefined;
      },
      onStored(sent) {
        options.onStored?.();
        if (row) edits.saved(sent ?? form, !sent);
      },
      onDone() {
        // The text has become a row. If it were kept, it would create another one when the form is reopened.
        if (!row) reset();
        // The form of another row may have replaced this one in the meantime, and must stay open.
        if (isShown.current) options.onDone?.();
      },
    },
  );

  function reset(): void {
    drop();
    made.current = undefined;
    saving.clearError();
  }

  return {
    form,
    change: edits.change,
    dirty: edits.dirty,
    /** For a form that stays mounted while it switches to another row. */
    reset,
    save: async () => isFormReadable() && saving.run(),
    busy: saving.busy,
    error: saving.error,
    clearError: saving.clearError,
    turn: saving.turn,
  };
}

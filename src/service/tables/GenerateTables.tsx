/*
 * Shows a button that opens a dialog, where staff say how many tables they want, their default
 * capacity and, in free text, any special wishes. The input is parsed on each render into a wish
 * to send or problems to show. A successful request closes the dialog, refreshes the table queries
 * and reports the result, while a failed one leaves the dialog open with the input intact.
 */
import { useState } from 'react';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { toast } from '../../ui/notices';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { generateTables, tableKeys, tablesQuery } from './tablesApi';
import { type TableWish, NUMBERING_HINT, readTableWish, TABLES_FOUND } from './tablesModel';

/**
 * The numbers are kept as typed text, so that half-finished or wrong input can stay in the field
 * next to its error.
 */
const FIRST = { count: '10', defaultCapacity: '4', instructions: '' };

/** Lets the AI create tables from a description. The text is kept when the dialog is closed. */
export function GenerateTables() {
  // Both states live outside the dialog, which is removed when it closes. If the wish were kept
  // inside, the text would be lost with it.
  const [open, setOpen] = useState(false);
  const [wish, setWish] = useState(FIRST);
  const { sent, problems = {} } = readTableWish(wish);
  const { errors, check, reset } = useFieldErrors<keyof TableWish>(problems);
  // Builds on the latest state, so two changes in quick succession don't overwrite each other.
  const change = (fields: Partial<typeof FIRST>) => setWish((now) => ({ ...now, ...fields }));

  const sendOnce = useSendOnce();
  // The key is the whole wish, so a change to the count, the capacity or the instructions makes it
  // a different request.
  const generateOnce = (asked: TableWish) =>
    sendOnce(() => generateTables(asked), {
      list: tablesQuery,
      key: JSON.stringify(asked),
      // The AI chooses the capacities, so there is no property by which to tell whether a listed
      // table belongs to this wish. Every table matches.
      matches: () => true,
    });
  const generating = useAction(generateOnce, {
    failed: 'Operazione AI non riuscita. Riprova tra poco.',
    refresh: tableKeys,
    ifUnconfirmed: unknownWhether('i tavoli sono stati creati'),
    inPlace: true,
    // Starts the next wish afresh except for the default capacity, which is likely to stay the
    // same. An answer without "created" means that the tables were found in the list, so there is
    // no count to report. An empty message is replaced too, because || also skips empty strings.
    onDone: (answer) => {
      setOpen(false);
      setWish({ ...FIRST, defaultCapacity: wish.defaultCapacity });
      toast.success(
        'created' in answer ? answer.message || `Creati ${answer.created} tavoli.` : TABLES_FOUND,
      );
    },
  });

  // Clears the error of the last attempt first. Otherwise it would still be shown if the new input
  // fails the check and nothing is sent.
  function generate(): void {
    generating.clearError();
    if (check() && sent) void generating.run(sent);
  }

  // The dialog gets the state of the action, but with generate as its save, so that submitting
  // can't skip the check.
  return (
    <>
      <button
        type="button"
        className="button button--line"
        onClick={() => {
          // Reopening keeps the text but not the old errors, neither that of the request nor those
          // at the fields.
          generating.clearError();
          reset();
          setOpen(true);
        }}
      >
        ✨ Genera con AI
      </button>
      {open && (
        <FormDialog
          title="Genera tavoli con AI"
          form={{ ...generating, save: generate }}
          saveLabel="Genera e crea"
          busyLabel="Attendere…"
          onClose={() => setOpen(false)}
        >
          <p className="soft small">
            {NUMBERING_HINT} L'AI imposta le <b>capienze</b> in base alla capienza predefinita e alle
            istruzioni.
          </p>
          <TextField
            label="Quanti tavoli"
            inputMode="numeric"
            autoComplete="off"
            error={errors.count}
            value={wish.count}
            onChange={(count) => change({ count })}
          />
          <TextField
            label="Capienza predefinita (posti)"
            inputMode="numeric"
            autoComplete="off"
            error={errors.defaultCapacity}
            value={wish.defaultCapacity}
            onChange={(defaultCapacity) => change({ defaultCapacity })}
          />
          <TextAreaField
            label="Istruzioni (opzionale)"
            rows={3}
            placeholder="Es. I primi 4 tavoli da 2 posti, gli altri da 6."
            value={wish.instructions}
            onChange={(instructions) => change({ instructions })}
          />
        </FormDialog>
      )}
    </>
  );
}

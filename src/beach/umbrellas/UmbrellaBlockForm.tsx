/*
 * Lets staff create umbrellas for a range of numbers that share row, sector, lettini and price.
 * All typed text lives in one form object, which the two number fields and `SharedFields` change
 * through the same function. On submit, `check` must pass before the action runs and turns the
 * text into a request body. The answer counts created and skipped umbrellas, and the form is then
 * emptied for the next block.
 */
import { useState } from 'react';
import { joinWithDots } from '../../core/text/values';
import { NumberTextField } from '../../ui/fields/NumberField';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { toast } from '../../ui/notices';
import { FoldingCard } from '../../ui/page/FoldingCard';
import { useAction } from '../../ui/writing/useAction';
import { umbrellasApi, umbrellasQuery } from '../beachApi';
import type { BeachLayout } from '../beachModel';
import { SharedFields } from './SharedFields';
import { blockProblems, EMPTY_BLOCK, sharedBody } from './umbrellaForm';

export function UmbrellaBlockForm({ layout, needed }: { layout: BeachLayout | undefined; needed: boolean }) {
  const [form, setForm] = useState(EMPTY_BLOCK);
  // Merges into the form of the current render, so fields that change together belong in one call:
  // a second call in the same render would drop the first one's change.
  const change = (fields: Partial<typeof form>) => setForm({ ...form, ...fields });
  // A bad range is reported under `from` alone, so the second number field has no error of its
  // own.
  const { errors, check } = useFieldErrors(blockProblems(form));
  // Submitting passes `check` first, so both texts are whole numbers here: "1" and "20" ask for 20
  // umbrellas.
  const creating = useAction(
    () =>
      umbrellasApi.createBlock({
        fromNumber: Number(form.from),
        toNumber: Number(form.to),
        ...sharedBody(form),
      }),
    {
      failed: 'Errore nella creazione multipla',
      ifUnconfirmed:
        'Non sappiamo se gli ombrelloni sono stati creati. Riprova pure: quelli che ci sono già vengono saltati.',
      refresh: [umbrellasQuery.queryKey],
      onDone({ created, skipped }) {
        toast.success(
          `${joinWithDots(`Creati ${created} ombrelloni`, skipped > 0 && `${skipped} saltati (già esistenti)`)}.`,
        );
        // Emptied here and not on submit, so the typed range is still there to send again after a
        // failure.
        setForm(EMPTY_BLOCK);
      },
    },
  );

  return (
    <FoldingCard title="Crea ombrelloni multipli" needed={needed}>
      <Form
        className="stack"
        aria-label="Crea ombrelloni multipli"
        noValidate
        onSubmit={() => check() && creating.run()}
      >
        <p className="help">
          Crea in blocco un intervallo di numeri (da → a) con fila e attributi condivisi. I numeri già
          esistenti vengono saltati.
        </p>
        <div className="beach-fields">
          <NumberTextField
            label="Da numero"
            min={1}
            placeholder="1"
            error={errors.from}
            value={form.from}
            onChange={(from) => change({ from })}
          />
          <NumberTextField
            label="A numero"
            min={1}
            placeholder="20"
            value={form.to}
            onChange={(to) => change({ to })}
          />
          <SharedFields form={form} layout={layout} errors={errors} onChange={change} />
        </div>
        <div className="cluster">
          <button type="submit" className="button button--line" disabled={creating.busy}>
            {creating.busy ? 'Creazione…' : 'Crea blocco'}
          </button>
        </div>
      </Form>
    </FoldingCard>
  );
}

/*
 * A dialog to add, rename and delete the areas of the store. The new-area form, the list and the
 * rows all work on `stockAreasQuery`: the query fills the list, and each kind of write is given
 * the same query. Typed text stays in the component that owns the input, so a half-typed name in
 * one row doesn't touch the others. Errors of stock writes appear in the dialog's own error slot
 * through `useStockDialogError`.
 */
import { useQuery } from '@tanstack/react-query';
import { useId, useState } from 'react';
import { pluralize } from '../../core/text/values';
import { Dialog } from '../../ui/dialogs/Dialog';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FieldError } from '../../ui/fields/FieldError';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { useRowForm } from '../../ui/forms/useRowForm';
import { inventoryApi, stockAreasQuery } from './inventoryApi';
import type { StockArea } from './inventoryModel';
import { useStockDialogError, useStockRowChange, useStockWrite } from './stockWrites';

export function StockAreasModal({ onClose }: { onClose: () => void }) {
  const confirm = useConfirm();
  // One removal state serves the whole list: while an area is being deleted, the delete buttons of
  // all rows are disabled. The call itself starts only from the confirmation's callback.
  const removing = useStockRowChange(stockAreasQuery, inventoryApi.deleteArea, () => undefined);
  return (
    <Dialog
      title="Aree del magazzino"
      error={useStockDialogError()}
      onClose={onClose}
      actions={
        <button type="button" className="button" onClick={onClose}>
          Chiudi
        </button>
      }
    >
      <p className="help">
        Le aree sono le zone fisiche (Dispensa, Frigo 1, Cantina…). Lo scaffale preciso si indica sul singolo
        articolo. Cancellare un'area non tocca gli articoli: restano semplicemente senza collocazione.
      </p>
      <NewArea />
      <AsyncView
        query={useQuery(stockAreasQuery)}
        what="le aree"
        empty="Nessun'area ancora: crea la prima qui sopra."
      >
        {(areas) => (
          <ul className="records">
            {areas.map((area) => (
              <AreaRow
                key={area.id}
                area={area}
                isRemoving={removing.busy}
                onRemove={() =>
                  confirm(
                    {
                      title: `Eliminare l'area «${area.name}»?`,
                      text: 'Gli articoli che ci stanno restano senza collocazione.',
                      confirm: 'Elimina',
                    },
                    () => removing.run(area.id),
                  )
                }
              />
            ))}
          </ul>
        )}
      </AsyncView>
    </Dialog>
  );
}

function NewArea() {
  const [name, setName] = useState('');
  // The rule is worked out on each render, but the form sends nothing until `check()` accepts the
  // name on submit. A name of only spaces counts as empty.
  const { errors, check, reset } = useFieldErrors({ name: !name.trim() && "Scrivi il nome dell'area." });
  const problemId = useId();
  const sendOnce = useSendOnce();
  const create = () => inventoryApi.createArea(name);
  // The name goes along with the request, so that `sendOnce` can look for an area of that name in
  // the list. `ifUnconfirmed` supplies the words for a request whose outcome isn't known, when the
  // area may or may not exist.
  const creating = useAction(() => sendOnce(create, byName(stockAreasQuery, name)), {
    ...useStockWrite(() => {
      // Clearing the field makes the name empty, which the rule above counts as an error.
      // Resetting the errors in the same step keeps the fresh form from complaining.
      setName('');
      reset();
    }),
    ifUnconfirmed: unknownWhether("l'area è stata creata"),
  });
  return (
    <Form className="tools" onSubmit={() => check() && creating.run()}>
      <input
        className="input inventory-areas__name"
        placeholder="Nuova area (es. Frigo 1)"
        aria-label="Nuova area"
        aria-invalid={errors.name ? true : undefined}
        aria-describedby={errors.name && problemId}
        disabled={creating.busy}
        value={name}
        onChange={({ target }) => setName(target.value)}
      />
      <button type="submit" className="button button--main" disabled={creating.busy}>
        Aggiungi
      </button>
      <FieldError id={problemId}>{errors.name}</FieldError>
    </Form>
  );
}

interface AreaRowProps {
  area: StockArea;
  /**
   * True while any area is being deleted, not just this one.
   */
  isRemoving: boolean;
  onRemove: () => void;
}

/**
 * Each row holds its own draft of the name and offers to save it only when it differs from the
 * stored one. Deleting is left to the parent, which asks first.
 */
function AreaRow({ area, isRemoving, onRemove }: AreaRowProps) {
  const { form, change, save, busy } = useRowForm({
    ...useStockWrite(),
    list: stockAreasQuery,
    row: area,
    // The stored row can be missing, and then the form starts from an empty name.
    toForm: (stored) => ({ name: stored?.name ?? '' }),
    update: (id, { name }) => inventoryApi.renameArea(id, name),
  });
  // Trimmed for the comparison: "Cantina " typed over "Cantina" is no change, so no save button
  // appears. The form's `onSubmit` repeats the condition, because Enter in the only text field
  // submits the form even when that button isn't there.
  const name = form.name.trim();
  return (
    <li>
      <Form className="record" onSubmit={() => name && name !== area.name && save()}>
        <input
          className="input inventory-areas__name"
          aria-label={`Nome dell'area ${area.name}`}
          value={form.name}
          onChange={({ target }) => change({ name: target.value })}
        />
        <span className="record__detail">{pluralize(area.itemCount ?? 0, 'articolo', 'articoli')}</span>
        <div className="record__actions">
          {name && name !== area.name && (
            <button type="submit" className="button button--small button--main" disabled={busy}>
              Salva
            </button>
          )}
          <button
            type="button"
            className="button button--small button--plain button--danger"
            aria-label={`Elimina ${area.name}`}
            disabled={isRemoving}
            onClick={onRemove}
          >
            Elimina
          </button>
        </div>
      </Form>
    </li>
  );
}

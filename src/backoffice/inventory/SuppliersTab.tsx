/*
 * Lists the suppliers and lets the user create, edit and delete them. One state value decides
 * whether the form is open and for which supplier. The form turns a supplier into plain strings
 * for its fields, and turns these back into a request body on saving. Table, deletion and form all
 * work with `suppliersQuery`, so they refer to the same list.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useRowForm } from '../../ui/forms/useRowForm';
import { inventoryApi, suppliersQuery } from './inventoryApi';
import type { Supplier, SupplierBody } from './inventoryModel';
import { useStockDialogError, useStockRowChange, useStockWrite } from './stockWrites';

/**
 * The titles match the cells of a row by position, so both must change together. The blank one
 * stands above the buttons.
 */
const COLUMNS = ['Fornitore', 'Telefono', 'Email', { amount: 'Articoli' }, 'Note', ''];

export function SuppliersTab() {
  /** The supplier in the form. Null for a new one, undefined while the form is closed. */
  const [edited, setEdited] = useState<Supplier | null>();
  const confirm = useConfirm();
  // The row function returns undefined because nothing is left of a deleted supplier, whereas
  // deactivating an article returns a changed copy. All rows share this one action, so a running
  // deletion disables every delete button.
  const removing = useStockRowChange(suppliersQuery, inventoryApi.deleteSupplier, () => undefined);
  // The form is open for anything but undefined. A plain truth test would fail for a new supplier,
  // whose value is null. The form itself expects undefined in that case, hence the conversion
  // where it is mounted.
  return (
    <div className="stack">
      <div className="tools">
        <p className="help inventory-hint">
          I fornitori si assegnano ai singoli articoli; telefono ed email compaiono anche nella lista
          Riordino. Cancellare un fornitore non tocca gli articoli.
        </p>
        <button type="button" className="button button--line tools__end" onClick={() => setEdited(null)}>
          + Nuovo fornitore
        </button>
      </div>
      <AsyncView
        query={useQuery(suppliersQuery)}
        what="i fornitori"
        empty="🚚 Nessun fornitore ancora. Crea il primo con telefono ed email: te li ritroverai pronti nella lista della spesa."
      >
        {(suppliers) => (
          <DataTable label="Fornitori" columns={COLUMNS} className="data-table--acts">
            {suppliers.map((supplier) => (
              <tr key={supplier.id}>
                <th scope="row">{supplier.name}</th>
                <td className="num inventory-phone">
                  {supplier.phone ? <a href={`tel:${supplier.phone}`}>{supplier.phone}</a> : '—'}
                </td>
                <td>{supplier.email ? <a href={`mailto:${supplier.email}`}>{supplier.email}</a> : '—'}</td>
                <td className="amount">{supplier.itemCount}</td>
                <td>{supplier.notes || '—'}</td>
                <td>
                  <div className="record__actions">
                    <button
                      type="button"
                      className="button button--small button--line"
                      aria-label={`Modifica ${supplier.name}`}
                      onClick={() => setEdited(supplier)}
                    >
                      Modifica
                    </button>
                    <button
                      type="button"
                      className="button button--small button--plain button--danger"
                      aria-label={`Elimina ${supplier.name}`}
                      disabled={removing.busy}
                      onClick={() =>
                        confirm(
                          {
                            title: `Eliminare il fornitore «${supplier.name}»?`,
                            text: 'I suoi contatti vanno persi. Articoli, spese e documenti restano, senza fornitore.',
                            confirm: 'Elimina',
                          },
                          () => removing.run(supplier.id),
                        )
                      }
                    >
                      Elimina
                    </button>
                  </div>
                </td>
              </tr>
            ))}
          </DataTable>
        )}
      </AsyncView>
      {edited !== undefined && (
        <SupplierFormModal supplier={edited ?? undefined} onClose={() => setEdited(undefined)} />
      )}
    </div>
  );
}

/**
 * The fields need strings, so a missing value becomes an empty one. Without a supplier, all four
 * start empty.
 */
const toForm = (supplier: Supplier | undefined) => ({
  name: supplier?.name ?? '',
  phone: supplier?.phone ?? '',
  email: supplier?.email ?? '',
  notes: supplier?.notes ?? '',
});

/**
 * The way back from `toForm`: an emptied field is sent as null. Clearing the phone number
 * therefore removes it instead of storing an empty text.
 */
const toBody = ({ name, phone, email, notes }: ReturnType<typeof toForm>): SupplierBody => ({
  name,
  phone: phone || null,
  email: email || null,
  notes: notes || null,
});

function SupplierFormModal({ supplier, onClose }: { supplier: Supplier | undefined; onClose: () => void }) {
  const error = useStockDialogError();
  // Without a `row` the form is for a new supplier, otherwise for a change to that one. `saving`
  // collects whatever else the hook returns, including its `save`, and is handed on to the dialog.
  const { form, change, ...saving } = useRowForm({
    ...useStockWrite(onClose),
    list: suppliersQuery,
    row: supplier,
    toForm,
    create: (typed) => inventoryApi.createSupplier(toBody(typed)),
    // The id comes from the hook, and `toBody` is applied here as for a new supplier, so both ways
    // send empty fields alike.
    update: (id, typed) => inventoryApi.updateSupplier(id, toBody(typed)),
    created: 'il fornitore è stato creato',
  });
  // A name of spaces only counts as missing. The condition is evaluated on each render, so `check`
  // judges the current text.
  const { errors, check } = useFieldErrors({ name: !form.name.trim() && 'Scrivi il nome del fornitore.' });
  // `save` must come after the spread. In the other order, the hook's own `save` would win and an
  // empty name would be sent unchecked.
  return (
    <FormDialog
      title={supplier ? 'Modifica fornitore' : 'Nuovo fornitore'}
      form={{ ...saving, error, save: () => check() && saving.save() }}
      onClose={onClose}
    >
      <TextField
        label="Nome *"
        placeholder="Es. Ortofrutta Rossi"
        error={errors.name}
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <TextField
        label="Telefono (opzionale)"
        inputMode="tel"
        value={form.phone}
        onChange={(phone) => change({ phone })}
      />
      <TextField
        label="Email (opzionale)"
        inputMode="email"
        value={form.email}
        onChange={(email) => change({ email })}
      />
      <TextAreaField
        label="Note"
        rows={2}
        placeholder="Es. consegna il martedì e venerdì, ordine minimo 50€"
        value={form.notes}
        onChange={(notes) => change({ notes })}
      />
    </FormDialog>
  );
}

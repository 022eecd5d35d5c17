/*
 * One dialog both creates and edits a stock article. `stockItemToForm` turns the stored article
 * into form values, the fields change those values one at a time, and `buildStockItemBody` turns
 * them back into the request body. `useRowForm` holds the draft and picks the create or the update
 * call, while `useFieldErrors` stands in front of saving. A new field therefore needs an input
 * here and its part in both conversions, or it would be shown without being sent, or sent without
 * being filled in.
 */
import { useQuery } from '@tanstack/react-query';
import { DropdownField, TextAreaField, TextField } from '../../ui/fields/Field';
import { QuantityField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useRowForm } from '../../ui/forms/useRowForm';
import { Options } from '../../ui/fields/Options';
import { inventoryApi, stockItemsQuery } from './inventoryApi';
import { PURCHASE_VAT_RATES, STOCK_UNIT_OPTIONS, unitSymbol, type StockItem } from './inventoryModel';
import { purchaseCostBasisQuery, purchaseCostHint } from './purchaseCostBasis';
import { buildStockItemBody, stockItemToForm } from './stockItems';
import { useStockDialogError, useStockWrite } from './stockWrites';
import { AreaField, SupplierField } from './SupplierAndAreaField';

/**
 * `item` decides the mode: `undefined` means a new article. Besides the title and the call used,
 * it controls two fields: the initial stock is asked only for a new article, and the warning that
 * changing the unit converts nothing appears only for an existing one.
 */
export function StockItemFormModal({ item, onClose }: { item: StockItem | undefined; onClose: () => void }) {
  // Used just for the hint under the cost field. It is `undefined` until loaded, and the dialog
  // doesn't wait for it, so `purchaseCostHint` has to cope with that.
  const { data: basis } = useQuery(purchaseCostBasisQuery);
  const error = useStockDialogError();
  // `form` is the draft and `change` takes just the fields that are new, as in `change({ name })`.
  // Everything else the hook returns is gathered in `saving` and handed to the dialog below.
  // `onClose` goes to `useStockWrite`, so closing after a save is tied to the write and not to the
  // click on the button.
  const { form, change, ...saving } = useRowForm({
    ...useStockWrite(onClose),
    list: stockItemsQuery,
    row: item,
    toForm: stockItemToForm,
    // Create and update build their body with the same function, so a rule for turning form values
    // into a request belongs in `buildStockItemBody`, where it holds for both.
    create: (typed) => inventoryApi.createItem(buildStockItemBody(typed)),
    update: (id, typed) => inventoryApi.updateItem(id, buildStockItemBody(typed)),
    created: "l'articolo è stato creato",
  });
  // The name is the only field checked here, and spaces alone don't count. The check needs the
  // current draft, so it comes after `useRowForm`.
  const { errors, check } = useFieldErrors({ name: !form.name.trim() && "Scrivi il nome dell'articolo." });

  // `save` must follow `...saving` in the `form` prop, because it replaces the hook's own `save`
  // with one that runs the check first. The number fields use `undefined` for empty while the form
  // stores null, so each converts in both directions. They do it with `??`, not `||`, which keeps
  // a typed 0: a threshold of 0 stays 0, and only a cleared field becomes null.
  return (
    <FormDialog
      wide
      title={item ? 'Modifica articolo' : 'Nuovo articolo'}
      form={{ ...saving, error, save: () => check() && saving.save() }}
      onClose={onClose}
    >
      <div className="form-grid">
        <TextField
          label="Nome *"
          placeholder="Es. Farina 00"
          error={errors.name}
          value={form.name}
          onChange={(name) => change({ name })}
        />
        <DropdownField
          label="Unità di misura *"
          hint={item && "Cambiare unità NON converte giacenza e distinte: fallo solo se l'articolo è nuovo."}
          value={form.unit}
          onChange={(unit) => change({ unit })}
        >
          <Options of={STOCK_UNIT_OPTIONS} />
        </DropdownField>
        {!item && (
          <QuantityField
            label="Giacenza iniziale (opzionale)"
            placeholder="0"
            hint="Registrata come primo carico nel registro movimenti."
            unit={unitSymbol(form.unit)}
            value={form.initialQuantity ?? undefined}
            onChange={(quantity) => change({ initialQuantity: quantity ?? null })}
          />
        )}
        <QuantityField
          label="Soglia di riordino (opzionale)"
          placeholder="Es. 2000"
          hint="Sotto questa quantità ricevi un avviso e l'articolo entra nella lista Riordino."
          unit={unitSymbol(form.unit)}
          value={form.reorderThreshold ?? undefined}
          onChange={(threshold) => change({ reorderThreshold: threshold ?? null })}
        />
        <QuantityField
          label="Costo per unità (opzionale)"
          placeholder="Es. 0,0012"
          hint={`${purchaseCostHint(basis)} Serve per valore magazzino, food cost, report e stima IVA acquisti.`}
          value={form.costPerUnit ?? undefined}
          onChange={(cost) => change({ costPerUnit: cost ?? null })}
        />
        <DropdownField
          label="IVA di acquisto"
          hint={
            <>
              Usata SOLO per la stima dello scorporo IVA nelle Statistiche — conferma le aliquote col
              commercialista. Se non la scegli usiamo il 10% come ripiego <strong>nostro</strong>, e te lo
              diciamo in cima alla pagina.
            </>
          }
          value={form.purchaseVatRate}
          onChange={(purchaseVatRate) => change({ purchaseVatRate })}
        >
          <option value="">— scegli l'aliquota —</option>
          {PURCHASE_VAT_RATES.map((rate) => (
            <option key={rate} value={rate}>
              {rate}%
            </option>
          ))}
        </DropdownField>
        <SupplierField
          label="Fornitore (opzionale)"
          emptyHint="Crea i fornitori (con telefono ed email) nella tab «Fornitori»."
          storedName={item?.supplierName}
          value={form.supplierId}
          onChange={(supplierId) => change({ supplierId })}
        />
        <AreaField
          label="Area del magazzino (opzionale)"
          emptyHint="Crea le aree (Dispensa, Frigo 1…) dal bottone «Gestisci aree» nella tab Articoli."
          storedName={item?.areaName}
          value={form.areaId}
          onChange={(areaId) => change({ areaId })}
        />
        <TextField
          label="Scaffale / posizione (opzionale)"
          placeholder="Es. Scaffale A3"
          value={form.shelfLocation}
          onChange={(shelfLocation) => change({ shelfLocation })}
        />
        <div className="inventory-shelf">
          <TextField
            label="Fila (opzionale)"
            placeholder="Es. A"
            value={form.shelfRow}
            onChange={(shelfRow) => change({ shelfRow })}
          />
          <TextField
            label="Altezza / ripiano (opzionale)"
            placeholder="Es. 2, alto"
            value={form.shelfLevel}
            onChange={(shelfLevel) => change({ shelfLevel })}
          />
        </div>
        <TextField
          label="Temperatura di conservazione suggerita (opzionale)"
          placeholder="Es. 2-4 °C, ambiente"
          value={form.storageTemperature}
          onChange={(storageTemperature) => change({ storageTemperature })}
        />
        <TextField
          label="Scadenza (opzionale)"
          type="date"
          hint="La data più vicina tra le confezioni in casa (senza tracciamento lotti è un valore unico: aggiornala al carico)."
          value={form.expiryDate}
          onChange={(expiryDate) => change({ expiryDate })}
        />
      </div>
      <TextAreaField label="Note" rows={2} value={form.notes} onChange={(notes) => change({ notes })} />
    </FormDialog>
  );
}

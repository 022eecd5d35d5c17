/*
 * Turns a scanned code without an article into a new stock article. `useNewItem` holds the fields
 * and sends them; the form below it draws them, checks the name and shows the name that the
 * article will get. The fields start with the catalogue's data if there is an entry. After a
 * successful write, the caller gets the article together with a message that says what became of
 * the code in the shared catalogue.
 */
import { useState } from 'react';
import { inventoryApi, stockItemsQuery } from '../../backoffice/inventory/inventoryApi';
import {
  unitSymbol,
  type BarcodeItemAnswer,
  type StockItem,
  type StockUnit,
} from '../../backoffice/inventory/inventoryModel';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { Tabs } from '../../ui/Tabs';
import { useAction } from '../../ui/writing/useAction';
import { hapticFeedback } from '../../core/native/haptics';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { MobileStepper } from '../MobileStepper';
import { countedIn } from './stockTileModel';
import type { UnmatchedCode } from './useBarcodeScan';

/**
 * The order of the chips. The form starts with PZ if the catalogue suggests no unit.
 */
const UNITS: StockUnit[] = ['PZ', 'KG', 'G', 'L', 'ML'];

/**
 * Joins the parts that aren't blank, with single spaces. For example, "Passata  di pomodoro ", ""
 * and "700 g" give "Passata di pomodoro 700 g". If all parts are blank, the result is empty and
 * the form hides the preview.
 */
const nameFrom = (...parts: string[]) =>
  parts
    .map((part) => part.replace(/\s+/g, ' ').trim())
    .filter(Boolean)
    .join(' ');

/**
 * Chooses the message from the catalogue's outcome. `hadCatalogEntry` only counts in the last
 * case, where the code was neither added nor stopped by the daily limit: it tells an entry that
 * was known at the scan from one that appeared in the meantime.
 */
export function createdFromBarcodeMessage(
  outcome: string,
  dailyLimit: number,
  hadCatalogEntry: boolean,
): string {
  if (outcome === 'AGGIUNTA')
    return 'Articolo creato. Il codice è entrato nel catalogo comune: gli altri locali lo troveranno già compilato.';
  if (outcome === 'TETTO_GIORNALIERO')
    return `Articolo creato. Oggi il tuo locale ha già aggiunto ${dailyLimit} codici al catalogo comune: questo resta nel tuo magazzino.`;
  return hadCatalogEntry
    ? 'Articolo creato.'
    : 'Articolo creato. Nel frattempo un altro locale aveva aggiunto questo codice al catalogo comune: vale la sua voce.';
}

interface NewItemProps {
  scanned: UnmatchedCode;
  onBack: () => void;
  /**
   * `news` is a finished message for the user.
   */
  onCreated: (item: StockItem, news: string) => void;
}

/** Creates an article for a code that this venue has never scanned, starting with data from the shared catalogue. */
function useNewItem({ scanned: { code, format, catalog }, onCreated }: Omit<NewItemProps, 'onBack'>) {
  // The catalogue's data is only read on the first render. A form that stays mounted keeps its
  // fields even if `scanned` changes.
  const [form, setForm] = useState({
    name: catalog?.name ?? '',
    brand: catalog?.brand ?? '',
    packageSize: catalog?.packageSize ?? '',
    unit: catalog?.suggestedUnit ?? 'PZ',
    initialQuantity: 0,
  });
  // Keeps the sending in one place across renders, so that a repeated attempt goes through the
  // same guard.
  const sendOnce = useSendOnce();
  // Blank optional fields are sent as null, and so is a quantity of 0. Fields that aren't blank go
  // out as typed: the tidied name is only used for the preview.
  const create = (): Promise<BarcodeItemAnswer> =>
    inventoryApi.createItemFromBarcode({
      code,
      symbology: format,
      name: form.name,
      brand: form.brand.trim() ? form.brand : null,
      packageSize: form.packageSize.trim() ? form.packageSize : null,
      unit: form.unit,
      initialQuantity: form.initialQuantity || null,
    });
  // The code identifies the article in both places: as the key of the attempt and as the way to
  // find the article in the stock list if the answer was lost. That is why `onDone` has to deal
  // with two shapes, the full answer and a plain stock item.
  const creating = useAction(
    () => sendOnce(create, { list: stockItemsQuery, key: code, matches: ({ barcode }) => barcode === code }),
    {
      failed: 'Articolo non creato. Riprova.',
      describe: mobileErrorMessage,
      ifUnconfirmed: unknownWhether("l'articolo è stato creato"),
      onFailed: () => hapticFeedback('error'),
      onDone(answer) {
        hapticFeedback('success');
        // After a lost answer, the article was found in the list, which doesn't say what happened in the catalogue.
        if ('item' in answer)
          onCreated(
            answer.item,
            createdFromBarcodeMessage(answer.catalog, answer.dailyLimit, catalog !== null),
          );
        else onCreated(answer, 'Articolo creato.');
      },
    },
  );
  // `change` merges into the form of the current render, so two calls in the same event would lose
  // the first. Fields that change together belong in one call, as with the unit, which also sets
  // the quantity back to 0 because 5 pieces don't mean 5 kilos.
  return { form, change: (fields: Partial<typeof form>) => setForm({ ...form, ...fields }), creating };
}

export function BarcodeNewItemForm({ onBack, ...item }: NewItemProps) {
  const { code, catalog } = item.scanned;
  // `onBack` was split off before, since the hook has no use for it.
  const { form, change, creating } = useNewItem(item);
  // `unit` is also the key of the stepper: another unit builds a new one, so no typed text is left
  // over, and `countedIn` supplies its settings for that unit.
  const { name, brand, packageSize, unit, initialQuantity } = form;
  const preview = nameFrom(name, brand, packageSize);
  // A name of nothing but spaces counts as missing. Submitting calls `check` first, and nothing is
  // sent if it fails.
  const { errors, check } = useFieldErrors({ name: !name.trim() && 'Scrivi il nome del prodotto.' });
  return (
    <Form className="stack" aria-label="Nuovo articolo dal codice" onSubmit={() => check() && creating.run()}>
      <p>
        Codice <strong className="num">{code}</strong>
      </p>
      <p className="small soft">
        {catalog
          ? 'Dati dal catalogo comune. Se li cambi, cambiano solo per il tuo articolo.'
          : 'Nome, marca, formato e unità entreranno nel catalogo comune: li vedranno gli altri locali che scansionano questo codice, non il nome del tuo locale.'}
      </p>
      <TextField
        label="Prodotto"
        aria-required
        maxLength={100}
        error={errors.name}
        placeholder="es. Passata di pomodoro"
        value={name}
        onChange={(text) => change({ name: text })}
      />
      <TextField
        label="Marca (facoltativa)"
        maxLength={60}
        value={brand}
        onChange={(text) => change({ brand: text })}
      />
      <TextField
        label="Formato (facoltativo)"
        maxLength={30}
        placeholder="es. 1 L, 500 g"
        value={packageSize}
        onChange={(text) => change({ packageSize: text })}
      />
      <p className="field__label small">Unità di misura in magazzino</p>
      <Tabs
        className="cluster"
        tabClassName="chip"
        label="Unità di misura in magazzino"
        options={UNITS.map((id) => ({ id, label: unitSymbol(id) }))}
        value={unit}
        onChange={(next) => change({ unit: next, initialQuantity: 0 })}
      />
      <p className="field__label small">Giacenza iniziale</p>
      <MobileStepper
        key={unit}
        typed
        label="Giacenza iniziale del nuovo articolo"
        {...countedIn(unit)}
        value={initialQuantity}
        onChange={(quantity) => change({ initialQuantity: quantity })}
      />
      {preview && (
        <p className="small">
          Nel tuo magazzino si chiamerà «<strong>{preview}</strong>». Soglia, costo e fornitore li aggiungi
          dal gestionale.
        </p>
      )}
      <FailureLine>{creating.error}</FailureLine>
      <MobileButton type="submit" size="hot" block disabled={creating.busy}>
        {creating.busy ? 'Creazione…' : 'Crea articolo'}
      </MobileButton>
      <MobileButton variant="ghost" disabled={creating.busy} onClick={onBack}>
        Indietro
      </MobileButton>
    </Form>
  );
}

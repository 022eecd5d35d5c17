/*
 * Registers a manual movement for one article: an addition, a waste or a counted balance. Saving
 * first checks that a quantity was entered, then sends the movement. If the answer gets lost, the
 * same request is repeated before the dialog reports an error.
 */
import { useState } from 'react';
import { isAnswerLost } from '../../core/http/errors';
import { createRequestIds } from '../../core/http/requestIds';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { QuantityField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { inventoryApi } from './inventoryApi';
import { unitSymbol, withUnit, type ManualMovementKind, type StockItem } from './inventoryModel';
import { useStockDialogError, useStockWrite } from './stockWrites';

/**
 * The same number has a different effect for each kind. With 10 in stock and a quantity of 4,
 * CARICO leads to 14, SPRECO to 6 and RETTIFICA to 4. The keys are sent as the movement's type,
 * and their order is the order of the options.
 */
const KINDS: Record<ManualMovementKind, { label: string; hint: string }> = {
  CARICO: {
    label: 'Carico (aggiungi)',
    hint: 'La quantità viene AGGIUNTA alla giacenza (es. consegna del fornitore).',
  },
  SPRECO: {
    label: 'Spreco (togli)',
    hint: 'La quantità viene SOTTRATTA dalla giacenza (rotture, scadenze, sprechi).',
  },
  RETTIFICA: {
    label: 'Rettifica (imposta il saldo contato)',
    hint: 'Inserisci il SALDO CONTATO: la giacenza viene impostata a questo valore (conteggio fisico).',
  },
};

export function StockMovementModal({ item, onClose }: { item: StockItem; onClose: () => void }) {
  const [type, setType] = useState<ManualMovementKind>('CARICO');
  // Undefined means that nothing was entered. Zero is a different case and passes the check, since
  // a count can find an empty shelf.
  const [quantity, setQuantity] = useState<number>();
  const [note, setNote] = useState('');
  // Created once for each opened dialog. A new object on each render would forget the ids already
  // used, and a repeated save could no longer be matched to the first attempt.
  const [requests] = useState(() => createRequestIds());
  const { errors, check } = useFieldErrors({
    quantity: quantity === undefined && `Scrivi la quantità in ${unitSymbol(item.unit)}, solo il numero.`,
  });

  async function register(): Promise<void> {
    // The check before saving has already stopped an undefined quantity, so the 0 only satisfies
    // the type.
    const movement = { type, quantity: quantity ?? 0, note: note || null };
    const send = () => requests.send(movement, (body) => inventoryApi.registerMovement(item.id, body));
    try {
      await send();
    } catch (failure) {
      // Repeat the request after a lost answer. It has the same id, so the server counts the movement only once.
      const isCounted = isAnswerLost(failure) && (await retryUntilAnswered(() => send().then(() => true)));
      // Reached by an error that is no lost answer, which isn't retried, and by a retry that ended
      // without success. The first failure is the one passed on.
      if (!isCounted) throw failure;
    }
  }
  const error = useStockDialogError();
  const registering = useAction(register, {
    ...useStockWrite(onClose),
    ifUnconfirmed:
      'Non sappiamo se il movimento è stato registrato. Riprova pure: viene contato una volta sola.',
  });

  // Changing the type keeps the number entered but alters its meaning, so label and hint change
  // with it.
  return (
    <FormDialog
      title={`Movimento — ${item.name}`}
      form={{ save: () => check() && registering.run(), busy: registering.busy, error }}
      saveLabel="Registra"
      onClose={onClose}
    >
      <p>
        Giacenza attuale: <strong>{withUnit(item.quantity, item.unit)}</strong>
      </p>
      <DropdownField label="Tipo" value={type} onChange={setType}>
        {Object.entries(KINDS).map(([kind, { label }]) => (
          <option key={kind} value={kind}>
            {label}
          </option>
        ))}
      </DropdownField>
      <QuantityField
        label={`${type === 'RETTIFICA' ? 'Nuovo saldo' : 'Quantità'} (${unitSymbol(item.unit)})`}
        hint={KINDS[type].hint}
        error={errors.quantity}
        unit={unitSymbol(item.unit)}
        value={quantity}
        onChange={setQuantity}
      />
      <TextField label="Nota (opzionale)" placeholder="Es. bolla n. 123" value={note} onChange={setNote} />
    </FormDialog>
  );
}

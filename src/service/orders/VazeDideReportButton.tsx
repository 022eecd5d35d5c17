/*
 * Lets staff report an unpaid bill: a button opens a dialog that asks for a description and sends
 * it with whatever identifies the bill. The table, order and payment request numbers pass
 * unchanged from the button through the dialog into the request, where a missing one becomes null.
 * The text lives in the dialog's own state and has to pass the field check before anything is
 * sent.
 */
import { useState } from 'react';
import { useOpenDialog } from '../../ui/dialogs/DialogHost';
import { TextAreaField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useAction } from '../../ui/writing/useAction';
import { sendVazeDideReport } from './ordersApi';

interface UnpaidBill {
  tableNumber?: number | null;
  orderId?: number;
  paymentRequestId?: number;
}

interface VazeDideReportButtonProps extends UnpaidBill {
  className?: string;
  label?: string;
}

/** Reports guests who left without paying. */
export function VazeDideReportButton(props: VazeDideReportButtonProps) {
  // Takes the button's own props out, so that `bill` can be spread into the dialog without them.
  const { className = 'button', label = '🚨 Non ha pagato', ...bill } = props;
  const openDialog = useOpenDialog();
  return (
    <button
      type="button"
      className={className}
      title="Segnala un conto non saldato"
      onClick={() => openDialog((close) => <VazeDideReportDialog {...bill} onClose={close} />)}
    >
      {label}
    </button>
  );
}

function VazeDideReportDialog(props: UnpaidBill & { onClose: () => void }) {
  // The defaults turn undefined into null, which the `!== null` checks below rely on: a missing
  // order would otherwise show as "ordine #undefined".
  const { tableNumber = null, orderId = null, paymentRequestId = null, onClose } = props;
  const [text, setText] = useState('');
  const reportText = text.trim();
  // Text of spaces alone is trimmed to an empty string, so it gets the error too. With real text
  // the value is false, which means no error.
  const { errors, check } = useFieldErrors({
    text: !reportText && 'Descrivi cosa è successo prima di inviare.',
  });

  const sending = useAction(sendVazeDideReport, {
    failed: "Errore nell'invio della segnalazione.",
    done: 'Segnalazione registrata.',
    onDone: onClose,
    ifUnconfirmed:
      'Non sappiamo se la segnalazione è stata registrata: se la invii di nuovo, potrebbe comparire due volte.',
    inPlace: true,
  });

  // Replaces `save` in the form below, so that the dialog's save button runs the check before the
  // request.
  function send(): void {
    if (check()) void sending.run({ tableNumber, orderId, paymentRequestId, reportText });
  }

  return (
    <FormDialog
      title="🚨 Conto non saldato"
      form={{ ...sending, save: send }}
      saveLabel="Invia segnalazione"
      busyLabel="Invio…"
      onClose={onClose}
    >
      <p>
        Resta scritta sul conto di questo tavolo, e <b>si ferma qui</b>: non identifichiamo il cliente, non lo
        contattiamo e non diamo i suoi dati a nessuno. Se ti serve aiuto, chiamaci.
      </p>
      {tableNumber !== null && (
        <p>
          Tavolo <b>{tableNumber}</b>
          {orderId !== null && ` · ordine #${orderId}`}
          {paymentRequestId !== null && ` · pagamento #${paymentRequestId}`}
        </p>
      )}
      <TextAreaField
        label="Descrizione *"
        rows={4}
        placeholder="Cosa è successo e quanto non è stato saldato…"
        error={errors.text}
        value={text}
        onChange={setText}
        data-autofocus
      />
    </FormDialog>
  );
}

/*
 * Collects a reason and sends it with the scanned code as a report on the catalogue entry. The
 * quick reasons and the text area write to the same state, so a chip is a starting point that can
 * be edited. Submitting checks the reason first and then runs the action. On success the caller
 * gets a message to show; on failure the form stays as it was, with the error above the buttons.
 */
import { useState } from 'react';
import { inventoryApi } from '../../backoffice/inventory/inventoryApi';
import { hapticFeedback } from '../../core/native/haptics';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import type { UnmatchedCode } from './useBarcodeScan';

/**
 * Each text is the label of its chip and also what is sent as the reason, so a change here changes
 * the reports.
 */
const QUICK_REASONS = ['Nome sbagliato', 'Marca sbagliata', 'Formato sbagliato', 'È un altro prodotto'];

interface ReportProps {
  scanned: UnmatchedCode;
  onBack: () => void;
  /**
   * Called only after a successful answer, with the text for the user.
   */
  onSent: (news: string) => void;
}

/** Reports an error in the shared catalogue to the platform's staff. */
export function BarcodeReportForm({ scanned: { code, format }, onBack, onSent }: ReportProps) {
  // A chip looks pressed only while the text is exactly its own. Adding a word in the text area
  // releases it, and pressing a chip replaces whatever was typed.
  const [reason, setReason] = useState('');
  // Spaces alone don't count as a reason. The text itself is sent untrimmed.
  const { errors, check } = useFieldErrors({
    reason: !reason.trim() && 'Scrivi che cosa non va, o scegli uno dei motivi qui sopra.',
  });
  // The action reads `reason` when it runs, and the submit button is disabled while it is busy, so
  // a second press sends nothing.
  const sending = useAction(
    () => inventoryApi.reportBarcodeCatalogEntry({ code, symbology: format, reason }),
    {
      failed: 'Segnalazione non inviata. Riprova.',
      describe: mobileErrorMessage,
      onFailed: () => hapticFeedback('error'),
      // An open report by the same venue counts as success too and only changes the message. An
      // answer without content gets the ordinary message.
      onDone(answer) {
        hapticFeedback('success');
        onSent(
          answer?.outcome === 'GIA_APERTA'
            ? 'Il tuo locale aveva già segnalato questa voce: la stiamo controllando.'
            : 'Segnalazione inviata: la controlla lo staff di Orvetta.',
        );
      },
    },
  );
  return (
    <Form className="stack" aria-label="Segnala dati errati" onSubmit={() => check() && sending.run()}>
      <p className="small soft">
        Cosa non va nella voce del catalogo comune? La correzione vale per tutti i locali, e la fa lo staff di
        Orvetta.
      </p>
      <div className="cluster">
        {QUICK_REASONS.map((words) => (
          <button
            key={words}
            type="button"
            className="chip"
            aria-pressed={reason === words}
            onClick={() => setReason(words)}
          >
            {words}
          </button>
        ))}
      </div>
      <TextAreaField
        label="Motivo"
        rows={3}
        maxLength={280}
        placeholder="es. la marca giusta è…"
        error={errors.reason}
        value={reason}
        onChange={setReason}
      />
      <FailureLine>{sending.error}</FailureLine>
      <MobileButton type="submit" size="hot" block disabled={sending.busy}>
        {sending.busy ? 'Invio…' : 'Invia segnalazione'}
      </MobileButton>
      <MobileButton variant="ghost" disabled={sending.busy} onClick={onBack}>
        Indietro
      </MobileButton>
    </Form>
  );
}

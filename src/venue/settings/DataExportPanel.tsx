/*
 * Lets users export their data in two steps with one button. `isRequested` decides which of the
 * two actions the button runs, and with it the label, the busy state and the error shown. It is
 * local and never goes back to false: after a successful request, the button keeps offering the
 * download until the panel is mounted again.
 */
import { useState } from 'react';
import { errorBody, errorStatus, serverMessage } from '../../core/http/errors';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import { downloadGdprExport, requestGdprExport } from '../account/gdprApi';
import { SettingsPanel } from './SettingsPanel';

const TOO_SOON = "Export già scaricato di recente. Attendi almeno 1 ora tra un export e l'altro.";

/** One button for two steps: first the request, then the download. */
export function DataExportPanel() {
  const [isRequested, setIsRequested] = useState(false);
  const request = useAction(requestGdprExport, {
    failed: 'Errore nella richiesta export.',
    // The `error` field of the answer comes first. Because of `||`, an empty one is skipped too,
    // and `serverMessage` supplies the text.
    describe: (error, fallback) => errorBody(error).error || serverMessage(error, fallback),
    inPlace: true,
    onDone: () => setIsRequested(true),
  });
  const download = useAction(downloadGdprExport, {
    failed: 'Errore nel download dei dati.',
    // Status 429 means too many requests, so the fallback then explains the waiting time instead
    // of reporting a general failure.
    describe: (error, fallback) => serverMessage(error, errorStatus(error) === 429 ? TOO_SOON : fallback),
    inPlace: true,
  });
  // Spreading the whole action keeps `run`, `busy` and `error` from the same step, so the button
  // can't run one action while showing the state of the other.
  const step = isRequested
    ? { ...download, label: 'Scarica i miei dati', running: 'Download in corso…' }
    : { ...request, label: 'Richiedi export dati', running: 'Invio richiesta…' };

  return (
    <SettingsPanel title="Esporta i miei dati" about="Portabilità dati ai sensi dell'art. 20 GDPR">
      <p className="help">
        Puoi scaricare in formato JSON i dati del tuo account (profilo, consensi) e i registri del locale:
        menu, ordini, prenotazioni, soggiorni e recensioni dell'hotel, lido e fedeltà. I documenti fiscali
        restano nella loro pagina. Il file viene generato al momento del download. Puoi scaricarlo al massimo
        una volta all'ora.
      </p>
      {isRequested && (
        <p className="notice" role="status">
          Richiesta export ricevuta. Puoi scaricare i tuoi dati qui sotto.
        </p>
      )}
      <FailureLine>{step.error}</FailureLine>
      <div>
        <button
          type="button"
          className="button button--main"
          disabled={step.busy}
          onClick={() => void step.run()}
        >
          {step.busy ? step.running : step.label}
        </button>
      </div>
    </SettingsPanel>
  );
}

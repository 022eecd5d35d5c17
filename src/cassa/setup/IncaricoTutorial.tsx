import {
  INCARICO_APERTO,
  INCARICO_CODICE_FISCALE,
  INCARICO_CODICE_FISCALE_LABEL,
  INCARICO_REQUISITI,
} from '../fiscal/smartReceiptsIncarico';
import '../../styles/cassa/setup.css';
import '../../styles/ui/notices.css';

interface IncaricoTutorialProps {
  /** Shorter, and closed at first. */
  compact?: boolean;
  /** Closed at first, for example once the mandate is given, to make room for the settings below. */
  isFolded?: boolean;
}

/** Explains how owners give the receipt service its mandate. For venues that can already turn on receipts. */
export function IncaricoTutorial({ compact = false, isFolded = false }: IncaricoTutorialProps) {
  return (
    <details className="cassa-setup__guide" open={!compact && !isFolded}>
      <summary>
        📘 Prima di attivare: autorizza A-Cube {!compact && 'nel tuo cassetto fiscale '}(una volta sola)
      </summary>
      <div className="stack">
        <p>{INCARICO_APERTO.intro}</p>
        <p>
          <b>Cosa ti serve:</b> {INCARICO_REQUISITI}
        </p>
        <p>
          {INCARICO_CODICE_FISCALE_LABEL}: <code>{INCARICO_CODICE_FISCALE}</code>
        </p>
        <ol>
          {INCARICO_APERTO.passi.map((step) => (
            <li key={step}>{step}</li>
          ))}
        </ol>
        <div className="notice notice--warning">
          <b>Attenzione</b>
          <ul>
            {INCARICO_APERTO.avvertenze.map((warning) => (
              <li key={warning}>{warning}</li>
            ))}
          </ul>
        </div>
      </div>
    </details>
  );
}

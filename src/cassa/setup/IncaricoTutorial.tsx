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
  /** Closed at first, as when the mandate has come through: it makes room for what can still be changed. */
  isFolded?: boolean;
}

/** How the owner gives the receipt service its mandate, where the receipt can be switched on. */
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

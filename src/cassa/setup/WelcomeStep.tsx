/**
 * Introduces what guests will be able to do, as a fixed list of icon, lead and remaining text, and
 * offers a button to begin.
 */
const BENEFITS = [
  ['📱', 'Chiedere il conto', 'dal menu — il cameriere porta il POS, oppure il cliente va in cassa'],
  ['💳', 'Pagare con carta online', 'direttamente dal telefono tramite Stripe'],
  ['🧾', 'Ricevere lo scontrino fiscale', 'elettronico via email (scontrino digitale)'],
];

/**
 * Holds no state and saves nothing: the wizard passes an onStart that goes to step 2. The lead
 * texts also serve as list keys, so they must differ from each other.
 */
export function WelcomeStep({ onStart }: { onStart: () => void }) {
  return (
    <section className="card form-section">
      <h2>Configura i pagamenti al tavolo</h2>
      <p className="small soft">Con questa funzione puoi permettere ai tuoi clienti di:</p>
      <ul className="records">
        {BENEFITS.map(([icon, lead, rest]) => (
          <li key={lead} className="record">
            <span aria-hidden="true">{icon}</span>
            <p>
              <b>{lead}</b> {rest}
            </p>
          </li>
        ))}
      </ul>
      <p className="help">Puoi attivare una sola funzione o combinarle tutte.</p>
      <button type="button" className="button button--main" onClick={onStart}>
        Inizia la configurazione →
      </button>
    </section>
  );
}

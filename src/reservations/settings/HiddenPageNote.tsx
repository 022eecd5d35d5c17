import { Link } from '../../ui/Link';

/** Shown if an external link replaces the booking page. `isOnList` is true where the settings are on another page. */
export const HiddenPageNote = ({ isOnList = false }) => (
  <div className="notice notice--warning" role="status">
    <p>
      ⚠️ {isOnList ? 'La pagina di prenotazione' : 'Questa pagina'} è <b>nascosta dal sito</b>: il pulsante
      «Prenota» porta a un indirizzo esterno, quindi le prenotazioni arrivano lì e non qui. Per rimetterla
      online scegli un'altra modalità in <b>«Modalità di prenotazione»</b>{' '}
      {isOnList ? <Link to="/admin/site/reservations">della pagina sul sito</Link> : 'qui sotto'} (o riporta
      la destinazione su «Come adesso» in <b>Tema → Pulsante Prenota</b>, che è lo stesso indirizzo).
      {!isOnList && ' Le impostazioni qui sotto restano salvate.'}
    </p>
  </div>
);

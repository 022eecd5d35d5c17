/** The venue's own link has taken the booking page's place. */
export const HiddenPageNote = () => (
  <div className="notice notice--warning" role="status">
    <p>
      ⚠️ Questa pagina è <b>nascosta dal sito</b>: il pulsante «Prenota» porta a un indirizzo esterno, quindi
      le prenotazioni arrivano lì e non qui. Per rimetterla online scegli un'altra modalità in{' '}
      <b>«Modalità di prenotazione»</b> qui sotto (o riporta la destinazione su «Come adesso» in{' '}
      <b>Tema → Pulsante Prenota</b>, che è lo stesso indirizzo). Le impostazioni qui sotto restano salvate.
    </p>
  </div>
);

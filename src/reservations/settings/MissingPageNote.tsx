/**
 * Tells the user which settings still save without a reservations page.
 */
export const MissingPageNote = () => (
  <p className="notice notice--warning" role="status">
    Il tuo sito non ha una pagina prenotazioni: l'hero non si può salvare, le altre impostazioni sì.
  </p>
);

/** Shown under every image that the AI has generated. */
export const AiImageVerifyNote = () => (
  <p className="help">
    ⚠️ <b>Immagine generata automaticamente dall’AI:</b> i testi sono disegnati, non copiati dal menu, e
    possono contenere errori. Prima di stampare rileggi <b>prezzi e allergeni</b> uno per uno, confrontandoli
    con il tuo menu.
  </p>
);

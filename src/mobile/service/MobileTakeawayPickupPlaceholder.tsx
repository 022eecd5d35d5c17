/** Holds the place of a queue by pickup time. */
export const MobileTakeawayPickupPlaceholder = () => (
  <section className="blank">
    <h2 className="blank__title">La coda del ritiro non è ancora collegata</h2>
    <p>
      Il posto c'è: i biglietti d'asporto arriveranno qui, ordinati per ora di ritiro, e saliranno in cima
      quando è il momento di prepararli. Finché non è collegata,{' '}
      <b>gli ordini d'asporto restano nella coda «In cucina»</b> — non si perde nulla, si perde l'ordinamento
      per orario.
    </p>
  </section>
);

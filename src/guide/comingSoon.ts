/*
 * Builds the warning about online payments and holds longer notices on the same subject.
 * `comingSoonBox` wraps its text in `warn` and then in the "no payments" mark, so `textFor` drops
 * the whole box once a venue has payments. Its text must not contain that same mark, because the
 * first closing mark would end the removal too early.
 */
import { warn } from './articleMarkup';
import { beforePayments } from './conditionalTexts';

/** Says that online payments aren't available yet. Articles put it between `lead` and `where`. */
export const comingSoonBox = (text: string) =>
  beforePayments(
    warn(
      `**In arrivo, non ancora attivo.** Il pagamento online e l'emissione del documento fiscale sono in preparazione: oggi non si possono attivare e non c'è ancora una data. ${text} Questa guida descrive come funzionerà.`,
    ),
  );

/**
 * This and the constants below carry no mark of their own. Outside `comingSoonBox` or
 * `beforePayments` they would also reach venues that already take online payments.
 */
export const COMING_SOON_TABLE_PAYMENT =
  "Finché il pagamento online è chiuso, sul telefono dell'ospite non compare il riquadro del pagamento: né la carta, né il pulsante «Richiedi il conto al tavolo», quindi non nascono nuove richieste. Menu e ordini dal tavolo non cambiano e incassi come hai sempre fatto. In Cassa resta tutto ciò che c'è già: le richieste aperte da chiudere, il report, gli scontrini già emessi.";
export const COMING_SOON_ROMANA =
  'Si accende nella procedura guidata, che oggi non si apre. Dove era già accesa, gli ospiti la scelgono ancora e vedono le quote, ma manca il pulsante per saldarle: pagano alla cassa come prima.';
export const COMING_SOON_WIZARD =
  "La procedura guidata dei pagamenti oggi non si apre: al suo posto vedi il riquadro «Pagamenti e scontrino in arrivo», e sotto il coperto, l'unica cosa che si imposta già. Ciò che avevi configurato resta salvato e torna da solo quando il servizio apre.";
export const COMING_SOON_AYCE =
  'Gli ordini all you can eat dal telefono funzionano come sempre: manca solo il pulsante per saldare la quota, che si paga alla cassa.';
export const COMING_SOON_KIOSK =
  'Il kiosk incassa solo con la carta, quindi finché il pagamento online è chiuso tutto il canale è fermo: un ordine viene rifiutato prima di nascere. Non è una configurazione da correggere.';

/*
 * Turns deposit settings into Italian text with two independent pure functions. One multiplies the
 * deposit by each factor and spells out the calculation. The other picks one of four texts from
 * two facts: whether the deposit is above zero, and whether the rest may be paid on site.
 */
import { displayEuroCents } from '../../core/text/money';

/** Explains a venue's deposit: an example amount, and the rule in words. */

/** A multiplier in the example, such as 4 "coperti". */
export interface ExampleFactor {
  count: number;
  singular: string;
  plural: string;
}

export interface CaparraExample {
  totalCents: number;
  text: string;
}

/** Returns "10,00 € × 4 coperti = 40,00 €". */
export function caparraPreview(unitCents: number, factors: readonly ExampleFactor[]): CaparraExample {
  // Rounding comes before the multiplication, so the total agrees with the unit price printed in
  // the text. A negative amount counts as 0.
  const unit = Math.max(0, Math.round(unitCents));
  // The factors multiply each other: 1000 cents with counts 4 and 2 gives 1000 × 4 × 2 = 8000. A
  // count of 0 makes the total 0, and without factors the total is the unit itself.
  const totalCents = factors.reduce((cents, { count }) => cents * count, unit);
  const terms = factors.map(
    ({ count, singular, plural }) => ` × ${count} ${count === 1 ? singular : plural}`,
  );
  return {
    totalCents,
    text: `${displayEuroCents(unit)}${terms.join('')} = ${displayEuroCents(totalCents)}`,
  };
}

export interface CaparraPolicy {
  title: string;
  detail: string;
}

/** Returns the venue's rule in words. `place` says where the rest is paid, such as "al tavolo". */
export function caparraPolicyText(
  caparraCents: number,
  onsiteAllowed: boolean,
  place: string,
): CaparraPolicy {
  const allOnline = 'Il cliente paga tutto online al momento della prenotazione.';
  // Both cases with a deposit return first, so the last two can assume that there is none.
  if (caparraCents > 0 && onsiteAllowed)
    return {
      title: `Per prenotare il cliente versa la caparra, il resto lo salda ${place}.`,
      detail:
        'La caparra non è un’offerta: senza versarla la prenotazione non si conferma. È un acconto, si scala dal conto; se il cliente disdice trattieni la caparra e gli rimborsi il resto.',
    };
  if (caparraCents > 0)
    return {
      title: allOnline,
      detail: `Non essendo ammesso il saldo ${place}, l’intero importo viene incassato subito. Alla disdetta trattieni la caparra e rimborsi la differenza.`,
    };
  if (onsiteAllowed)
    return {
      title: `Sceglie il cliente: pagare online oppure ${place}.`,
      detail: 'Senza caparra non c’è nulla di obbligatorio da versare per prenotare.',
    };
  return {
    title: allOnline,
    detail: `Non hai impostato una caparra e non ammetti il saldo ${place}: si prenota solo pagando per intero. In caso di disdetta il rimborso è totale.`,
  };
}

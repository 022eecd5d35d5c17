/*
 * Shows the cover charge part of the cart, and holds no state: the answers live in the `cover`
 * object and change through its setters. It first asks whether the guest is already counted, if
 * others at the table have ordered. The stepper and the sum follow only while there is something
 * to pay.
 */
import { displayEuroCents } from '../../core/text/money';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { coverCents, type CoverQuestion } from './coverQuestion';

/**
 * Upper limit of the stepper, unless the number of guests is fixed.
 */
const MOST_GUESTS = 50;

const ANSWERS = [
  { label: 'Sì, è già contato', isCounted: true },
  { label: 'No, aggiungilo', isCounted: false },
];

interface CoverChargeProps {
  cover: CoverQuestion;
  /** True if the guest tried to send the order without an answer. */
  isMissed: boolean;
}

/** Asks how many guests pay the cover charge with this order. */
export function CoverCharge({ cover, isMissed }: CoverChargeProps) {
  // `isCounted` has four states: undefined hides the question, null shows it with neither button
  // pressed, and true or false presses the matching one. `isFixed` hides the question and sets the
  // stepper's minimum and maximum to the current number.
  const { perPersonCents, guests, setGuests, isCounted, setCounted, isFixed } = cover;
  // Three guests at 250 cents give 750. It is 0 while the question is unanswered or after "Sì",
  // which hides the stepper and the sum.
  const cents = coverCents(cover);
  return (
    <div className="cart-cover">
      {isCounted !== undefined && !isFixed && (
        <div className="cart-cover__counted" role="group" aria-label="Coperto già contato">
          <p>Il tavolo ha già ordinato. Il tuo coperto è già contato?</p>
          {ANSWERS.map((answer) => (
            <button
              key={answer.label}
              type="button"
              className="chip"
              aria-pressed={answer.isCounted === isCounted}
              onClick={() => setCounted(answer.isCounted)}
            >
              {answer.label}
            </button>
          ))}
          {isMissed && isCounted === null && (
            <p className="field__error" role="alert">
              Rispondi, così nessuno paga il coperto due volte.
            </p>
          )}
        </div>
      )}
      {cents > 0 && (
        <>
          <p>Per quante persone?</p>
          <QuantityStepper
            less="Diminuisci persone"
            more="Aumenta persone"
            value={guests}
            min={isFixed ? guests : 1}
            max={isFixed ? guests : MOST_GUESTS}
            onChange={setGuests}
          />
          {isFixed && <p className="soft small">Bloccato finché non sappiamo se l'ordine è arrivato.</p>}
          <p className="cart-cover__sum soft small num">
            <span>
              Coperto ({guests} × {displayEuroCents(perPersonCents)})
            </span>
            <span>{displayEuroCents(cents)}</span>
          </p>
        </>
      )}
    </div>
  );
}

/*
 * Renders a warning for a dish that stays on the menu although the filter couldn't compare it,
 * worded by the reason that the caller passes in. Sighted guests see only the short headline,
 * while the explanation is in the tooltip and in visually hidden text.
 */
import '../../styles/ordering/allergen-filter.css';

/** The allergens are undeclared for the dish itself, or only for its required options. */
export type UndeclaredReason = 'piatto' | 'opzioni';

/**
 * The `Record` type makes the compiler demand both texts for each reason that is added to the
 * union.
 */
const TEXTS: Record<UndeclaredReason, { headline: string; explanation: string }> = {
  piatto: {
    headline: 'Allergeni non dichiarati',
    explanation:
      'Su questi piatti il locale non ha dichiarato gli allergeni. Non sono stati esclusi dal tuo filtro perché non c’è nulla da confrontare, e non sono da considerarsi sicuri: chiedi al personale prima di ordinarli.',
  },
  opzioni: {
    headline: 'Allergeni delle opzioni non dichiarati',
    explanation:
      'Questo piatto si ordina con una scelta obbligatoria (per esempio la base o la salsa) su cui il locale non ha dichiarato gli allergeni. Non è stato escluso dal tuo filtro perché non c’è nulla da confrontare, e non è da considerarsi sicuro: chiedi al personale prima di ordinarlo.',
  },
};

/** Shown on dishes that the filter couldn't judge. */
export function AllergenUndeclaredBadge({ motivo = 'piatto' }: { motivo?: UndeclaredReason }) {
  // The explanation is rendered twice because a tooltip needs a pointer that hovers.
  const { headline, explanation } = TEXTS[motivo];
  return (
    <p className="allergen-undeclared" data-motivo={motivo} title={explanation}>
      <span aria-hidden="true">⚠️ </span>
      {headline}
      <span className="visually-hidden"> — {explanation}</span>
    </p>
  );
}

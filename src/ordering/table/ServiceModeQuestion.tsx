/*
 * Shows the full-page questions that come before the menu: first how guests want to order, then,
 * for a split bill, how many they are. The mode decides which of the two appears, and both share
 * the state in split. Plain choices go back through onChoose, while the split bill goes through
 * split.join and split.open.
 */
import type { PropsWithChildren } from 'react';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { FEWEST_GUESTS, MOST_GUESTS } from '../bill/splitBillModel';
import type { TableLink } from '../tableLink';
import { aycePriceText, type TableVenue } from '../tableVenue';
import type { ServiceMode } from './useServiceMode';
import type { SplitTable } from '../bill/useSplitTable';

interface ServiceModeQuestionProps {
  link: TableLink;
  venue: TableVenue;
  split: SplitTable;
  mode: ServiceMode;
  onChoose: (mode: ServiceMode) => void;
}

/** Asks what must be known before guests see the menu. */
export default function ServiceModeQuestion(props: PropsWithChildren<ServiceModeQuestionProps>) {
  // Any mode other than 'selecting' leads to the guest count, so the caller must render this only
  // while a question is open. The page does so for 'selecting' and 'romana-guest-select'.
  return props.mode === 'selecting' ? <ServiceModeChoice {...props} /> : <SplitGuestCount {...props} />;
}

/** Asks how guests want to eat and pay, if the venue offers more than its normal menu. */
function ServiceModeChoice(props: PropsWithChildren<ServiceModeQuestionProps>) {
  const { link, venue, split, onChoose, children } = props;
  // Builds one button of the choice. All of them are disabled while the split is busy, so that a
  // guest can't pick another mode while joining is under way.
  const choice = (label: string, choose: () => void) => (
    <button
      type="button"
      className="button button--line button--large"
      disabled={split.isBusy}
      onClick={choose}
    >
      {label}
    </button>
  );
  // The normal menu is always offered, the other two only if the venue enables them. The children,
  // which are the table's bill, appear in this question but not in the guest count.
  return (
    <main className="page-message">
      {children}
      <h1>{venue.name}</h1>
      <p className="soft">Tavolo {link.table} — Scegli la modalità di ordinazione</p>
      <div className="mode-choice">
        {venue.ayceEnabled &&
          choice(`🍽️ All You Can Eat (${aycePriceText(venue.aycePrice)})`, () => onChoose('ayce'))}
        {choice('📋 Menu Normale', () => onChoose('normal'))}
        {venue.romanaBillEnabled &&
          choice('📋 Menu Normale (pagamento alla romana)', () => void split.join())}
      </div>
    </main>
  );
}

/** Asks the first guest of a table that splits its bill how many they are. */
function SplitGuestCount({ link, venue, split, onChoose }: ServiceModeQuestionProps) {
  // The number lives in split and not in this component, so split.open needs no argument. The
  // stepper keeps it between FEWEST_GUESTS and MOST_GUESTS.
  const { draft, setDraft, isBusy } = split;
  return (
    <main className="page-message">
      <h1>{venue.name}</h1>
      <p className="soft">Tavolo {link.table}</p>
      <h2>Quante persone siete al tavolo?</h2>
      <div className="mode-choice guest-count">
        <QuantityStepper
          less="Diminuisci persone"
          more="Aumenta persone"
          value={draft}
          min={FEWEST_GUESTS}
          max={MOST_GUESTS}
          onChange={setDraft}
        />
        <button
          type="button"
          className="button button--main button--large"
          disabled={isBusy}
          onClick={() => void split.open()}
        >
          Conferma
        </button>
        <button type="button" className="button button--quiet" onClick={() => onChoose('selecting')}>
          ← Indietro
        </button>
      </div>
    </main>
  );
}

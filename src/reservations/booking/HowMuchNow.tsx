import { displayEuroCents } from '../../core/text/money';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';

interface PaymentWording {
  /** The place where the rest is paid, such as "in struttura". */
  onsite: string;
  /** Shown if the guest pays everything now. */
  nothingLeft: string;
}

interface HowMuchNowProps {
  wording: PaymentWording;
  depositCents: number;
  /** Undefined while it isn't known. In this case, guests can't choose to pay everything now. */
  totalCents: number | undefined;
  payFull: boolean;
  disabled?: boolean;
  onChange: (payFull: boolean) => void;
}

function whatRemains({
  wording: { onsite, nothingLeft },
  depositCents,
  totalCents,
  payFull,
}: HowMuchNowProps) {
  if (payFull) return nothingLeft;
  if (totalCents === undefined)
    return `Il resto si salda ${onsite}, sull'importo che ti confermerà la struttura.`;
  if (depositCents === 0) return `Nessun pagamento online: salderai tutto ${onsite}.`;
  return (
    totalCents > depositCents &&
    `Il resto (${displayEuroCents(totalCents - depositCents)}) si salda ${onsite}.`
  );
}

/** Asks whether to pay the whole price now, or only the minimum. Shown if the venue leaves the guest the choice. */
export function HowMuchNow(props: HowMuchNowProps) {
  const { wording, depositCents, totalCents, payFull, disabled, onChange } = props;
  const least =
    depositCents > 0
      ? `Solo la caparra — ${displayEuroCents(depositCents)}`
      : `Niente adesso, pago ${wording.onsite}`;
  const all =
    totalCents === undefined ? [] : [{ value: 'all', label: `Tutto ora — ${displayEuroCents(totalCents)}` }];
  return (
    <>
      <ChoiceGroup
        label="Quanto vuoi pagare adesso?"
        options={[{ value: 'least', label: least }, ...all]}
        value={payFull ? 'all' : 'least'}
        disabled={disabled}
        onChange={(value) => onChange(value === 'all')}
      />
      <p className="small soft">{whatRemains(props)}</p>
    </>
  );
}

/*
 * Renders the form for table, takeaway or delivery and, on submit, turns the draft into the terms
 * that the payment step goes on with. The parent owns the draft, and each edit goes back to it as
 * a whole new object. The type, time and distance that count are worked out on each render from
 * the draft, the venue and the free slots. The draft may therefore hold values that no longer
 * apply, and `go` passes on only those that do.
 */
import { useQuery } from '@tanstack/react-query';
import { displayEuroCents } from '../../core/text/money';
import { joinWithDots } from '../../core/text/values';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { Dialog } from '../../ui/dialogs/Dialog';
import { TextField } from '../../ui/fields/Field';
import type { OrderTerms, OrderType } from './orderTerms';
import type { PublicVenueInfo } from '../publicVenueModel';
import {
  deliveryFeeForDistance,
  deliveryProblems,
  type DeliveryErrors,
  NO_ADDRESS,
  readDistance,
  type DeliveryInfo,
} from '../bill/tableCheckoutModel';
import type { TableLink } from '../tableLink';
import { takeawaySlotsQuery } from '../takeaway/takeawayOrderApi';
import { isFree } from '../takeaway/takeawayOrderModel';
import { TakeawaySlotGrid } from '../takeaway/TakeawaySlotGrid';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';

/**
 * The distance stays as typed and is parsed on each render, so that a half-typed number isn't
 * lost. An empty `requestedTime` means as soon as possible.
 */
export const EMPTY_TERMS_DRAFT = {
  orderType: 'TABLE' as OrderType,
  address: NO_ADDRESS,
  distance: '',
  requestedTime: '',
};
type TermsDraft = typeof EMPTY_TERMS_DRAFT;

interface OrderTypeStepProps {
  draft: TermsDraft;
  onChange: (draft: TermsDraft) => void;
  link: TableLink;
  venue: PublicVenueInfo;
  onChoose: (terms: OrderTerms) => void;
  /** Goes back to the cart, for example to add dishes until the minimum for a delivery is reached. */
  onClose: () => void;
}

/** Asks whether the order is for the table, for takeaway or for delivery. */
export function OrderTypeStep({ link, venue, draft, onChange, onChoose, onClose }: OrderTypeStepProps) {
  const { address, distance, requestedTime } = draft;
  const { takeawayEnabled, deliveryEnabled } = venue;
  // The venue may have switched off the chosen type, for example because its courier has gone home.
  const isOffered = { TABLE: true, TAKEAWAY: takeawayEnabled, DELIVERY: deliveryEnabled }[draft.orderType];
  // The draft itself isn't changed, so the guest's choice returns if the venue offers that type
  // again.
  const orderType = isOffered ? draft.orderType : 'TABLE';
  // Makes a setter for one field that keeps the others. It copies the draft of the current render,
  // so two setters called in the same event would lose the first change.
  const change =
    <Name extends keyof TermsDraft>(name: Name) =>
    (value: TermsDraft[Name]) =>
      onChange({ ...draft, [name]: value });
  // Not fetched for an order at the table. Until the slots arrive, a time from the draft counts as
  // it is, because `isTimeTaken` needs a successful answer.
  const slots = useQuery({ ...takeawaySlotsQuery(link.slug), enabled: orderType !== 'TABLE' });

  // If no time can be chosen, the order is for as soon as possible, whatever was chosen before.
  const time = orderType === 'TABLE' || slots.isError || slots.data?.length === 0 ? '' : requestedTime;
  // The time may have filled up while the guest was looking for another dish, or the order was refused because of it.
  const isTimeTaken = time !== '' && slots.isSuccess && !isFree(slots.data, time);

  const { deliveryFeeCents = 0, deliveryEstimatedMinutes, deliveryFeeBands } = venue;
  // An empty list counts as no bands. The distance is then neither asked for nor read, and text
  // left in the draft stays out of the order.
  const hasBands = Boolean(deliveryFeeBands?.length);
  const distanceKm = hasBands ? readDistance(distance) : undefined;
  // Used only for the estimate under the distance field. The terms carry the distance, not this
  // fee.
  const deliveryFee = deliveryFeeForDistance(deliveryFeeBands, distanceKm, deliveryFeeCents);
  const isDelivery = orderType === 'DELIVERY';
  // `distanceKm` comes last, so that the parsed distance wins over one that the address might
  // carry.
  const delivery: DeliveryInfo = { ...address, distanceKm };
  // Other types have no problems to report, so a half-filled address doesn't hold up a takeaway
  // order.
  const { errors, check } = useFieldErrors(isDelivery ? deliveryProblems(delivery, venue) : {});

  function go(): void {
    // A taken time needs no message here, because the dialog shows one as soon as `isTimeTaken`
    // holds.
    if (!check() || isTimeTaken) return;
    // Passes on the derived type and time, not the draft's. An address typed before switching to
    // takeaway is left out.
    onChoose({
      orderType,
      requestedTime: time || undefined,
      ...(isDelivery && { delivery }),
    });
  }

  // Parts that don't apply stay in the list as empty values. With bands and 30 minutes, for
  // example, it holds false and "~30 min".
  const deliveryDetails = [
    // If the distance decides, the flat fee isn't charged.
    !hasBands && `+${displayEuroCents(deliveryFeeCents)} consegna`,
    deliveryEstimatedMinutes && `~${deliveryEstimatedMinutes} min`,
  ];
  // Follows the same two switches as `isOffered`, so the selected value is among the options.
  const options: { value: OrderType; label: string; detail?: string }[] = [
    { value: 'TABLE', label: '🍽️ Al tavolo' },
    ...(takeawayEnabled ? [{ value: 'TAKEAWAY' as const, label: '🥡 Asporto' }] : []),
    ...(deliveryEnabled
      ? [
          {
            value: 'DELIVERY' as const,
            label: '🛵 Consegna a domicilio',
            detail: deliveryFeeCents > 0 ? joinWithDots(...deliveryDetails) : undefined,
          },
        ]
      : []),
  ];

  // If the slots can't be read, a note replaces the grid and the guest can still go on, since
  // `time` is then empty.
  return (
    <Dialog
      title="Come vuoi ricevere l'ordine?"
      staysOnTapOutside
      keepsText
      error={isTimeTaken ? "Quell'orario è al completo: scegline un altro." : undefined}
      onClose={onClose}
      onSubmit={go}
      actions={
        <button type="submit" className="button button--main button--large">
          Continua →
        </button>
      }
    >
      <ChoiceGroup
        label={<span className="visually-hidden">Scegli</span>}
        name="Come vuoi ricevere l'ordine?"
        options={options}
        value={orderType}
        onChange={change('orderType')}
      />
      {isDelivery && <DeliveryAddress address={address} errors={errors} onChange={change('address')} />}
      {isDelivery && hasBands && (
        <TextField
          label="Distanza approssimativa (km) *"
          inputMode="decimal"
          value={distance}
          error={errors.distanceKm}
          hint={
            distanceKm !== undefined && deliveryFee !== undefined
              ? `Costo consegna stimato: ${displayEuroCents(deliveryFee)}`
              : undefined
          }
          onChange={change('distance')}
        />
      )}
      {orderType !== 'TABLE' &&
        (slots.isError ? (
          <p>Gli orari non sono disponibili: l'ordine sarà preparato prima possibile.</p>
        ) : (
          <TakeawaySlotGrid
            slots={slots.data ?? []}
            loading={slots.isPending}
            value={requestedTime}
            label={isDelivery ? 'Orario di consegna' : 'Orario di ritiro'}
            onChange={change('requestedTime')}
          />
        ))}
    </Dialog>
  );
}

interface DeliveryAddressProps {
  address: DeliveryInfo;
  errors: DeliveryErrors;
  onChange: (address: DeliveryInfo) => void;
}

function DeliveryAddress({ address, errors, onChange }: DeliveryAddressProps) {
  // The distance is left out because it is a number with a field of its own. Each edit hands back
  // the whole address with one part replaced. Floor and notes keep autofill off.
  const field = (name: Exclude<keyof DeliveryInfo, 'distanceKm'>, label: string, autoComplete = 'off') => (
    <TextField
      label={label}
      autoComplete={autoComplete}
      value={address[name]}
      error={errors[name]}
      onChange={(text) => onChange({ ...address, [name]: text })}
    />
  );
  return (
    <>
      {field('deliveryAddress', 'Via e numero civico *', 'street-address')}
      <div className="order-terms__place">
        {field('deliveryCity', 'Città *', 'address-level2')}
        {field('deliveryPostalCode', 'CAP *', 'postal-code')}
      </div>
      {field('deliveryFloor', 'Piano / interno (opzionale)')}
      {field('deliveryNotes', 'Note per il corriere (opzionale)')}
    </>
  );
}

/*
 * Replaces the menu once an order has been accepted, and takes the focus to its heading so that
 * screen readers announce the result. The data comes from `order.confirmation`, and `beginAgain`
 * clears it, which brings the menu back.
 */
import { pickupTimeLabel } from '../../service/takeaway/takeawayModel';
import { takeFocus } from '../../ui/takeFocus';
import { TakeawayHeader } from './TakeawayHeader';
import type { TakeawayInfo } from './takeawayOrderModel';
import type { TakeawayOrder } from './useTakeawayOrder';

interface TakeawayConfirmationProps {
  slug: string;
  info: TakeawayInfo | undefined;
  order: TakeawayOrder;
}

/** Shows what guests need at the counter: the order's number, their name and the pickup time. */
export function TakeawayConfirmation({ slug, info, order }: TakeawayConfirmationProps) {
  // The type allows undefined, hence the `?.` below, but the page renders this component only when
  // a confirmation exists.
  const { confirmation, beginAgain } = order;
  return (
    <main className="table-page">
      <TakeawayHeader slug={slug} info={info} />
      <section className="takeaway-sent">
        <h2 ref={takeFocus} tabIndex={-1}>
          ✓ Ordine inviato!
        </h2>
        <p>
          Ritiro: <strong>{pickupTimeLabel(confirmation?.requestedTime)}</strong> — ordine #{confirmation?.id}{' '}
          a nome <strong>{confirmation?.name}</strong>. Si paga al ritiro.
        </p>
        <button type="button" className="button button--line" onClick={beginAgain}>
          Nuovo ordine
        </button>
      </section>
    </main>
  );
}

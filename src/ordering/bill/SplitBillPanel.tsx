import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import { toast } from 'sonner';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { createRequestIds } from '../../core/http/requestIds';
import { formatEuroCents } from '../../core/text/money';
import { AsyncView } from '../../ui/AsyncView';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { useAction } from '../../ui/useAction';
import { BillButtons, UnpaidNote } from './BillButtons';
import { paySharesByCard } from './cardPayments';
import { FoldingPanel } from '../FoldingPanel';
import type { OrderTerms } from '../table/orderTerms';
import type { PublicVenueInfo } from '../publicVenueModel';
import { sharesCents, sharesLeft, sharesProgress, type SplitBill } from './splitBillModel';
import { paymentWaysAfterOrder } from './tableCheckoutModel';
import type { TableLink } from '../tableLink';
import { requestShares, splitBillQuery } from './tablePaymentApi';
import { useCheckoutEmail } from './useCheckoutEmail';

interface SplitBillPanelProps {
  link: TableLink;
  deviceToken: string;
  venue: PublicVenueInfo;
  /** How many the table has sent. */
  orders: number;
  /** He comes back from the payment page without having paid. */
  isUnpaid: boolean;
  review: ReactNode;
}

/** The bill of a table that pays in equal shares: each guest takes one or more of them. */
export function SplitBillPanel(props: SplitBillPanelProps) {
  const { link, orders, isUnpaid, review } = props;
  const bill = useQuery({ ...splitBillQuery(link, orders), placeholderData: keepPreviousData });
  const [isRequested, setRequested] = useState(false);
  if (isRequested)
    return (
      <section className="bill-note bill-note--paid" role="status">
        <p>
          <strong>✓ Richiesta inviata! Grazie.</strong>
        </p>
        {review}
      </section>
    );
  return (
    <FoldingPanel
      title={
        <span className="bill__title">
          Il tuo conto alla romana{' '}
          {bill.data && sharesLeft(bill.data) > 0 && (
            <span className="num">{formatEuroCents(sharesCents(bill.data, 1))}</span>
          )}
        </span>
      }
      signs={['▲', '▼']}
      defaultExpanded={isUnpaid}
    >
      <AsyncView query={bill} what="il conto">
        {(read) => (
          <Shares
            {...props}
            bill={read}
            onRequested={() => setRequested(true)}
            onRefused={() => void bill.refetch()}
          />
        )}
      </AsyncView>
    </FoldingPanel>
  );
}

interface SharesProps extends SplitBillPanelProps {
  bill: SplitBill;
  onRequested: () => void;
  /** Somebody else was quicker: what is left is another number. */
  onRefused: () => void;
}

function Shares({ link, deviceToken, venue, bill, isUnpaid, onRequested, onRefused }: SharesProps) {
  const [email] = useCheckoutEmail();
  const [requestIds] = useState(createRequestIds);
  const [wanted, setWanted] = useState(1);
  const left = sharesLeft(bill);
  const shares = Math.min(wanted, left);
  const cents = sharesCents(bill, shares);
  const ways = paymentWaysAfterOrder(venue, cents);
  const progress = sharesProgress(bill);

  function tellRefusal(message: string): void {
    toast.error(message);
    onRefused();
  }
  const requesting = useAction(
    (paymentMethod: NonNullable<OrderTerms['billBy']>) => {
      const request = { coverCount: shares, paymentMethod };
      return requestShares(link, { ...request, clientRequestId: requestIds.requestIdForBody(request) });
    },
    {
      failed: 'Errore nella richiesta di pagamento. Riprova o chiama il personale.',
      onFailed: tellRefusal,
      onDone: onRequested,
    },
  );
  const paying = usePaymentRedirect(() => paySharesByCard(link, { coverCount: shares, deviceToken, email }), {
    failed: "Errore nell'avvio del pagamento. Riprova o chiama il personale.",
    onFailed: tellRefusal,
    onBack: onRefused,
  });
  const isBusy = requesting.busy || paying.busy;

  return (
    <div className="bill">
      {isUnpaid && <UnpaidNote />}
      <p>
        Siete in {bill.guestCount} persone — Per persona:{' '}
        <span className="num">{formatEuroCents(bill.perPersonCents)}</span>
      </p>
      {progress && <p className="soft">{progress}</p>}
      {left === 0 ? (
        <p>Le quote del tavolo sono già tutte pagate o in pagamento.</p>
      ) : (
        <>
          <div className="bill__shares">
            <p>Quante quote vuoi pagare?</p>
            <QuantityStepper
              less="Diminuisci quote"
              more="Aumenta quote"
              value={shares}
              min={1}
              max={isBusy ? 1 : left}
              onChange={setWanted}
            />
          </div>
          <p>
            Da pagare: <span className="bill__amount num">{formatEuroCents(cents)}</span>
          </p>
          {ways.card && (
            <button
              type="button"
              className="button button--main button--large"
              disabled={isBusy}
              onClick={() => void paying.run()}
            >
              {paying.busy ? '⏳ Reindirizzamento…' : '💳 Paga con carta'}
            </button>
          )}
          {ways.card && (ways.table || ways.cashier) && <p className="bill__or">oppure</p>}
          <BillButtons ways={ways} disabled={isBusy} onAsk={(method) => void requesting.run(method)} />
        </>
      )}
    </div>
  );
}

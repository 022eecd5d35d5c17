import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { WordedError } from '../../core/http/errors';
import { displayEuroCents } from '../../core/text/money';
import { announce } from '../../ui/announce';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { useAction } from '../../ui/writing/useAction';
import { BillButtons, CardButton, UnpaidNote } from './BillButtons';
import { BILL_ASKED } from './billRequests';
import { paySharesByCard } from './cardPayments';
import type { PostPaymentMarker } from './postPaymentStore';
import { noteShare } from './paymentNotes';
import { FoldingPanel } from '../FoldingPanel';
import { useRepeatQuestion } from '../useRepeatQuestion';
import type { OrderTerms } from '../table/orderTerms';
import type { PublicVenueInfo } from '../publicVenueModel';
import { mayHoldShares, sharesCents, sharesLeft, sharesProgress, type SplitBill } from './splitBillModel';
import { paymentWaysAfterOrder } from './tableCheckoutModel';
import type { TableLink } from '../tableLink';
import { readSplitBill, requestShares, splitBillQuery } from './tablePaymentApi';
import { useCheckoutEmail } from './useCheckoutEmail';

interface SplitBillPanelProps {
  link: TableLink;
  deviceToken: string;
  venue: PublicVenueInfo;
  /** The table's orders, as far as this phone knows them. */
  orderIds: number[];
  /** A card payment for shares that the guest has started, but not finished. */
  unpaid: PostPaymentMarker | undefined;
  /** True if the guest has asked staff to collect their shares. The desk may have cancelled that since. */
  hasAsked: boolean;
}

/** The bill of a table that pays in equal shares. Each guest pays one or more of them. */
export function SplitBillPanel(props: SplitBillPanelProps) {
  const { link, orderIds, unpaid, hasAsked } = props;
  const client = useQueryClient();
  const query = splitBillQuery(link, orderIds.length);
  const bill = useQuery({
    ...query,
    placeholderData: keepPreviousData,
    // The other guests may order or pay in the meantime.
    refetchInterval: READ_EVERY_MS,
    refetchOnWindowFocus: 'always',
  });
  const share = bill.data?.perPersonCents;
  const [seenShare, setSeenShare] = useState(share);
  if (seenShare === undefined && share !== undefined) setSeenShare(share);

  /** Returns the current bill, or undefined if it can't be read. That doesn't stop guests from paying. */
  const readAgain = async () => {
    const now = await readSplitBill(link).catch(() => undefined);
    if (now) client.setQueryData(query.queryKey, now);
    return now;
  };
  return (
    <FoldingPanel
      title={
        <span className="bill__title">
          {hasAsked ? 'Chiedi di nuovo o paga altre quote' : 'Il tuo conto alla romana'}{' '}
          {bill.data && !unpaid && !hasAsked && sharesLeft(bill.data) > 0 && (
            <span className="num">{displayEuroCents(sharesCents(bill.data, 1))}</span>
          )}
        </span>
      }
      defaultExpanded={unpaid !== undefined}
      reveals
      onOpen={() => {
        setSeenShare(share);
        void readAgain();
      }}
    >
      <AsyncView query={bill} what="il conto">
        {(read) => <Shares {...props} bill={read} seenShare={seenShare} readAgain={readAgain} />}
      </AsyncView>
    </FoldingPanel>
  );
}

const READ_EVERY_MS = 12_000;

const FAILURE_NOTICE = 'split-bill';

const SHARE_CHANGED = new WordedError('La quota è cambiata: controlla la cifra, poi premi di nuovo.');

interface SharesProps extends SplitBillPanelProps {
  bill: SplitBill;
  /** The amount per person when the guest opened the panel. */
  seenShare: number | undefined;
  readAgain: () => Promise<SplitBill | undefined>;
}

function Shares(props: SharesProps) {
  const { link, deviceToken, venue, bill, seenShare, orderIds, unpaid, hasAsked, readAgain } = props;
  const [email] = useCheckoutEmail();
  const [wanted, setWanted] = useState(unpaid?.coverCount ?? 1);
  const left = sharesLeft(bill);
  const held = unpaid && mayHoldShares(bill, unpaid.coverCount) ? unpaid : undefined;
  const shares = held && left === 0 ? held.coverCount : Math.min(wanted, left);
  const cents = sharesCents(bill, shares);
  const ways = paymentWaysAfterOrder(venue, cents);
  const progress = sharesProgress(bill);

  function tellRefusal(message: string): void {
    toast.error(message, { id: FAILURE_NOTICE });
    // Another guest may have been faster, so that fewer shares are left.
    void readAgain();
  }

  /** Throws if the share has changed, so that guests never pay another amount than the one they saw. */
  async function checkShare(): Promise<void> {
    const now = await readAgain();
    if (now && now.perPersonCents !== bill.perPersonCents) throw SHARE_CHANGED;
  }
  const repeat = useRepeatQuestion(`unanswered-share:${link.slug}:${link.table}`, {
    title: 'Inviare di nuovo la richiesta?',
    text: 'La richiesta di prima potrebbe essere arrivata, e allora pagheresti anche la quota di un altro. Chiedi prima al personale.',
    confirm: 'Continua comunque',
    back: 'Annulla',
  });
  const requesting = useAction(
    async (paymentMethod: NonNullable<OrderTerms['billBy']>) => {
      await checkShare();
      await repeat.noting(() => requestShares(link, { coverCount: shares, paymentMethod }));
    },
    {
      failed: 'Errore nella richiesta di pagamento. Riprova o chiama il personale.',
      // A second request would take another guest's share.
      ifUnconfirmed: 'Non sappiamo se la richiesta è arrivata: chiedi al personale prima di ripeterla.',
      onFailed: tellRefusal,
      onDone: (_nothing, how) => {
        toast.dismiss(FAILURE_NOTICE);
        noteShare(link, orderIds, { askedFor: how });
        announce(BILL_ASKED[how]);
      },
    },
  );
  const payment = { coverCount: shares, deviceToken, email, orderIds, openPage: held?.checkoutUrl };
  async function openPayment(): Promise<string> {
    await checkShare();
    return paySharesByCard(link, payment);
  }
  const paying = usePaymentRedirect(openPayment, {
    failed: "Errore nell'avvio del pagamento. Riprova o chiama il personale.",
    onFailed: tellRefusal,
    onBack: () => void readAgain(),
  });
  const isBusy = requesting.busy || paying.busy;
  const card = (
    <CardButton busy={paying.busy} disabled={isBusy} onClick={() => repeat.sendOrAsk(paying.run)} />
  );

  return (
    <div className="bill">
      {unpaid && <UnpaidNote />}
      {/* Always rendered: screen readers announce changes, but not a status that appears together with its text. */}
      <p role="status">
        Siete in {bill.guestCount} persone — Per persona:{' '}
        <span className="num">{displayEuroCents(bill.perPersonCents)}</span>
      </p>
      {seenShare !== undefined && seenShare !== bill.perPersonCents && (
        <p className="bill__changed">
          La quota è cambiata: era di {displayEuroCents(seenShare)}, ora è di{' '}
          {displayEuroCents(bill.perPersonCents)}.
        </p>
      )}
      {progress && <p className="soft">{progress}</p>}
      {left === 0 && (held ? card : <p>Le quote del tavolo sono già tutte pagate o in pagamento.</p>)}
      {left > 0 && (
        <>
          {hasAsked && <p>Se la tua richiesta vale ancora, queste quote si aggiungono.</p>}
          <div className="bill__shares">
            <p>Quante quote vuoi pagare?</p>
            <QuantityStepper
              less="Diminuisci quote"
              more="Aumenta quote"
              value={shares}
              min={isBusy ? shares : 1}
              max={isBusy ? shares : left}
              onChange={setWanted}
            />
          </div>
          {/* Hidden while it isn't known who pays the last share, and with it the leftover cents. */}
          {!(held && bill.remainder > 0) && (
            <p>
              Da pagare: <span className="bill__amount num">{displayEuroCents(cents)}</span>
            </p>
          )}
          <div className="bill__ways">
            {ways.card && card}
            {/* A request to staff would take a second share, and leave another guest without one. */}
            {held && ways.card ? (
              <p className="soft">Per pagare in un altro modo chiedi al personale.</p>
            ) : (
              <BillButtons
                ways={ways}
                disabled={isBusy}
                onAsk={(method) => repeat.sendOrAsk(() => requesting.run(method))}
              />
            )}
          </div>
        </>
      )}
      {repeat.question}
      {/* Outside the block above, so that it is also shown if the request took the last share. */}
      {requesting.error && <p className="notice notice--danger">{requesting.error}</p>}
    </div>
  );
}

import { cappedNights, taxedNights, touristTaxCents, touristTaxDueNow } from '../../hotel/taxes/touristTax';
import { amountDueNowCents, depositForCount, onsitePaymentAllowed } from '../booking/advancePayment';
import { stayNights } from '../booking/bookingDays';
import {
  roomUnitPriceCents,
  type HotelPaymentOptions,
  type HotelQuote,
  type RoomOffer,
  type StayDates,
} from './roomBookingModel';

export interface AmountInputs extends StayDates {
  selectedRoom: RoomOffer | undefined;
  /** True if the hotel uses age bands. The total is then only known from the server's quote. */
  usaFasce: boolean;
  quote: HotelQuote | undefined;
  adults: number;
  paymentOptions: HotelPaymentOptions;
  payFull: boolean;
}

/**
 * Returns the price of a stay, and how much is due now, in whole cents and before the tip. The tourist tax is only
 * collected online if the whole stay is paid. Nothing is due if the hotel can't take online payments.
 */
export function hotelBookingAmounts(inputs: AmountInputs) {
  const {
    selectedRoom,
    checkin,
    checkout,
    usaFasce,
    quote,
    adults,
    paymentOptions: options,
    payFull,
  } = inputs;
  const {
    touristTaxPerAdultNightCents: rate,
    touristTaxMaxNights: cap,
    touristTaxPeriods: periods,
  } = options;

  const nottiSoggiorno = stayNights(checkin, checkout);
  const listPriceCents = selectedRoom ? roomUnitPriceCents(selectedRoom) * nottiSoggiorno : 0;
  const totaleNotoCents = usaFasce ? quote?.totalCents : listPriceCents;
  const isTotalKnown = totaleNotoCents !== undefined;

  const incassoOnlineDisponibile = options.onlinePaymentAvailable !== false;
  // Never more than the price of the stay, because this is the amount that is charged.
  const caparraCents = incassoOnlineDisponibile
    ? Math.min(depositForCount(options.caparraPerRoomCents, 1), totaleNotoCents ?? Infinity)
    : 0;
  const puoSaldareInStruttura = !incassoOnlineDisponibile || onsitePaymentAllowed(options.allowOnsitePayment);
  const pagaTutto = !puoSaldareInStruttura || (incassoOnlineDisponibile && payFull && isTotalKnown);

  // Something is due even if the quote failed: the deposit, or a total that only the server knows.
  const dovutoOraIgnoto = pagaTutto && !isTotalKnown;
  const dovutoOraCameraCents = dovutoOraIgnoto
    ? 0
    : amountDueNowCents(totaleNotoCents ?? caparraCents, caparraCents, pagaTutto);

  const tassaSoggiornoTotaleCents = touristTaxCents(rate, adults, nottiSoggiorno, cap, periods, checkin);
  const tassaDovutaOra = touristTaxDueNow(tassaSoggiornoTotaleCents, pagaTutto && dovutoOraCameraCents > 0);
  const dovutoOraSenzaMancia = dovutoOraCameraCents + tassaDovutaOra;
  const paysNow = dovutoOraSenzaMancia > 0 || dovutoOraIgnoto;

  return {
    nottiSoggiorno,
    totaleNotoCents,
    supplementoOspitiCents: quote?.guestSupplementCents ?? 0,
    incassoOnlineDisponibile,
    caparraCents,
    puoSaldareInStruttura,
    pagaTutto,
    dovutoOraIgnoto,
    dovutoOraCameraCents,
    adultiEffettivi: adults,
    tassaSoggiornoTotaleCents,
    nottiTassateSoggiorno: taxedNights(periods, checkin, cappedNights(nottiSoggiorno, cap)),
    tassaDovutaOra,
    dovutoOraSenzaMancia,
    serveStepPagamento: paysNow || (puoSaldareInStruttura && incassoOnlineDisponibile),
    senzaPagamentoOnline: !paysNow && caparraCents === 0,
  };
}

export type HotelAmounts = ReturnType<typeof hotelBookingAmounts>;

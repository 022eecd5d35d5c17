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
  /** With age bands only the server's quote knows the total. */
  usaFasce: boolean;
  quote: HotelQuote | undefined;
  adults: number;
  paymentOptions: HotelPaymentOptions;
  payFull: boolean;
}

/**
 * What a stay costs and how much of it is paid now, before the tip, in whole cents. The tourist tax is collected
 * online only with the whole stay, and nothing is due where nothing can be collected.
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
  // Never more than the stay costs: that is what is taken.
  const caparraCents = incassoOnlineDisponibile
    ? Math.min(depositForCount(options.caparraPerRoomCents, 1), totaleNotoCents ?? Infinity)
    : 0;
  const puoSaldareInStruttura = !incassoOnlineDisponibile || onsitePaymentAllowed(options.allowOnsitePayment);
  const pagaTutto = !puoSaldareInStruttura || (incassoOnlineDisponibile && payFull && isTotalKnown);

  // The server asks for its money also when the quote has failed: the deposit, or a total that only it can name.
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

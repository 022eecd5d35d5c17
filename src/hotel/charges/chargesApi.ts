/*
 * Reads and writes the charges of a stay, and keeps the cached bill in step with the writes.
 * `addCharge` and `deleteCharge` wait for the server and then edit the list under the key of
 * `chargesQuery`, so the components that show the bill update without another request.
 * `chargeOnBill` and `isChargeGone` look in that same list to find out whether a write took
 * effect.
 */
import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { HOTEL_CHARGES_UPDATED_EVENT } from '../../core/badges/badgeEvents';
import { apiClient, postRecord, readFile, readList, readRecord } from '../../core/http/apiClient';
import { THIS_VISIT_ONLY, queryClient } from '../../core/http/queryClient';
import { saveFile } from '../../core/page/saveFile';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import type { HotelCharge, NewCharge, StayChargesTotal } from './chargesModel';

const CHARGES = '/api/hotel/charges';

/** Never taken from an earlier visit, because the guest pays the amount that it shows. */
export const chargesQuery = (stayId: number) =>
  queryOptions({
    queryKey: ['hotel-charges', stayId],
    queryFn: () => readList<HotelCharge>(`${CHARGES}/${stayId}`),
    ...THIS_VISIT_ONLY,
  });

/**
 * Its key starts with a different word, so invalidating `['hotel-charges']` doesn't touch it. It
 * isn't retried, and `useRoomBill` counts a missing deposit as 0.
 */
export const chargesAccountQuery = (stayId: number) =>
  queryOptions({
    queryKey: ['hotel-charges-account', stayId],
    queryFn: () => readRecord<StayChargesTotal>(`${CHARGES}/${stayId}/total`),
    retry: false,
  });

export async function addCharge(stayId: number, charge: NewCharge): Promise<void> {
  const saved = await postRecord<HotelCharge>(`${CHARGES}/${stayId}`, charge);
  // If the bill was never loaded, the updater returns undefined and the cache stays empty, instead
  // of holding a bill with just this line. Filtering by id first prevents a duplicate when a
  // refetch has already brought the new line.
  queryClient.setQueryData(
    chargesQuery(stayId).queryKey,
    (lines) => lines && [...lines.filter(({ id }) => id !== saved.id), saved],
  );
}

/** Shown after a lost answer: the charge may be on the bill, and a second one would charge the guest twice. */
export const CHARGE_NOT_KNOWN =
  "Non sappiamo se l'addebito è stato registrato: controlla il conto prima di ripeterlo.";

/** Tells `useSendOnce` how to find the charge on the bill. */
export const chargeOnBill = (stayId: number, charge: NewCharge) => ({
  list: chargesQuery(stayId),
  key: JSON.stringify(charge),
  // Only the description from the bill is trimmed, so `charge.description` must be trimmed already
  // or it won't match.
  matches: ({ chargeType, description, amountCents }: HotelCharge) =>
    chargeType === charge.chargeType &&
    description.trim() === charge.description &&
    amountCents === charge.amountCents,
});

/**
 * The server needs only the charge's id. `stayId` serves to find the cached bill.
 */
export async function deleteCharge(stayId: number, chargeId: number): Promise<void> {
  await apiClient.delete(`${CHARGES}/${chargeId}`);
  // Runs after the request, so a deletion that throws leaves the line on the screen.
  queryClient.setQueryData(chargesQuery(stayId).queryKey, (lines) =>
    lines?.filter(({ id }) => id !== chargeId),
  );
}

export const isChargeGone = (client: QueryClient, stayId: number, chargeId: number) =>
  confirmedBy(chargesQuery(stayId), (lines) => !lines.some(({ id }) => id === chargeId))(client);

export async function downloadReceipt(stayId: number): Promise<void> {
  // The file is read before `saveFile` is called, so a failed request saves nothing.
  saveFile(`ricevuta-soggiorno-${stayId}.pdf`, await readFile(`/api/hotel/receipt/${stayId}`));
}

export async function markChargesViewed(): Promise<void> {
  await apiClient.post(`${CHARGES}/mark-viewed-all`);
  // Sent only after the server has accepted the change, so a listener that reloads its count gets
  // the new state.
  window.dispatchEvent(new Event(HOTEL_CHARGES_UPDATED_EVENT));
}

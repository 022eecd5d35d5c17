/*
 * Shows the room bills: a tile for each active stay, then the departed stays, with a sheet for the
 * charges of the stay that was tapped. Both kinds of stay open the same charges view, which is
 * told through `isClosed` that a stay has departed. The two selections are separate pieces of
 * state, and each sheet clears its own on closing.
 */
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { formatDateIt } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { DepartedStays } from '../../hotel/charges/DepartedStays';
import { hotelPayBadge } from '../../hotel/charges/hotelPayBadge';
import { useBilledStays } from '../../hotel/charges/useRoomBills';
import type { HotelStay } from '../../hotel/stays/staysModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTile } from '../MobileTile';
import { MobileStayCharges } from './MobileStayCharges';
import { NoAccess } from './NoAccess';
import '../../styles/mobile/mobile-hotel.css';

export default function MobileHotelChargesScreen() {
  // The check stands outside `Bills`, so the stays aren't requested by this screen for a role
  // without the permission.
  return useAuth().hasPermission('HOTEL_CHARGES') ? (
    <Bills />
  ) : (
    <NoAccess title="Conto camera">
      Il tuo ruolo non ha il permesso «Conto camera». Chiedi al titolare di aggiungerlo dal pannello Team.
    </NoAccess>
  );
}

const activeStaysLabel = (count: number) =>
  pluralize(count, 'soggiorno attivo', 'soggiorni attivi', 'Nessun soggiorno attivo');

function Bills() {
  const stays = useBilledStays();
  // Keeps the id and not the stay, so the open sheet gets the current record whenever the list is
  // read again. If the stay is no longer in the list, `open` becomes undefined and the sheet goes
  // away.
  const [openId, setOpenId] = useState<number>();
  const open = stays.data?.find(({ id }) => id === openId);
  // The whole stay is kept here, because the departed list is available just inside the callback
  // of `DepartedStays` and can't be searched by id from this level.
  const [departed, setDeparted] = useState<HotelStay>();
  useMobileHeader({
    title: 'Conto camera',
    subtitle: stays.data && activeStaysLabel(stays.data.length),
  });
  return (
    <>
      <AsyncView
        query={stays}
        what="i soggiorni"
        loading="Caricamento soggiorni…"
        empty="Nessun soggiorno attivo al momento."
      >
        {(all) => (
          <>
            <div className="m-grid m-grid--names m-hotel__rooms">
              {all.map(({ id, roomNumber, guestName, paidAmountCents }) => {
                // The paid amount is the one figure taken from the stay, and a missing amount
                // counts as 0. The badge therefore tells unpaid from other states without the
                // bill's total.
                const { label, state } = hotelPayBadge(paidAmountCents ?? 0, 0, 0, false);
                return (
                  <MobileTile
                    key={id}
                    title={roomNumber}
                    value={guestName}
                    state={label}
                    tone={state === 'unpaid' ? 'neutral' : 'other'}
                    ariaLabel={`Camera ${roomNumber}, ${guestName}, ${label}`}
                    onClick={() => setOpenId(id)}
                  />
                );
              })}
            </div>
            {open && (
              <MobileSheet open title={`Camera ${open.roomNumber}`} onClose={() => setOpenId(undefined)}>
                <MobileStayCharges stay={open} />
              </MobileSheet>
            )}
          </>
        )}
      </AsyncView>
      <DepartedStays>
        {(some) => (
          <div className="m-grid m-grid--names m-hotel__rooms">
            {some.map((stay) => (
              <MobileTile
                key={stay.id}
                title={stay.roomNumber}
                value={stay.guestName}
                state={`fino al ${formatDateIt(stay.checkoutAt)}`}
                onClick={() => setDeparted(stay)}
              />
            ))}
          </div>
        )}
      </DepartedStays>
      {departed && (
        <MobileSheet open title={`Camera ${departed.roomNumber}`} onClose={() => setDeparted(undefined)}>
          <MobileStayCharges stay={departed} isClosed />
        </MobileSheet>
      )}
    </>
  );
}

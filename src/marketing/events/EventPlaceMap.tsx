/*
 * Shows where an event takes place as an embedded map, a plain link or nothing. Coordinates win:
 * with a usable point the venue gets an OpenStreetMap frame and a link to the same spot, otherwise
 * the address line becomes a Google Maps search link. The frame is put in the page only once
 * cookie consent is accepted or the visitor has pressed the button.
 */
import { useEffect, useId, useRef, useState } from 'react';
import { readCookieConsent, subscribeCookieConsent } from '../../core/page/cookieConsent';
import type { PublicEvent } from '../../customer/events/eventsModel';
import {
  formatItalianAddressLine,
  googleMapsSearchUrl,
  openStreetMapEmbedUrl,
  openStreetMapUrl,
  toLatLng,
} from '../../site/maps/googleMapsEmbed';
import { MapFrame } from '../../site/maps/MapFrame';
import { ExternalLink } from '../../ui/ExternalLink';

export function EventPlaceMap({ event }: { event: PublicEvent }) {
  const { venueName, venueAddress, venueGeo, venueLatitude, venueLongitude } = event;
  const line = formatItalianAddressLine(venueName, venueAddress, venueGeo);
  const point = toLatLng(venueLatitude, venueLongitude);
  // If there is neither a point nor an address line, the falsy `line` itself ends up in `map`, and
  // the return below then leaves out the wrapper too.
  const map = point ? (
    <VenueMapEmbed {...point} />
  ) : (
    line && <ExternalMapLink href={googleMapsSearchUrl(line)} label="Apri in Google Maps" />
  );
  return map && <div className="public-event__map">{map}</div>;
}

function hasPlatformMapConsent(): boolean {
  const consent = readCookieConsent('spa');
  return consent.status === 'valid' && consent.value === 'accepted';
}

/** Contacts the map service only after consent to cookies, or when the visitor opens the map. */
function VenueMapEmbed({ lat, lng }: { lat: number; lng: number }) {
  // The function is passed uncalled, so the cookie is read for the initial state only. Later
  // changes arrive through the subscription below.
  const [consents, setConsents] = useState(hasPlatformMapConsent);
  const [asked, setAsked] = useState(false);
  const frame = useRef<HTMLIFrameElement>(null);
  const noteId = useId();
  // Withdrawn consent takes the frame away again, unless `asked` is set, because the visitor's own
  // click counts independently.
  useEffect(() => subscribeCookieConsent('spa', (choice) => setConsents(choice === 'accepted')), []);
  // The pressed button disappears, which would lose the keyboard focus, so the frame that replaces
  // it takes it. A frame shown by consent alone leaves the focus where it is.
  useEffect(() => void (asked && frame.current?.focus()), [asked]);

  return (
    <>
      {consents || asked ? (
        <MapFrame ref={frame} src={openStreetMapEmbedUrl(lat, lng)} title={`Mappa: ${lat}, ${lng}`} />
      ) : (
        <>
          <p id={noteId} className="xs soft">
            La mappa è fornita da OpenStreetMap: se la mostri, il tuo browser si collega ai server di
            OpenStreetMap.
          </p>
          <button
            type="button"
            className="button button--line button--small"
            aria-describedby={noteId}
            onClick={() => setAsked(true)}
          >
            Mostra la mappa
          </button>
        </>
      )}
      <ExternalMapLink href={openStreetMapUrl(lat, lng)} label="Apri in OpenStreetMap" />
    </>
  );
}

const ExternalMapLink = ({ href, label }: { href: string; label: string }) => (
  <ExternalLink className="button button--quiet button--small" href={href}>
    {label} <span aria-hidden="true">↗</span>
  </ExternalLink>
);

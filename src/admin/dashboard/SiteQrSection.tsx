/*
 * Lets the member choose a page of the venue's site and get a QR code for it, as a download or in
 * a dialog. The choice is kept here as a path, while useSiteQr does the work behind the buttons.
 * Its `address` controls the dialog, which is open as long as there is one.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { sitePagesQuery } from '../../venue/sitePagesApi';
import { Dialog } from '../../ui/dialogs/Dialog';
import { DropdownField } from '../../ui/fields/Field';
import { qrDestinations, venueNoun, type Verticals } from './dashboardModel';
import { useSiteQr } from './useSiteQr';

/** The QR code for the venue's site, for example for the door, the bill or a flyer. */
export function SiteQrSection({ venueName, verticals }: { venueName: string; verticals: Verticals }) {
  // While the pages are loading or couldn't be read, `data` is undefined and the usual
  // destinations are offered, so the dropdown has options from the first render.
  const destinations = qrDestinations(useQuery(sitePagesQuery).data);
  // Holds the path of a destination, not its title. The choice is kept when the site's own pages
  // replace the usual destinations.
  const [path, setPath] = useState('');
  const noun = venueNoun(verticals);
  // Serves as the section's heading and as the alternative text of the image in the dialog.
  const label = `QR Code ${noun}`;
  // The noun is part of the file's name: a hotel gets qr-hotel.png, a venue with several areas
  // qr-locale.png. Both buttons below share `busy`, so neither can start another request while it
  // is true.
  const qr = useSiteQr(`qr-${noun}.png`);

  return (
    <section className="venue__part">
      <h3>{label}</h3>
      <DropdownField
        label="Pagina di destinazione"
        hint="Punta al tuo sito pubblico. Scegli la pagina di destinazione."
        value={path}
        onChange={setPath}
      >
        {destinations.map((destination) => (
          <option key={destination.path} value={destination.path}>
            {destination.title}
          </option>
        ))}
      </DropdownField>
      <div className="venue__actions">
        <button
          type="button"
          className="button button--line"
          disabled={qr.busy}
          onClick={() => void qr.download(path.trim())}
        >
          {qr.busy ? 'Generazione...' : '⬇ Scarica QR'}
        </button>
        <button
          type="button"
          className="button button--line"
          disabled={qr.busy}
          onClick={() => void qr.look(path.trim())}
        >
          🔍 Visualizza / Stampa
        </button>
      </div>
      {qr.address && (
        <Dialog
          title={`QR — ${venueName}`}
          onClose={qr.close}
          actions={
            <>
              <button type="button" className="button" onClick={qr.close}>
                Chiudi
              </button>
              <button type="button" className="button button--line" onClick={qr.saveShown}>
                ⬇ Scarica
              </button>
              <a className="button button--main" href={qr.address} target="_blank" rel="noreferrer">
                🖨 Apri / Stampa
              </a>
            </>
          }
        >
          <img className="venue__qr" src={qr.address} alt={label} />
        </Dialog>
      )}
    </section>
  );
}

import { useState } from 'react';
import { saveFile } from '../../core/page/saveFile';
import { useAction } from '../../ui/writing/useAction';
import { useObjectUrl } from '../../ui/images/useObjectUrl';
import { fetchSiteQr } from './dashboardApi';

const failed = 'Il codice QR non è stato creato. Riprova.';

/** Creates the QR code for a page of the venue's site, to save it or to show it. */
export function useSiteQr(fileName: string) {
  const [shown, setShown] = useState<Blob>();
  const save = (image: Blob) => saveFile(fileName, image);
  const download = useAction(fetchSiteQr, { failed, onDone: save });
  const look = useAction(fetchSiteQr, { failed, onDone: setShown });

  return {
    /** The address of the image in the dialog. Undefined while the dialog is closed. */
    address: useObjectUrl(shown),
    saveShown: () => shown && save(shown),
    close: () => setShown(undefined),
    download: download.run,
    look: look.run,
    busy: download.busy || look.busy,
  };
}

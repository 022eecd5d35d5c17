/*
 * Fetches generated images and hands each one to the browser as a named file. Single images and
 * whole sets of sheets go through the same action, so they share one busy flag.
 */
import { requirePlatformStream } from '../../core/http/answers';
import { platformFile } from '../../core/page/platformFile';
import { saveFile } from '../../core/page/saveFile';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import { chatSheets, uploadedFileName } from '../printDesign';
import type { PrintChatData } from './usePrintChatData';

/** Saves the images of a conversation on the device. */
export function usePrintDownloads({ config, chat }: PrintChatData) {
  const { run, busy } = useAction(
    async (images: { name: string | number; url: string }[]) => {
      // The images are fetched one after another. The first failure leaves the loop: files saved
      // before it stay, and later ones are not fetched.
      for (const { name, url } of images) {
        const response = await fetch(platformFile(url) ?? url);
        if (!response.ok) throw new Error(response.statusText);
        requirePlatformStream(response);
        // Prefix "menu", project "Estate" and name "foglio-2" give "menu-Estate-foglio-2"; an
        // empty project name becomes "export".
        const file = `${config.exportFilePrefix}-${chat.projectName || 'export'}-${name}`;
        saveFile(uploadedFileName(file, url), await response.blob());
      }
    },
    { failed: 'Download non riuscito.', describe: alwaysFallback, ifUnconfirmed: false },
  );
  return {
    busy,
    saveImage: (number: number, url: string) => void run([{ name: number, url }]),
    saveSheets: () =>
      void run(
        chatSheets(chat).flatMap(({ pageNumber, imageUrl }) =>
          imageUrl ? [{ name: `foglio-${pageNumber}`, url: imageUrl }] : [],
        ),
      ),
  };
}

/*
 * Connects a print project to the React editor. When the container appears, a `PrintSheet` is
 * opened on a new canvas, and from then on its state is read through `useSyncExternalStore` and
 * returned together with the dialogs, the unit and the actions. Adding a picture, adding the logo
 * and exporting each run as an action of their own, which supplies the busy flags.
 */
import { queryOptions, useQueryClient } from '@tanstack/react-query';
import { useCallback, useState, useSyncExternalStore } from 'react';
import { localStore } from '../../core/browserStorage';
import { useSiteFonts } from '../../site/theme/useSiteFonts';
import { uploadAdminImage } from '../../ui/images/uploadImage';
import { toast } from '../../ui/notices';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { restaurantQuery } from '../../venue/restaurantApi';
import type { PrintProject } from '../printApi';
import { openDesign } from './designStorage';
import { exportSheet } from './exportSheet';
import type { PictureFormat } from './pictureFile';
import { PrintSheet, SHEET_NOT_READY } from './PrintSheet';
import { GEOMETRY_UNITS, type GeometryUnit } from './sheetSizes';

const UNIT_KEY = 'print-studio-geom-unit';

/**
 * The storage may hold nothing or an unknown unit, so the value must match one of the list.
 * Otherwise pixels are used.
 */
const storedUnit = (): GeometryUnit =>
  GEOMETRY_UNITS.find((unit) => unit === localStore.read(UNIT_KEY)) ?? 'px';

/** Loaded once per visit. After that, the sheet has the user's own changes. */
export const printDesignQuery = (id: number) =>
  queryOptions({
    queryKey: ['print-studio-design', id],
    // With `gcTime` 0 the design is dropped once no component uses it, so the next visit reads it
    // again.
    queryFn: () => openDesign(id),
    gcTime: 0,
    staleTime: Infinity,
    meta: { saved: false },
  });

/**
 * These two are defined outside the hook to stay the same between renders. A new `subscribe`
 * function would make React subscribe again each time.
 */
const nothing = () => () => {};
const notReady = () => SHEET_NOT_READY;

type EditorDialog = 'qr' | 'menu';
type Notices = Pick<ActionOptions<[], unknown>, 'describe' | 'onFailed'>;

/** An open print project, for the editor on wide screens and on phones. */
export function usePrintStudioEditor(project: PrintProject, notices: Notices = {}) {
  const client = useQueryClient();
  useSiteFonts();
  const [sheet, setSheet] = useState<PrintSheet>();
  const [geomUnit, setGeomUnit] = useState(storedUnit);
  const [format, setFormat] = useState<PictureFormat>();
  const [dialog, setDialog] = useState<EditorDialog>();
  const state = useSyncExternalStore(sheet?.subscribe ?? nothing, sheet?.getState ?? notReady);

  /** A ref for the element that will contain the sheet. Its parent determines the available space. */
  const canvasContainerRef = useCallback(
    (container: HTMLDivElement | null) => {
      if (!container) return;
      const element = document.createElement('canvas');
      container.append(element);
      const area = container.parentElement ?? container;
      // Lets the area reach the lower edge of the window.
      const top = area.getBoundingClientRect().top + window.scrollY;
      // Must be set before the area is measured below, because styles that use it can change the
      // height. With the page scrolled by 100 pixels and the area 40 below the window's edge, the
      // value is 140px.
      area.style.setProperty('--print-area-top', `${top}px`);
      const { clientWidth: width, clientHeight: height } = area;
      const opened = new PrintSheet(element, project, { width, height });
      setSheet(opened);
      return () => {
        // Runs when the container goes away or `project` becomes another object. The sheet is then
        // closed and a new one opened, so callers should pass the same object while the user is
        // editing.
        opened.close();
        container.replaceChildren();
        setSheet(undefined);
      };
    },
    [project],
  );

  const addImageFromFile = useAction(
    async (file: File) => {
      // Without a sheet, `?.` also skips the argument, so nothing is uploaded.
      await sheet?.addPicture(await uploadAdminImage(file));
    },
    { ...notices, failed: 'Caricamento immagine non riuscito.', ifUnconfirmed: false },
  );
  const addLogo = useAction(
    async () => {
      // Reads the restaurant again, because the logo may have changed since it was cached.
      const { logoUrl } = await client.fetchQuery({ ...restaurantQuery, staleTime: 0 });
      if (logoUrl) await sheet?.addLogo(logoUrl);
      return Boolean(logoUrl);
    },
    {
      ...notices,
      failed: 'Impossibile caricare il logo.',
      ifUnconfirmed: false,
      // A missing logo isn't a failure of the action, so it gets its own message here.
      onDone: (hasLogo) => hasLogo || toast.error('Nessun logo impostato nel profilo.'),
    },
  );
  const downloadExport = useAction(
    async (kind: PictureFormat) => {
      // Remembered for `downloading`, which returns it only while the action is busy.
      setFormat(kind);
      if (sheet) await exportSheet(sheet.writePrint(), project, kind);
    },
    { ...notices, failed: 'Il file non è stato creato.', ifUnconfirmed: false },
  );

  return {
    ...state,
    sheet,
    project,
    canvasContainerRef,
    geomUnit,
    setGeomUnitAndPersist: (unit: GeometryUnit) => {
      localStore.write(UNIT_KEY, unit);
      setGeomUnit(unit);
    },
    dialog,
    openQrDialog: () => setDialog('qr'),
    openMenuImport: () => setDialog('menu'),
    closeDialog: () => setDialog(undefined),
    // The file is undefined if the user closes the file picker without choosing.
    addImageFromFile: (file: File | undefined) => file && void addImageFromFile.run(file),
    addLogo: () => void addLogo.run(),
    downloadExport: (kind: PictureFormat) => void downloadExport.run(kind),
    /** The format of the file that is being created. */
    downloading: downloadExport.busy ? format : undefined,
    isAddingImage: addImageFromFile.busy || addLogo.busy,
  };
}

export type PrintEditor = ReturnType<typeof usePrintStudioEditor>;

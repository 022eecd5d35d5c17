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

const storedUnit = (): GeometryUnit =>
  GEOMETRY_UNITS.find((unit) => unit === localStore.read(UNIT_KEY)) ?? 'px';

/** Read once for each visit: what is on the sheet afterwards is the person's. */
export const printDesignQuery = (id: number) =>
  queryOptions({
    queryKey: ['print-studio-design', id],
    queryFn: () => openDesign(id),
    gcTime: 0,
    staleTime: Infinity,
    meta: { saved: false },
  });

const nothing = () => () => {};
const notReady = () => SHEET_NOT_READY;

type EditorDialog = 'qr' | 'menu';
type Notices = Pick<ActionOptions<[], unknown>, 'describe' | 'onFailed'>;

/** One open print project, for the wide editor and the phone's. */
export function usePrintStudioEditor(project: PrintProject, notices: Notices = {}) {
  const client = useQueryClient();
  useSiteFonts();
  const [sheet, setSheet] = useState<PrintSheet>();
  const [geomUnit, setGeomUnit] = useState(storedUnit);
  const [format, setFormat] = useState<PictureFormat>();
  const [dialog, setDialog] = useState<EditorDialog>();
  const state = useSyncExternalStore(sheet?.subscribe ?? nothing, sheet?.getState ?? notReady);

  /** For the element that the sheet is to lie in. The one around it is the room that it has. */
  const canvasContainerRef = useCallback(
    (container: HTMLDivElement | null) => {
      if (!container) return;
      const element = document.createElement('canvas');
      container.append(element);
      const area = container.parentElement ?? container;
      // The area reaches from here to the window's lower edge.
      const top = area.getBoundingClientRect().top + window.scrollY;
      area.style.setProperty('--print-area-top', `${top}px`);
      const { clientWidth: width, clientHeight: height } = area;
      const opened = new PrintSheet(element, project, { width, height });
      setSheet(opened);
      return () => {
        opened.close();
        container.replaceChildren();
        setSheet(undefined);
      };
    },
    [project],
  );

  const addImageFromFile = useAction(
    async (file: File) => {
      await sheet?.addPicture(await uploadAdminImage(file));
    },
    { ...notices, failed: 'Caricamento immagine non riuscito.', ifUnconfirmed: false },
  );
  const addLogo = useAction(
    async () => {
      const { logoUrl } = await client.fetchQuery({ ...restaurantQuery, staleTime: 0 });
      if (logoUrl) await sheet?.addLogo(logoUrl);
      return Boolean(logoUrl);
    },
    {
      ...notices,
      failed: 'Impossibile caricare il logo.',
      ifUnconfirmed: false,
      onDone: (hasLogo) => hasLogo || toast.error('Nessun logo impostato nel profilo.'),
    },
  );
  const downloadExport = useAction(
    async (kind: PictureFormat) => {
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
    addImageFromFile: (file: File | undefined) => file && void addImageFromFile.run(file),
    addLogo: () => void addLogo.run(),
    downloadExport: (kind: PictureFormat) => void downloadExport.run(kind),
    /** The file that is being made. */
    downloading: downloadExport.busy ? format : undefined,
    isAddingImage: addImageFromFile.busy || addLogo.busy,
  };
}

export type PrintEditor = ReturnType<typeof usePrintStudioEditor>;

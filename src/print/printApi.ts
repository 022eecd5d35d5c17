import { queryOptions } from '@tanstack/react-query';
import { deleteRecord, postRecord, readList, readRecord } from '../core/http/apiClient';
import { NEVER_SAVED } from '../core/http/queryClient';
import type { PrintStudioAiChatConfig } from './chatConfigs';
import type { PrintChatState, PrintDesignOptions, QrTable } from './printDesign';

export interface PrintProject {
  id: number;
  name: string;
  templateType: string;
  widthPx: number;
  heightPx: number;
  canvasJson?: string | null;
  thumbnailUrl?: string | null;
  updatedAt: string;
}

/** What a printed code can lead to. */
export interface PrintQrOptions {
  tables: QrTable[];
  /** The home page has an empty path. */
  sitePages: { path: string; title: string; targetUrl?: string }[];
}

export interface PrintCategoryOption {
  id: number;
  name: string;
  subcategories: { id: number; name: string }[];
}

/** What of the price list can be printed. */
export interface PrintMenuSnapshot {
  menus: { id: number; name: string; active: boolean }[];
  categoryOptions: PrintCategoryOption[];
}

const STUDIO = '/api/print-studio';

/** A conversation begins with the choices as they stand now: an earlier visit's would be sent with the message. */
const READ_ON_OPENING = { staleTime: 0, gcTime: 0, meta: NEVER_SAVED };

export const printProjectsQuery = queryOptions({
  queryKey: ['print-studio-projects'],
  queryFn: () => readList<PrintProject>(`${STUDIO}/projects`),
  staleTime: 0,
});
export const printProjectQuery = (id: number) =>
  queryOptions({
    queryKey: ['print-studio-project', id],
    queryFn: () => readRecord<PrintProject>(`${STUDIO}/projects/${id}`),
  });
export const printQrOptionsQuery = queryOptions({
  queryKey: ['print-studio-qr-options'],
  queryFn: async (): Promise<PrintQrOptions> => {
    const { tables = [], sitePages = [] } = await readRecord<Partial<PrintQrOptions>>(`${STUDIO}/qr-options`);
    return { tables, sitePages };
  },
  ...READ_ON_OPENING,
});
export const printMenuSnapshotQuery = queryOptions({
  queryKey: ['print-studio-menu-snapshot'],
  queryFn: async (): Promise<PrintMenuSnapshot> => {
    const snapshot = await readRecord<Partial<PrintMenuSnapshot>>(`${STUDIO}/menu-snapshot`);
    return { menus: snapshot.menus ?? [], categoryOptions: snapshot.categoryOptions ?? [] };
  },
  ...READ_ON_OPENING,
});

const chatPath = (id: number, { chat }: PrintStudioAiChatConfig) => `${STUDIO}/projects/${id}/${chat}`;

export const printChatQuery = (id: number, config: PrintStudioAiChatConfig) =>
  queryOptions({
    queryKey: ['print-studio-chat', id],
    queryFn: () => readRecord<PrintChatState>(chatPath(id, config)),
    ...READ_ON_OPENING,
  });

export type ImageQuality = 'low' | 'medium' | 'high';

export interface PrintRequest {
  message: string;
  formatId: string;
  design: PrintDesignOptions;
  editLastImage: boolean;
  quality: ImageQuality;
  /** Of a project with several sheets. */
  pageNumber?: number;
}

export const sendPrintRequest = (id: number, config: PrintStudioAiChatConfig, request: PrintRequest) =>
  postRecord<PrintChatState>(chatPath(id, config), request);

export const createPrintProject = (
  project: Pick<PrintProject, 'name' | 'templateType' | 'widthPx' | 'heightPx'>,
) => postRecord<PrintProject>(`${STUDIO}/projects`, project);
export const deletePrintProject = (id: number) => deleteRecord<void>(`${STUDIO}/projects/${id}`);

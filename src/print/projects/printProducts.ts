import { groupPrintProjects, printTemplateConfig, type PrintStudioAiChatConfig } from '../chatConfigs';
import { PRINT_EDITOR_DOCUMENT_TYPES, printEditorDocumentType, sheetInMm } from '../editor/sheetSizes';
import type { PrintProject } from '../printApi';
import { describePrintSize } from '../printFormats';

/** The products in the list of projects: those that are designed in a chat, and sheets that are composed by hand. */

type Texts = Pick<
  PrintStudioAiChatConfig,
  | 'newProjectTitle'
  | 'sectionTitle'
  | 'sectionDescription'
  | 'createButtonLabel'
  | 'emptyHint'
  | 'defaultProjectName'
  | 'defaultFormatId'
>;

export type PrintProductConfig = PrintStudioAiChatConfig | (Texts & { templateType?: undefined });

export const CANVAS_SHEETS: PrintProductConfig = {
  sectionTitle: 'Fogli da comporre',
  sectionDescription:
    'Menu A4, A5 o pieghevoli e tovaglioli: disponi tu testi, immagini, listino e QR code, e scarichi il file per la tipografia.',
  createButtonLabel: '+ Nuovo foglio',
  emptyHint: 'Nessun foglio ancora. Scegli il tipo e componilo a mano.',
  newProjectTitle: 'Nuovo foglio',
  defaultProjectName: 'Menu',
  defaultFormatId: 'MENU_A4',
};

/** Placemats have a panel of their own, where their format is chosen. */
export const CANVAS_SHEET_TYPES = PRINT_EDITOR_DOCUMENT_TYPES.filter(
  ({ type }) => type !== 'PLACEMAT' && type !== 'CUSTOM',
);

export function groupByProduct(projects: readonly PrintProject[]) {
  const { groups, other } = groupPrintProjects(projects);
  return [...groups, { config: CANVAS_SHEETS, projects: other }];
}

export const hasChat = ({ templateType }: PrintProject) => printTemplateConfig(templateType) !== undefined;

/** A placemat can be designed by the AI or composed by hand. */
export const hasCanvas = (project: PrintProject) => !hasChat(project) || project.templateType === 'PLACEMAT';

export const canvasPath = (id: number) => `/admin/print-studio/${id}/editor`;

/** For example "Menu A4 · 210 × 297 mm". */
export function describeProject(project: PrintProject): string {
  if (hasChat(project)) return describePrintSize(project);
  const { width, height } = sheetInMm(project);
  return `${printEditorDocumentType(project.templateType).label} · ${Math.round(width)} × ${Math.round(height)} mm`;
}

/*
 * Holds one table of settings for the printed products, and the lookups that start from a product
 * type or a list of projects. The chat hooks take an entry of this table as their config, so they
 * need no branches for each product. The type string connects everything: it finds the entry,
 * selects the product's formats and sorts projects into groups.
 */
import { formatsOf, type PrintFormat, type PrintProduct } from './printFormats';

/** The differences between the printed products: their API paths, default formats and texts. */
export interface PrintStudioAiChatConfig {
  /**
   * The key of the entry. It is compared exactly with a project's templateType and must be unique:
   * with a duplicate, the lookup would return the first entry, while the grouping would list the
   * same projects twice.
   */
  templateType: PrintProduct;
  chat: string;
  /**
   * Must be the ID of one of this product's formats. If it matches none, formatById silently takes
   * the first format in the list.
   */
  defaultFormatId: string;
  defaultProjectName: string;
  newProjectTitle: string;
  sectionTitle: string;
  sectionDescription: string;
  createButtonLabel: string;
  emptyHint: string;
  formatLabel: string;
  /**
   * Starts the names of downloaded images, before the project name and the sheet or image name.
   */
  exportFilePrefix: string;
  imageAlt: string;
  /**
   * The message of the error that usePrintChatData returns when one or more of its queries fail.
   */
  loadError: string;
  promptPlaceholder: string;
}

/**
 * The order here is the order of the groups in groupPrintProjects. Adding an entry also moves the
 * projects of that type out of "other" and into a group of their own.
 */
export const PRINT_TEMPLATE_CONFIGS: readonly PrintStudioAiChatConfig[] = [
  {
    templateType: 'PLACEMAT',
    chat: 'placemat-chat',
    defaultFormatId: 'A3',
    defaultProjectName: 'Tovaglietta',
    newProjectTitle: 'Nuova tovaglietta',
    sectionTitle: 'Tovagliette AI',
    sectionDescription:
      "Crea tovagliette con una chat: descrivi trama, colori ed effetti; l'AI genera immagini pronte per la stampa.",
    createButtonLabel: '+ Nuova tovaglietta',
    emptyHint: 'Nessuna tovaglietta ancora. Scegli un formato e inizia.',
    formatLabel: 'Formato tovaglietta',
    exportFilePrefix: 'tovaglietta',
    imageAlt: 'Tovaglietta generata',
    loadError: 'Impossibile caricare la chat tovaglietta.',
    promptPlaceholder: 'Descrivi trama, stile, atmosfera della tovaglietta…',
  },
  {
    templateType: 'TABLECLOTH',
    chat: 'tablecloth-chat',
    defaultFormatId: '700x700',
    defaultProjectName: 'Tovaglia',
    newProjectTitle: 'Nuova tovaglia',
    sectionTitle: 'Tovaglie AI',
    sectionDescription:
      "Crea tovaglie con una chat: descrivi motivi tessili, colori ed effetti; l'AI genera immagini pronte per la stampa.",
    createButtonLabel: '+ Nuova tovaglia',
    emptyHint: 'Nessuna tovaglia ancora. Scegli un formato e inizia.',
    formatLabel: 'Formato tovaglia',
    exportFilePrefix: 'tovaglia',
    imageAlt: 'Tovaglia generata',
    loadError: 'Impossibile caricare la chat tovaglia.',
    promptPlaceholder: 'Descrivi motivi, stile e atmosfera della tovaglia…',
  },
  {
    templateType: 'COASTER',
    chat: 'coaster-chat',
    defaultFormatId: 'round93',
    defaultProjectName: 'Sotto bicchiere',
    newProjectTitle: 'Nuovo sotto bicchiere',
    sectionTitle: 'Sotto bicchieri AI',
    sectionDescription:
      'Crea sottobicchieri con una chat: rotondo o quadrato 93 × 93 mm; descrivi colori e motivi per la stampa.',
    createButtonLabel: '+ Nuovo sotto bicchiere',
    emptyHint: 'Nessun sotto bicchiere ancora. Scegli rotondo o quadrato e inizia.',
    formatLabel: 'Formato sotto bicchiere',
    exportFilePrefix: 'sotto-bicchiere',
    imageAlt: 'Sotto bicchiere generato',
    loadError: 'Impossibile caricare la chat sotto bicchiere.',
    promptPlaceholder: 'Descrivi motivi, colori e stile del sotto bicchiere…',
  },
  {
    templateType: 'TABLE_DISPLAY',
    chat: 'table-display-chat',
    defaultFormatId: 'rect-210x297-promo',
    defaultProjectName: 'Display da tavolo',
    newProjectTitle: 'Nuovo display da tavolo',
    sectionTitle: 'Display da tavolo AI',
    sectionDescription:
      'Crea display da tavolo (rettangolari, piramide, triangolari, cilindrici, esagonali) con chat AI e formati catalogo.',
    createButtonLabel: '+ Nuovo display',
    emptyHint: 'Nessun display ancora. Scegli tipo e formato.',
    formatLabel: 'Formato display da tavolo',
    exportFilePrefix: 'display-tavolo',
    imageAlt: 'Display da tavolo generato',
    loadError: 'Impossibile caricare la chat display.',
    promptPlaceholder: 'Descrivi grafica, colori e messaggio del display…',
  },
  {
    templateType: 'MENU_SHEET',
    chat: 'menu-sheet-chat',
    defaultFormatId: 'a4',
    defaultProjectName: 'Menu',
    newProjectTitle: 'Nuovo menu',
    sectionTitle: 'Menu foglio AI',
    sectionDescription:
      "Menu stampati: foglio singolo, volantino, a colonna, ripiegato a 2-4 ante o su tovaglietta. Scegli com'è fatto il foglio e collega il listino: categorie, piatti e prezzi finiscono nel design generato dall'AI.",
    createButtonLabel: '+ Nuovo menu',
    emptyHint:
      'Nessun menu ancora. Scegli il tipo di foglio (singolo, volantino, ripiegato, tovaglietta) e collega il listino.',
    formatLabel: 'Formato menu',
    exportFilePrefix: 'menu',
    imageAlt: 'Menu generato',
    loadError: 'Impossibile caricare la chat menu.',
    promptPlaceholder: 'Descrivi stile, colori e impaginazione del menu…',
  },
];

/** Undefined for documents of the canvas editor. */
export const printTemplateConfig = (templateType: string): PrintStudioAiChatConfig | undefined =>
  PRINT_TEMPLATE_CONFIGS.find((config) => config.templateType === templateType);

/** Returns the format with this ID, or the product's default. */
export function formatById(
  { templateType, defaultFormatId }: Pick<PrintStudioAiChatConfig, 'templateType' | 'defaultFormatId'>,
  id: string | null | undefined,
): PrintFormat {
  // Only this product's formats are searched, so an ID that belongs solely to another product
  // counts as unknown.
  const formats = formatsOf(templateType);
  // A null or undefined name matches no format, so callers can pass a missing ID without checking
  // it first.
  const named = (name: string | null | undefined) => formats.find((format) => format.id === name);
  // Tries the requested ID, then the default, then the first format. For a coaster without an ID,
  // that means "round93" if it is in the list. The cast relies on each product having at least one
  // format.
  return (named(id) ?? named(defaultFormatId) ?? formats[0]) as PrintFormat;
}

/**
 * Returns one group for each configured product, even if it has no projects, and puts projects of
 * unknown types in "other". A placemat, a menu sheet and one unknown type give five groups, two of
 * them with one project and three empty, plus one project in "other". The order of the projects is
 * kept, and the type parameter keeps the caller's full project type.
 */
export function groupPrintProjects<Project extends { templateType: string }>(projects: readonly Project[]) {
  return {
    groups: PRINT_TEMPLATE_CONFIGS.map((config) => ({
      config,
      projects: projects.filter(({ templateType }) => templateType === config.templateType),
    })),
    other: projects.filter(({ templateType }) => !printTemplateConfig(templateType)),
  };
}

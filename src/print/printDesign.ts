/** The options for the next image, and the conversation in which it is requested. */

export interface PrintDesignOptions {
  colorDescription: string;
  effects: string[];
  patternShape: 'squares' | 'circles' | 'mixed';
  includeTableQr: boolean;
  /**
   * Null while no table is chosen. A stored empty string also ends up as null, through
   * `normalizeDesignOptions`.
   */
  tableId: number | null;
  /**
   * An id from `QR_POSITIONS`, but typed as a plain string, so the compiler doesn't check it
   * against that list.
   */
  qrPosition: string;
  includeImageLogo: boolean;
  includeTextLogo: boolean;
  textLogoDescription: string;
  /** Empty for the venue's name. */
  textLogoText: string;
  includeMenu: boolean;
  menuId: number | null;
  /** Whole categories. Their subcategories aren't listed again. */
  menuCategoryIds: number[];
  menuSubCategoryIds: number[];
}

export const PRINT_DESIGN_EFFECTS = [
  { id: 'gradients', label: 'Sfumature / gradienti' },
  { id: 'soft_blur', label: 'Colori sfocati' },
  { id: 'paper_texture', label: 'Texture carta' },
  { id: 'pastel', label: 'Toni pastello' },
  { id: 'watercolor', label: 'Effetto acquerello' },
  { id: 'high_contrast', label: 'Contrasto elevato' },
  { id: 'metallic', label: 'Lucentezza metallica' },
  { id: 'vintage', label: 'Stile vintage' },
];

export const PRINT_PATTERN_SHAPES = [
  { value: 'squares', label: 'Trama a quadrati' },
  { value: 'circles', label: 'Cerchi e anelli' },
  { value: 'mixed', label: 'Misto (quadrati + cerchi)' },
] as const;

/** Row by row, as they are shown. */
export const QR_POSITIONS = [
  { id: 'top_left', label: 'Alto sinistra' },
  { id: 'top_center', label: 'Alto centro' },
  { id: 'top_right', label: 'Alto destra' },
  { id: 'center_left', label: 'Centro sinistra' },
  { id: 'center', label: 'Centro' },
  { id: 'center_right', label: 'Centro destra' },
  { id: 'bottom_left', label: 'Basso sinistra' },
  { id: 'bottom_center', label: 'Basso centro' },
  { id: 'bottom_right', label: 'Basso destra' },
];

/**
 * Each option may be missing, null or an empty string. The type is derived from
 * `PrintDesignOptions`, so a new option is accepted here at once, while the return type of
 * `normalizeDesignOptions` makes the compiler ask for its default.
 */
type StoredDesign = { [Name in keyof PrintDesignOptions]?: PrintDesignOptions[Name] | null | '' };

/** Fills in the options that a stored design lacks, because they were never selected. */
export function normalizeDesignOptions(stored: StoredDesign | null | undefined): PrintDesignOptions {
  // A design that is null or undefined counts as one without options, so each option gets its
  // default below.
  const known = stored ?? {};
  // The operators differ on purpose. `||` also replaces an empty string, which would otherwise
  // pass for an array or a boolean; `??` keeps it for the texts, where it is a valid value. The
  // ids are compared with '' explicitly, because `||` would also turn an id of 0 into null.
  return {
    colorDescription: known.colorDescription ?? '',
    effects: known.effects || [],
    patternShape: known.patternShape || 'mixed',
    includeTableQr: known.includeTableQr || false,
    tableId: known.tableId === '' ? null : (known.tableId ?? null),
    qrPosition: known.qrPosition || 'bottom_right',
    includeImageLogo: known.includeImageLogo || false,
    includeTextLogo: known.includeTextLogo || false,
    textLogoDescription: known.textLogoDescription ?? '',
    textLogoText: known.textLogoText ?? '',
    includeMenu: known.includeMenu || false,
    menuId: known.menuId === '' ? null : (known.menuId ?? null),
    menuCategoryIds: known.menuCategoryIds || [],
    menuSubCategoryIds: known.menuSubCategoryIds || [],
  };
}

// ── Conversation ────────────────────────────────────────────────────────────────────────────────────

export interface PrintChatMessage {
  role: 'user' | 'assistant';
  content: string;
  imageUrl?: string | null;
  createdAt: string;
}

export interface PrintChatSheet {
  pageNumber: number;
  imageUrl?: string | null;
  messages: PrintChatMessage[];
}

export interface PrintChatState {
  projectName: string;
  formatLabel: string;
  formatId: string;
  /**
   * As stored, with gaps. Pass it through `normalizeDesignOptions` before reading it as complete
   * options.
   */
  design: StoredDesign;
  /** True if the file of the profile's logo exists. */
  imageLogoAvailable: boolean;
  /** Only for projects with a single sheet. */
  messages: PrintChatMessage[];
  /**
   * Can be null as a whole, and can contain null entries. Read it through `chatSheets`, which
   * handles both.
   */
  pages?: (PrintChatSheet | null)[] | null;
  multiPage?: boolean;
  maxPages?: number;
  /** The sheet that the answer is about. */
  activePage?: number;
}

/**
 * Searches from the end and skips the user's own images as well as answers without one. With an
 * answer showing a.png, then a user's b.png, then an answer in text only, the result is a.png.
 * Without a match it is undefined, never null.
 */
export const lastAssistantImage = (messages: readonly PrintChatMessage[]) =>
  messages.findLast(({ role, imageUrl }) => role === 'assistant' && imageUrl)?.imageUrl ?? undefined;

/**
 * Gives projects with one sheet and with several the same shape. The result has at least one
 * sheet, so callers can take the first without checking for an empty list.
 */
export function chatSheets(chat: PrintChatState): PrintChatSheet[] {
  // Drops null entries and sheets whose messages aren't an array, so that callers can loop over
  // the messages. The remaining sheets keep their own `pageNumber`, which therefore may not match
  // their index.
  const pages = (Array.isArray(chat.pages) ? chat.pages : []).filter((page): page is PrintChatSheet =>
    Array.isArray(page?.messages),
  );
  if (pages.length > 0) return pages;
  const messages = Array.isArray(chat.messages) ? chat.messages : [];
  // The conversation of a single sheet has no image field of its own, so its current image is
  // taken from the latest answer that has one.
  return [{ pageNumber: 1, imageUrl: lastAssistantImage(messages), messages }];
}

/** For example "tovaglietta-Estate-2.png". The extension comes from the URL. */
export function uploadedFileName(name: string, address: string): string {
  // Cuts off the query and the fragment before looking for the last path segment, since either may
  // contain slashes or dots. "uploads/Logo.PNG?v=2" gives "Logo.PNG".
  const file = address.split(/[?#]/, 1)[0]?.split('/').at(-1) ?? '';
  // Needs a name before the dot and one to five letters or digits after the last one. "Logo.PNG"
  // gives "PNG", which is put in lower case below; ".png", "photo" and "photo.backup" don't match
  // and fall back to "png".
  const extension = /^.+\.([a-z0-9]{1,5})$/i.exec(file)?.[1] ?? 'png';
  return `${name}.${extension.toLowerCase()}`;
}

// ── Tables ──────────────────────────────────────────────────────────────────────────────────────────

export interface QrTable {
  id: number;
  tableNumber: number;
  active: boolean;
  scopeLabel?: string | null;
}

export const formatQrTableLabel = ({ tableNumber, active }: QrTable) =>
  `Tavolo ${tableNumber}${active ? '' : ' (non attivo)'}`;

/**
 * The scopes come in the order in which their first table appears, because a Map keeps insertion
 * order, and the tables keep their order within each scope. Sort the input beforehand if another
 * order is wanted.
 */
export function groupQrTablesByScope(tables: readonly QrTable[]) {
  const scopes = new Map<string, QrTable[]>();
  for (const table of tables) {
    // `||` rather than `??`, so that an empty label joins the default group like a missing one.
    const scope = table.scopeLabel || 'Sala abituale';
    scopes.set(scope, [...(scopes.get(scope) ?? []), table]);
  }
  return [...scopes].map(([scopeLabel, grouped]) => ({ scopeLabel, tables: grouped }));
}

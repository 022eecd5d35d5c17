import { isRecord, isText } from '../../core/text/json';

/** The parts that the contents of all site pages share. They are stored as JSON. */

export interface HeroContent {
  heroTitle: string;
  heroSubtitle: string;
  heroImageUrl: string;
  heroBgColor: string;
}

/** Links are slugs of pages on the site. A button without a text isn't shown. */
export interface HeroButtons {
  heroCta1Text: string;
  heroCta1Link: string;
  heroCta2Text: string;
  heroCta2Link: string;
}

export interface ClosingContent {
  closingEnabled: boolean;
  closingImageUrl: string;
  closingOverlay: string;
  closingTitle: string;
  closingText: string;
  closingCta1Text: string;
  closingCta1Link: string;
  closingCta2Text: string;
  closingCta2Link: string;
}

export interface SectionMeta {
  title: string;
  fieldCount: number;
}

/** How a page's content is read and written. */
export interface ContentFormat<Content> {
  /** The page's name for use in a sentence: "chi siamo". */
  pageLabel: string;
  defaults: Content;
  /** Merges a JSON text into `base`. Throws if the text is invalid. */
  parse: (json: string, base: Content) => Content;
  /** Defaults to plain JSON. */
  serialize?: (content: Content) => string;
}

export interface PageKind<Content> extends ContentFormat<Content> {
  pageType: string;
}

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Sample texts that ask owners to write their own. Some were stored with the page, but visitors must not see them. */
const SAMPLE_REQUESTS = new Set([
  'Raccontate qui la vostra storia e la vostra passione per la cucina.',
  'Raccontate qui la storia del vostro ristorante...',
  'Descrivi i valori che guidano il tuo lavoro...',
  'Presenta il tuo team...',
  'Ogni camera è pensata per farti sentire a casa: descrivi qui gli ambienti, i comfort e i servizi inclusi.',
  'Rilassati in spiaggia con tutti i comfort: descrivi qui gli spazi, i servizi e l’atmosfera del tuo stabilimento.',
]);
const isSampleRequest = (text: string) => SAMPLE_REQUESTS.has(text.trim().replace("'", '’'));

/**
 * Merges a JSON text into `base`. The old value stays if the new one is null, or isn't a text although it should be,
 * because drafts may contain lists and numbers. Unknown keys are kept, so that they are saved again.
 */
export function mergeContentJson<Content extends object>(json: string, base: Content): Content {
  const parsed: unknown = JSON.parse(json);
  if (!isRecord(parsed)) throw new Error('the content is not a record');
  const isReadable = ([name, value]: [string, unknown]) =>
    value !== null && (!isText(base[name as keyof Content]) || (isText(value) && !isSampleRequest(value)));
  return { ...base, ...Object.fromEntries(Object.entries(parsed).filter(isReadable)) };
}

/** Returns the stored content, or the defaults if it is missing or invalid. */
export function readStoredContent<Content>(
  { defaults, parse }: ContentFormat<Content>,
  json: string | null | undefined,
): Content {
  try {
    return json ? parse(json, defaults) : defaults;
  } catch {
    return defaults;
  }
}

export const writeContent = <Content>({ serialize }: ContentFormat<Content>, content: Content) =>
  serialize ? serialize(content) : JSON.stringify(content);

const isSame = (left: unknown, right: unknown) => JSON.stringify(left) === JSON.stringify(right);

/** Returns the names of the fields that differ. */
export const changedFields = <Content extends object>(stored: Content | undefined, content?: Content) =>
  Object.entries(content ?? {})
    .filter(([name, value]) => !isSame(stored?.[name as keyof Content], value))
    .map(([name]) => name);

/** Applies the AI's changes to the current content. Text that was typed in the meantime is kept. */
export function applyDraft<Value>(sent: Value, drafted: Value, now: Value): Value {
  if (isSame(drafted, sent)) return now;
  if (!isObject(sent) || !isObject(drafted) || !isObject(now)) return isSame(now, sent) ? drafted : now;
  if (Array.isArray(now)) {
    if (isSame(now, sent)) return drafted;
    const isAligned = now.length === sent.length && now.length === drafted.length;
    return isAligned ? (now.map((item, at) => applyDraft(sent[at], drafted[at], item)) as Value) : now;
  }
  const merged = Object.keys(drafted).map((key) => [key, applyDraft(sent[key], drafted[key], now[key])]);
  return { ...now, ...Object.fromEntries(merged) };
}

const SUMMARY_LENGTH = 52;

export function truncateSummary(text: string | null | undefined): string {
  const trimmed = typeof text === 'string' ? text.trim() : '';
  return trimmed.length > SUMMARY_LENGTH ? `${trimmed.slice(0, SUMMARY_LENGTH)}…` : trimmed;
}

export const HIDDEN_SECTION = 'Sezione nascosta';

/** Returns the subtitle of a section that can be switched off. */
export const summarizeOptional = (isEnabled: boolean, text: string, whenBlank = 'Sezione visibile') =>
  isEnabled ? truncateSummary(text) || whenBlank : HIDDEN_SECTION;

export const summarizeHero = ({ heroTitle }: Pick<HeroContent, 'heroTitle'>) =>
  truncateSummary(heroTitle) || 'Titolo e immagine principale';

export const summarizeClosing = (content: Pick<ClosingContent, 'closingEnabled' | 'closingTitle'>) =>
  summarizeOptional(content.closingEnabled, content.closingTitle, 'Invito finale con CTA');

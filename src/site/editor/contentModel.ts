import { isRecord, isText } from '../../core/text/json';

/** What the content records of all the site's pages have in common. They are stored as JSON text. */

export interface HeroContent {
  heroTitle: string;
  heroSubtitle: string;
  heroImageUrl: string;
  heroBgColor: string;
}

/** A link holds the slug of a page of the site. A button without a text is not shown. */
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
  /** The page's name inside a sentence: "chi siamo". */
  pageLabel: string;
  defaults: Content;
  /** Lays a JSON text over a record; throws when it can't be read. */
  parse: (json: string, base: Content) => Content;
  /** Plain JSON when there is none. */
  serialize?: (content: Content) => string;
}

export interface PageKind<Content> extends ContentFormat<Content> {
  pageType: string;
}

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Sample texts that asked the owner to write, and were stored with the rest of a page. Visitors must not read them. */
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
 * Null keys keep the base's value, and so does a text that is none: drafts hold lists and numbers too. Keys that
 * the base doesn't know survive, to be saved back.
 */
export function mergeContentJson<Content extends object>(json: string, base: Content): Content {
  const parsed: unknown = JSON.parse(json);
  if (!isRecord(parsed)) throw new Error('the content is not a record');
  const isReadable = ([name, value]: [string, unknown]) =>
    value !== null && (!isText(base[name as keyof Content]) || (isText(value) && !isSampleRequest(value)));
  return { ...base, ...Object.fromEntries(Object.entries(parsed).filter(isReadable)) };
}

/** What is stored, or the defaults where nothing readable is. */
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

/** The names of the fields in which the two differ. */
export const changedFields = <Content extends object>(stored: Content | undefined, content?: Content) =>
  Object.entries(content ?? {})
    .filter(([name, value]) => !isSame(stored?.[name as keyof Content], value))
    .map(([name]) => name);

/**
 * What the AI changed in the content that it was sent, over the content as it is now. What was typed
 * meanwhile stays.
 */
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

/** The line under the title of a section that can be switched off. */
export const summarizeOptional = (isEnabled: boolean, text: string, whenBlank = 'Sezione visibile') =>
  isEnabled ? truncateSummary(text) || whenBlank : HIDDEN_SECTION;

export const summarizeHero = ({ heroTitle }: Pick<HeroContent, 'heroTitle'>) =>
  truncateSummary(heroTitle) || 'Titolo e immagine principale';

export const summarizeClosing = (content: Pick<ClosingContent, 'closingEnabled' | 'closingTitle'>) =>
  summarizeOptional(content.closingEnabled, content.closingTitle, 'Invito finale con CTA');

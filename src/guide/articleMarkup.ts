import { TIED } from '../core/jsx/ownTexts';
import { escapeHtml } from '../core/text/escapeHtml';
import { atDesk, onPhone } from './conditionalTexts';
import type { DescribedFeatures, GuideArticle } from './guideModel';

/**
 * Articles are written as data: `article('tavoli', …, [lead('…'), where('…'), steps('Come si fa', ['…'])])`. Only this
 * file and `mockups.ts` write HTML. Texts can contain **bold words**, `code` and [links](#listino). A link leads to an
 * article or block ("#id"), to an admin page ("/admin/tables") or to another site.
 * Texts that only apply to some readers are marked, see `conditionalTexts.ts`. Import limits from the feature's code.
 */

export type Html = string;

/** Marks an element in a preview that is explained below it. Put it at the start of the element's label. */
export const PIN = '\uE000';

function link(text: string, target: string): Html {
  const isOutside = /^https?:/.test(target);
  return `<a href="${target}"${isOutside ? ' target="_blank" rel="noopener"' : ''}>${text}</a>`;
}

export const inline = (text: string): Html =>
  escapeHtml(text)
    .replace(TIED, '<span aria-hidden="true">$1</span>')
    .replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>')
    .replace(/`(.+?)`/g, '<code>$1</code>')
    .replace(/\[([^\]]+)\]\(([^)\s]+)\)/g, (_, words: string, target: string) => link(words, target));

export const element = (tag: string, className: string, content: Html | Html[]): Html =>
  `<${tag}${className && ` class="${className}"`}>${[content].flat().join('')}</${tag}>`;

const items = (texts: readonly string[]) => texts.map((text) => element('li', '', inline(text)));

const forBoth = (desk: Html, phone: Html) => (desk === phone ? desk : atDesk(desk) + onPhone(phone));

// ── Blocks ──────────────────────────────────────────────────────────────────────────────────────────

/** Says what the screen is for: a bold sentence, then one or two plain ones. */
export const lead = (text: string) => element('p', 'guide-lead', inline(text));
/** Says where to find the screen: "Sito → Tema" on the web page, "Altro → Sito → Tema del sito" in the phone app. */
export const where = (path: string, phonePath = path) =>
  element('p', 'guide-where', forBoth(inline(path), inline(phonePath)));
export const heading = (text: string) => element('h3', '', inline(text));
export const text = (words: string) => element('p', '', inline(words));
export const list = (texts: readonly string[]) => element('ul', '', items(texts));
export const tip = (words: string) => element('div', 'guide-tip', inline(words));
export const warn = (words: string) => element('div', 'guide-warn', inline(words));
/** A numbered list of facts, or the explanations of a preview's pins. */
export const facts = (texts: readonly string[]) => element('ol', 'guide-map', items(texts));

/** Numbered instructions. The phone app needs its own if its buttons are different. */
export const steps = (title: string, texts: readonly string[], phoneTexts = texts) =>
  element('div', 'guide-steps-box', [
    element('h3', '', inline(title)),
    element('ol', 'guide-steps', forBoth(items(texts).join(''), items(phoneTexts).join(''))),
  ]);

/** Additional information, collapsed at first. */
export const details = (question: string, blocks: readonly Html[]) =>
  element('details', 'guide-details', [element('summary', '', inline(question)), ...blocks]);

export function table(head: readonly string[], rows: readonly (readonly string[])[]): Html {
  const row = (tag: string, cells: readonly string[]) =>
    element(
      'tr',
      '',
      cells.map((cell) => element(tag, '', inline(cell))),
    );
  return element('table', '', [
    element('thead', '', row('th', head)),
    element(
      'tbody',
      '',
      rows.map((cells) => row('td', cells)),
    ),
  ]);
}

/** Shows part of a screen, made of the pieces in `mockups.ts`. */
export function preview(part: string, pieces: readonly Html[]): Html {
  const drawn = pieces.join('');
  if (drawn.includes(PIN)) throw new Error(`"${part}" has a pin without a key: use pinned()`);
  const label = escapeHtml(part);
  return `<figure class="guide-preview" aria-label="Anteprima: ${label}"><figcaption class="guide-preview__label">Anteprima — ${label}</figcaption>${drawn}</figure>`;
}

/** A preview with numbered pins. `key` explains them in reading order. */
export function pinned(part: string, pieces: readonly Html[], key: readonly string[]): Html {
  let count = 0;
  const drawn = pieces.join('').replaceAll(PIN, () => element('span', 'g-pin', String((count += 1))));
  if (count !== key.length) throw new Error(`"${part}" has ${count} pins and ${key.length} lines of key`);
  return preview(part, [drawn]) + facts(key);
}

// ── Settings reference ──────────────────────────────────────────────────────────────────────────────

interface SettingBlock {
  /** The end of the block's anchor: "toolbar" on the screen "listino" becomes "#listino-toolbar". */
  id: string;
  title: string;
  /** A shorter title for the links at the top, if `title` is too long for them. */
  short?: string;
  lead: string;
  preview?: Html;
  /** Explains each field, then anything else. */
  explain?: readonly string[];
  explainLabel?: string;
  after?: readonly Html[];
}

interface SettingsReference {
  /** The screen's short name. The anchors of all blocks start with it. */
  name: string;
  /** The screen's name as part of a sentence: "Vai al dettaglio tavoli". */
  screen: string;
  /** A preview of the page's header. */
  overview: Html;
  lead: string;
  blocks?: readonly SettingBlock[];
  /** Blocks that are grouped under headings. */
  groups?: readonly { title: string; blocks: readonly SettingBlock[] }[];
  /** Suggests what to do next. */
  footer?: readonly Html[];
}

export function settings({ name, screen, overview, lead: intro, ...parts }: SettingsReference): Html {
  const { blocks = [], groups = [], footer } = parts;
  const all = [...blocks, ...groups.flatMap((group) => group.blocks)];
  const jumps = all.map(({ id, title, short = title }) => `<a href="#${name}-${id}">${inline(short)}</a>`);

  const draw = ({ id, title, lead: about, preview: picture = '', explain, ...more }: SettingBlock) => {
    const label = element('p', 'guide-setting-block__explain-label', more.explainLabel ?? 'Campo per campo');
    const explained = explain ? [label, list(explain)] : [];
    const after = more.after ?? [];
    return `<section class="guide-setting-block" id="${name}-${id}">${[
      element('header', 'guide-setting-block__head', [
        element('h4', 'guide-setting-block__title', inline(title)),
        element('p', 'guide-setting-block__lead', inline(about)),
      ]),
      picture,
      explained.length + after.length > 0
        ? element('div', 'guide-setting-block__explain', [...explained, ...after])
        : '',
    ].join('')}</section>`;
  };

  return [
    onPhone(text("Da qui in poi leggi la pagina com'è sul computer: il telefono ne mostra una parte.")),
    element('div', 'guide-settings-overview', overview),
    element('div', 'guide-settings-groups', [
      element('p', 'guide-settings-group__lead', inline(intro)),
      `<nav class="guide-settings-jump" aria-label="Vai al dettaglio ${escapeHtml(screen)}">${jumps.join('')}</nav>`,
      ...blocks.map(draw),
      ...groups.map((group) =>
        element('div', 'guide-settings-group', [
          element('h3', 'guide-settings-group__title', inline(group.title)),
          ...group.blocks.map(draw),
        ]),
      ),
      footer ? element('div', 'guide-settings-group guide-settings-group--footer', [...footer]) : '',
    ]),
  ].join('');
}

// ── Articles ────────────────────────────────────────────────────────────────────────────────────────

interface Heading extends Pick<GuideArticle, 'title' | 'subtitle' | 'categories' | 'variant'> {
  describes: DescribedFeatures;
}

export const article = (id: string, about: Heading, blocks: readonly Html[]): GuideArticle => ({
  id,
  ...about,
  contentHtml: blocks.join(''),
});

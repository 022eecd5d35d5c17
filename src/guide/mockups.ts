/*
 * Draws static imitations of admin pages as nested markup. Small helpers turn a text into a span,
 * a heading or a paragraph, and larger ones place such pieces in panels, cards, lists and tables.
 * A caller's text goes through `inline`, and the result moves outward as `Html`, so pages are
 * composed by passing the results of some functions to others. Optional parts go through `given`
 * and variants of a class through `look`. The module holds no state of its own.
 */
import { element, inline, type Html } from './articleMarkup';

/**
 * Pieces of admin screens for the guide's previews. Buttons and fields are plain elements that do nothing. A text can
 * start with `PIN`, see `pinned`. Only this file creates elements with `g-preview-` classes.
 */

const span = (className: string, text: string) => element('span', className, inline(text));
/**
 * Takes content that is already `Html`, whereas `span` runs its text through `inline`. That's why
 * `info` and `alert` call `inline` themselves.
 */
const div = (className: string, content: Html | Html[]) => element('div', className, content);
/**
 * Keeps the block's own class and adds the variant after it: `look('g-preview-btn', 'save')` gives
 * `g-preview-btn g-preview-btn--save`. With false, undefined or an empty modifier only the block
 * is left, so callers can write `condition && 'open'`.
 */
const look = (block: string, modifier?: string | false) =>
  modifier ? `${block} ${block}--${modifier}` : block;
/**
 * Drops the parts whose condition failed, so `false` and `undefined` don't get into the content.
 * The test is on the type, not on truth: an empty string stays in the list.
 */
const given = (...parts: (Html | false | undefined)[]) => parts.filter((part) => typeof part === 'string');

// ── Page and panels ─────────────────────────────────────────────────────────────────────────────────

interface PageHead {
  eyebrow?: string;
  title: string;
  badge?: string;
  subtitle?: string;
  actions?: readonly Html[];
}

/**
 * The badge sits inside the heading, while the eyebrow and the subtitle are its siblings. An empty
 * `actions` array is truthy and still draws its wrapper, so leave it out if there are no buttons.
 */
export const pageHead = ({ eyebrow, title, badge, subtitle, actions }: PageHead) =>
  div('g-preview-page-hero', [
    ...given(eyebrow && span('g-preview-eyebrow', eyebrow)),
    element('h4', 'g-preview-page-hero__title', [
      inline(title),
      ...given(badge && span('g-preview-badge-inline', badge)),
    ]),
    ...given(subtitle && element('p', 'g-preview-page-hero__sub', inline(subtitle))),
    ...given(actions && div('g-preview-page-actions', [...actions])),
  ]);

type ButtonLook = 'secondary' | 'outline' | 'ghost' | 'small' | 'save' | 'teal' | 'ai' | 'ai-dark' | 'danger';

/**
 * A span, not a real button, so it can't submit anything. Without a style it has just the base
 * class.
 */
export const button = (label: string, style?: ButtonLook) => span(look('g-preview-btn', style), label);
/** Buttons, badges or links side by side. */
export const row = (...pieces: Html[]) => div('g-preview-page-actions', pieces);
export const link = (label: string) => span('g-preview-link', label);
/** A count or a status. */
export const badge = (text: string, state?: 'pending' | 'paid') => span(look('g-preview-badge', state), text);
export const note = (text: string) => element('p', 'g-preview-hint', inline(text));
export const title = (text: string) => element('h4', 'g-preview-mini-card__title', inline(text));

interface Panel {
  title: string;
  subtitle?: string;
  badge?: string;
  /** The content of an open panel. Undefined if the panel is closed. */
  body?: readonly Html[];
}

/** A collapsible panel. */
export const panel = ({ title: name, subtitle, badge: count, body }: Panel) =>
  div(look('g-preview-panel', body && 'open'), [
    div('g-preview-panel__summary', [
      div('g-preview-panel__copy', [
        span('g-preview-panel__title', name),
        ...given(subtitle && span('g-preview-panel__sub', subtitle)),
      ]),
      ...given(count && span('g-preview-panel__badge', count)),
      span(look('g-preview-panel__pill', body && 'open'), body ? 'Chiudi' : 'Apri'),
    ]),
    ...given(body && div('g-preview-panel__body', [...body])),
  ]);

/**
 * An empty name leaves out the heading, because `name && title(name)` then never reaches `title`.
 */
export const card = (name: string, pieces: readonly Html[]) =>
  div('g-preview-mini-card', [...given(name && title(name)), ...pieces]);
export const dialog = (name: string, pieces: readonly Html[]) =>
  div('g-preview-dish-ai-modal', [element('h4', 'g-preview-dish-ai-modal__title', inline(name)), ...pieces]);
/**
 * Wraps the fields in `grid`, so pass them bare. `grid` is declared further down, which works
 * because it's read only when `form` is called, after the module has loaded. The footer is tested
 * by length, since an empty array is truthy.
 */
export const form = (name: string, fields: readonly Html[], footer: readonly Html[] = []) =>
  div('g-preview-dish-form', [
    div('g-preview-dish-form__head', [
      element('h4', 'g-preview-dish-form__title', inline(name)),
      span('g-preview-dish-form__close', '✕'),
    ]),
    grid(...fields),
    ...given(footer.length > 0 && div('g-preview-dish-form__footer', [...footer])),
  ]);

export const info = (text: string) => div('g-preview-callout g-preview-callout--info', inline(text));
export const alert = (text: string) => div('g-preview-callout g-preview-callout--warn', inline(text));

/** Statuses or steps, in order. */
export const sequence = (texts: readonly string[]) =>
  element(
    'ol',
    'g-preview-workflow-steps',
    texts.map((text) => element('li', '', inline(text))),
  );

/**
 * Cells are matched to headers by position alone and the lengths aren't compared: under two
 * headers, a row of one text gives a single cell.
 */
export function miniTable(head: readonly string[], rows: readonly (readonly string[])[]): Html {
  const cells = (tag: string, texts: readonly string[]) =>
    element(
      'tr',
      '',
      texts.map((text) => element(tag, '', inline(text))),
    );
  const drawn = [
    element('thead', '', cells('th', head)),
    element(
      'tbody',
      '',
      rows.map((texts) => cells('td', texts)),
    ),
  ];
  return div('g-preview-mini-table', element('table', '', drawn));
}

// ── Fields ──────────────────────────────────────────────────────────────────────────────────────────

interface FieldLook {
  /**
   * Becomes the modifier of the input's class: `select` gives `g-preview-input--select`.
   */
  kind?: 'select' | 'textarea' | 'search' | 'time';
  isPlaceholder?: boolean;
  hint?: string;
  /** An action next to the label: "✨ Rielabora con AI". */
  action?: string;
  wide?: boolean;
}

/**
 * The input can have two modifiers at once, which one call of `look` can't express, so the classes
 * are joined here: a `select` with a placeholder gets `g-preview-input g-preview-input--select
 * g-preview-input--placeholder`. `filter(Boolean)` removes a `false` that `join` would otherwise
 * write out as a class. An empty value is replaced by a blank, so the box isn't left without
 * content.
 */
export const field = (
  label: string,
  value = '',
  { kind, isPlaceholder, hint, action, wide }: FieldLook = {},
) =>
  div(look('g-preview-ayce__field', wide && 'span2'), [
    div('g-preview-label-row', [span('g-preview-label', label), ...given(action && button(action, 'small'))]),
    span(
      [look('g-preview-input', kind), isPlaceholder && 'g-preview-input--placeholder']
        .filter(Boolean)
        .join(' '),
      value || ' ',
    ),
    ...given(hint && note(hint)),
  ]);

/** Form fields, side by side if there is room. */
export const grid = (...fields: Html[]) => div('g-preview-ayce', fields);

/**
 * On unless told otherwise, while `radio` is off by default. The mark is a fixed character and
 * goes to `element` directly, without `inline`.
 */
export const check = (label: string, isOn = true) =>
  div('g-preview-check-row', [
    element('span', look('g-preview-check', isOn && 'on'), isOn ? '✓' : ''),
    span('g-preview-check-row__label', label),
  ]);
export const radio = (label: string, isChosen = false) =>
  div('g-preview-radio-row', [
    element('span', look('g-preview-radio', isChosen && 'on'), ''),
    span('g-preview-check-row__label', label),
  ]);

/** Options with a label. The chosen ones are highlighted. */
export const pills = (label: string, options: readonly string[], chosen: readonly string[] = []) =>
  div('g-preview-ayce__field g-preview-ayce__field--span2', [
    ...given(label && span('g-preview-label', label)),
    div(
      'g-preview-page-actions',
      options.map((option) => span(look('g-preview-pill', chosen.includes(option) && 'teal'), option)),
    ),
  ]);

/**
 * The value is written into a `style` attribute by hand, so only `#` and exactly six hex digits
 * get there, in upper or lower case. `#1A2b3C` colors the swatch, whereas `#fff` or a color name
 * leaves it transparent. The text beside it shows the value as given.
 */
export const color = (label: string, value: string) =>
  div('g-preview-ayce__field', [
    span('g-preview-label', label),
    div('g-preview-color-row', [
      `<span class="g-preview-color-swatch" style="background-color:${/^#[\da-f]{6}$/i.test(value) ? value : 'transparent'}"></span>`,
      span('g-preview-input', value),
    ]),
  ]);

/**
 * The first button gets the dark look and the others the teal one, so the order of `buttons`
 * matters.
 */
export const picture = (label: string, buttons: readonly string[], hint?: string) =>
  div('g-preview-ayce__field g-preview-ayce__field--span2', [
    span('g-preview-label', label),
    div('g-preview-logo-row', [
      element('span', 'g-preview-logo-preview', ''),
      ...buttons.map((name, index) => span(look('g-preview-pill', index === 0 ? 'dark' : 'teal'), name)),
    ]),
    ...given(hint && note(hint)),
  ]);

/** A line with a name and a value: a translation, a price band, a total. */
export const line = (name: string, value: string) =>
  div('g-preview-tier-row', [span('', name), element('strong', '', inline(value))]);

// ── Lists ───────────────────────────────────────────────────────────────────────────────────────────

export const filters = (options: readonly string[], active = 0) =>
  div(
    'g-preview-filter-bar',
    options.map((option, index) => span(look('g-preview-filter-pill', index === active && 'active'), option)),
  );
/**
 * Highlights the first tab, so put the current one first. `filters` takes the active index
 * instead.
 */
export const tabs = (options: readonly string[]) =>
  div(
    'g-preview-category-tabs',
    options.map((option, index) => span(look('g-preview-category-tab', index === 0 && 'active'), option)),
  );

interface Entry {
  name: string;
  /** Shown at the end of the first line: a price, a total or a time. */
  value?: string;
  hasPicture?: boolean;
  chips?: readonly string[];
  lines?: readonly string[];
  footer?: readonly Html[];
}

/** A card for a record of any kind: a dish, a table, an order, a booking or a room. */
export const entry = ({ name, value, hasPicture, chips, lines = [], footer }: Entry) =>
  div('g-preview-dish-card', [
    ...given(hasPicture && element('span', 'g-preview-dish-card__media', '')),
    div('g-preview-dish-card__body', [
      div('g-preview-dish-card__title-row', [
        span('g-preview-dish-card__name', name),
        ...given(value && span('g-preview-dish-card__price', value)),
      ]),
      ...given(
        chips &&
          div(
            'g-preview-dish-card__chips',
            chips.map((chip) => span('g-preview-dish-chip', chip)),
          ),
      ),
      ...lines.map((text) => element('p', 'g-preview-dish-card__desc', inline(text))),
      ...given(footer && div('g-preview-dish-card__footer', [...footer])),
    ]),
  ]);

/** Rows with a name and its actions: categories, team members or rules. */
export const rows = (
  texts: readonly { name: string; detail?: string; actions?: readonly Html[]; isOff?: boolean }[],
) =>
  div(
    'g-preview-team-list',
    texts.map(({ name, detail, actions = [], isOff }) =>
      div(look('g-preview-team-row', isOff && 'muted'), [
        div('g-preview-panel__copy', [
          span('g-preview-panel__title', name),
          ...given(detail && span('g-preview-panel__sub', detail)),
        ]),
        ...actions,
      ]),
    ),
  );

/** Names with the entries below each of them, such as categories with their subcategories. */
export const tree = (branches: readonly { name: string; detail: string; leaves?: readonly string[] }[]) =>
  div(
    'g-preview-menu-tree',
    branches.map(({ name, detail, leaves = [] }) =>
      div('g-preview-menu-tree__cat', [
        element('strong', '', inline(name)),
        span('g-preview-menu-tree__meta', detail),
        ...given(leaves.length > 0 && span('g-preview-menu-tree__subs', leaves.join(' · '))),
      ]),
    ),
  );

// ── Figures ─────────────────────────────────────────────────────────────────────────────────────────

interface Figure {
  label: string;
  value: string;
  detail?: string;
  needsAttention?: boolean;
}

/**
 * Draws one tile for both `liveTiles` and `figures`. They pass it straight to `map`, so a second
 * parameter added here would receive the index.
 */
const figure = ({ label, value, detail, needsAttention }: Figure) =>
  div(look('g-preview-dlw__tile', needsAttention && 'attention'), [
    span('g-preview-dlw__value', value),
    span('g-preview-dlw__label', label),
    ...given(detail && span('g-preview-dlw__detail', detail)),
  ]);

/** The dashboard's live tiles. */
export const liveTiles = (name: string, tiles: readonly Figure[]) =>
  div('g-preview-dlw', [
    element('h4', 'g-preview-dlw__title', inline(name)),
    div('g-preview-dlw__grid', tiles.map(figure)),
  ]);

/** Totals side by side. */
export const figures = (tiles: readonly Figure[]) => div('g-preview-stats', tiles.map(figure));

/**
 * Takes plain names and pairs with a count in the same list: `['Ordini', ['Tavoli', '3']]` gives
 * two shortcuts, the second with a badge.
 */
export const shortcuts = (names: readonly (string | [name: string, count: string])[]) =>
  div(
    'g-preview-quick-actions',
    names.map((item) => {
      // Wraps a plain name in an array first. Destructuring the string itself would split it into
      // characters: `'Menu'` would give the name `M` and the count `e`.
      const [name, count] = typeof item === 'string' ? [item] : item;
      // The count is a text, so `'0'` is truthy and still gets a badge.
      return element('span', 'g-preview-quick-action', [inline(name ?? ''), ...given(count && badge(count))]);
    }),
  );

/** A ranked list, such as the most viewed pages or the best-selling dishes. */
export const ranking = (places: readonly [name: string, value: string][]) =>
  element(
    'ol',
    'g-preview-rank-list',
    places.map(([name, value]) => element('li', '', [span('', name), element('strong', '', inline(value))])),
  );

// ── Special pieces ──────────────────────────────────────────────────────────────────────────────────

export const schedule = (days: readonly { day: string; shifts: readonly string[] }[]) =>
  div(
    'g-preview-schedule',
    days.map(({ day, shifts }) =>
      div(look('g-preview-schedule__day', shifts.length === 0 && 'off'), [
        element('strong', '', inline(day)),
        ...shifts.map((shift) => span('g-preview-schedule__shift', shift)),
        ...given(shifts.length === 0 && span('g-preview-schedule__closed', 'Chiuso')),
      ]),
    ),
  );

/**
 * Draws exactly `places` thumbnails and marks those from index `pictures` on as empty. With 4
 * pictures and 6 places, indexes 0 to 3 are filled, and 4 and 5 are empty. Pictures beyond the
 * number of places aren't drawn.
 */
export const slideshow = (pictures: number, places: number) =>
  div(
    'g-preview-slideshow-grid',
    Array.from({ length: places }, (_, index) =>
      element('span', look('g-preview-slideshow-thumb', index >= pictures && 'empty'), ''),
    ),
  );

export const googleResult = (address: string, name: string, description: string) =>
  div('g-preview-google-snippet', [
    span('g-preview-google-snippet__url', address),
    span('g-preview-google-snippet__title', name),
    element('p', 'g-preview-google-snippet__desc', inline(description)),
  ]);

/**
 * The code is one fixed character, whatever the label says, so it can't be scanned.
 */
export const qrCode = (label: string, pieces: readonly Html[]) =>
  div('g-preview-qr', [
    element('span', 'g-preview-qr__code', '▦'),
    div('g-preview-qr__controls', [span('g-preview-qr__label', label), ...pieces]),
  ]);

/*
 * Turns VAT rates into pairs of value and label, taken from a built-in list or from a server's
 * answer, and names the classes of goods with Italian labels and longer descriptions. Both sources
 * of rates get their labels from vatRateLabel, so a known code reads the same whichever list
 * supplied it. The fallback list is built while the module loads, so the label table and the
 * percentages must stay above it.
 */
import { asArray } from '../../core/text/values';

/** VAT rates, which apply at the table, and classes of goods, which determine the VAT of takeaway. */

export interface VatRateOption {
  /** "10", "7.65", or the code for an untaxed sale, such as "N4". */
  value: string;
  label: string;
}

/**
 * The keys are also options: they follow the percentages in STATIC_VAT_RATES, so an entry added
 * here appears in the fallback list, too.
 */
export const VAT_NATURE_LABELS: Record<string, string> = {
  N1: 'N1 — escluse art.15',
  N2: 'N2 — non soggette',
  N3: 'N3 — non imponibili',
  N4: 'N4 — esenti',
  N5: 'N5 — regime margine',
  N6: 'N6 — inversione contabile',
};

/**
 * "10" becomes "10%". "N4" becomes "N4 — esenti", even if a description is given, because the
 * table wins. A code outside the table, such as "N9" with " altro ", becomes "N9 — altro", or just
 * "N9" if the description is blank.
 */
export function vatRateLabel(value: string, description?: string): string {
  // Whatever doesn't start with a capital N counts as a percentage, and its description is
  // ignored.
  if (!value.startsWith('N')) return `${value}%`;
  const described = description?.trim() ? `${value} — ${description.trim()}` : value;
  return VAT_NATURE_LABELS[value] ?? described;
}

const PERCENTAGES = '2 4 5 6 7.3 7.5 7.65 7.95 8.3 8.5 8.8 10 12.3 22'.split(' ');

/** All rates that receipts allow. The fallback if the server's list can't be loaded. */
export const STATIC_VAT_RATES: VatRateOption[] = [...PERCENTAGES, ...Object.keys(VAT_NATURE_LABELS)].map(
  (value) => ({ value, label: vatRateLabel(value) }),
);

interface VatRateAnswer {
  /**
   * May be a number or text: 10 and " 10 " both end as "10". A missing, null or blank value ends
   * as an empty string and is dropped.
   */
  value?: unknown;
  description?: string;
}

/** Reads the rates from an answer, which is either a list or contains one. */
export function parseVatRates(answer: unknown): VatRateOption[] {
  // The empty object stands in for a null answer, which can't be destructured.
  const { rates, VAT_INTERFACE } = (answer ?? {}) as { rates?: unknown; VAT_INTERFACE?: unknown };
  // `rates` wins over VAT_INTERFACE even when it is an empty list; only null or undefined lets the
  // second one through.
  return asArray<VatRateAnswer>(Array.isArray(answer) ? answer : (rates ?? VAT_INTERFACE))
    .map(({ value, description }) => ({ value: String(value ?? '').trim(), description }))
    .filter(({ value }) => value !== '')
    .map(({ value, description }) => ({ value, label: vatRateLabel(value, description) }));
}

export const VAT_CLASSES = [
  { value: 'CIBO_PREPARATO', label: 'Piatto cucinato qui' },
  { value: 'PANETTERIA_ORDINARIA', label: 'Pane comune' },
  { value: 'PASTICCERIA', label: 'Pasticceria e dolci da forno' },
  { value: 'GELATO', label: 'Gelato' },
  { value: 'ACQUA', label: 'Acqua in bottiglia' },
  { value: 'BIBITA_ANALCOLICA', label: 'Bibita gassata o aromatizzata' },
  { value: 'SUCCO', label: 'Succo di frutta o ortaggi' },
  { value: 'BIRRA', label: 'Birra' },
  { value: 'VINO', label: 'Vino e affini' },
  { value: 'SUPERALCOLICO', label: 'Superalcolico' },
  { value: 'CAFFE_PREPARATO', label: 'Caffè preparato al momento' },
  { value: 'CAFFE_CONFEZIONATO', label: 'Caffè o capsule confezionati' },
  { value: 'LATTICINI', label: 'Latte e latticini' },
  { value: 'CONFEZIONATO_DOLCE', label: 'Dolce confezionato' },
  { value: 'CONFEZIONATO_SALATO', label: 'Snack confezionato' },
] as const;

/**
 * Derived from the list, so a class added there makes the compiler demand its description below.
 */
export type VatClass = (typeof VAT_CLASSES)[number]['value'];

export const VAT_CLASS_DESCRIPTIONS: Record<VatClass, string> = {
  CIBO_PREPARATO: 'Piatti pronti, primi, secondi, contorni, pizza, panini farciti preparati dal locale.',
  PANETTERIA_ORDINARIA:
    'Pane, pasta secca, crackers, fette biscottate — senza zuccheri, miele, uova o formaggio aggiunti.',
  PASTICCERIA: 'Cornetti, paste, torte, biscotti, prodotti da forno con zuccheri o uova.',
  GELATO: 'Gelato, semifreddi, granite.',
  ACQUA: 'Naturale o gassata, non aromatizzata né zuccherata.',
  BIBITA_ANALCOLICA: 'Cola, aranciata, chinotto, tè freddo, energy drink, limonate.',
  SUCCO: 'Succhi di frutta e di ortaggi.',
  BIRRA: 'Birra di qualsiasi gradazione.',
  VINO: 'Vino, spumanti, vermouth, vini liquorosi e aromatizzati.',
  SUPERALCOLICO: 'Liquori, amari, cocktail alcolici, distillati.',
  CAFFE_PREPARATO: 'Espresso, cappuccino e bevande simili preparati e consegnati da asporto.',
  CAFFE_CONFEZIONATO: 'Caffè in grani o macinato, cialde e capsule vendute come prodotto.',
  LATTICINI: 'Latte fresco, burro, formaggi venduti tal quali.',
  CONFEZIONATO_DOLCE: 'Caramelle, torrone, cioccolato, in confezione semplice.',
  CONFEZIONATO_SALATO: 'Patatine e snack a base di cereali soffiati o tostati, in confezione semplice.',
};

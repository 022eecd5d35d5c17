/*
 * Turns groups and options into the strings of a form and back into a body to save, and words
 * their rules and risks in Italian. A form starts from an empty constant or a saved record, and
 * its problem function has to return null before the upsert function is used. The upsert functions
 * parse the same strings again without checking them, so an unchecked form could yield NaN as a
 * count or turn an unreadable price into 0. Nothing here calls the server itself.
 */
import { declaredAllergensText, readAllergenCodes, type EuAllergenCode } from '../allergens/allergens';
import type { Dish } from '../dishes/dishesModel';
import type { DishModifierGroup, DishModifierOption } from './modifiersModel';

/** The forms for groups of options: checks, data to save, and texts that explain a group. The guide quotes these. */

export const MODIFIER_REACH_OFFERED =
  'Le opzioni si scelgono dalla comanda del personale (app e «Nuovo ordine manuale»), dall’ordine al tavolo col QR, dall’asporto online e dall’ordine all’ombrellone del lido.';
export const MODIFIER_REACH_REQUIRED =
  'Un gruppo obbligatorio rende il piatto ordinabile solo lì: dal totem, da WhatsApp e fra i piatti scelti in prenotazione quel piatto non si potrà ordinare finché il gruppo resta obbligatorio.';
export const MODIFIER_REACH_AYCE =
  'In All You Can Eat si possono scegliere solo le opzioni senza supplemento.';

export const MODIFIER_NOT_SAVED = 'Salvataggio non riuscito. Riprova fra un momento.';

/**
 * Applies to groups and options alike, and is compared with the trimmed name.
 */
const MAX_NAME = 120;
const MAX_DESCRIPTION = 500;
const NAME_TOO_LONG = `Il nome è troppo lungo (massimo ${MAX_NAME} caratteri).`;

// ── Groups ──────────────────────────────────────────────────────────────────────────────────────────

/** A group in the form. The counts stay strings, as they were typed. */
export interface GroupForm {
  name: string;
  description: string;
  /**
   * Must be filled in. 0 makes the group optional.
   */
  minChoices: string;
  /**
   * Empty means no limit.
   */
  maxChoices: string;
  /**
   * How many choices the dish's price includes, starting with the most expensive. Must be filled
   * in.
   */
  maxFree: string;
  /**
   * How often the same option may be taken. Empty means once.
   */
  multiMax: string;
  active: boolean;
}

/**
 * Passes every check except the one for the name.
 */
export const EMPTY_GROUP_FORM: Readonly<GroupForm> = {
  name: '',
  description: '',
  minChoices: '0',
  maxChoices: '',
  maxFree: '0',
  multiMax: '',
  active: true,
};

/** Each preset fills in the form's counts. */
export const GROUP_PRESETS = [
  {
    id: 'one',
    label: 'Una scelta obbligatoria',
    example: 'la cottura, la base, la taglia',
    counts: { minChoices: '1', maxChoices: '1', maxFree: '0', multiMax: '' },
  },
  {
    id: 'extras',
    label: 'Aggiunte facoltative',
    example: 'doppia mozzarella, salame piccante',
    counts: { minChoices: '0', maxChoices: '', maxFree: '0', multiMax: '' },
  },
] as const;

/**
 * Missing limits become empty fields, which groupFormToUpsert reads as null again. Without the
 * fallback, String would write the word "null" into the field.
 */
export const groupToForm = (group: DishModifierGroup): GroupForm => ({
  name: group.name,
  description: group.description ?? '',
  minChoices: String(group.minChoices),
  maxChoices: String(group.maxChoices ?? ''),
  maxFree: String(group.maxFree),
  multiMax: String(group.multiMax ?? ''),
  active: group.active,
});

/** Returns null if nothing was typed, and NaN if it isn't a whole number. */
function parseCount(typed: string): number | null {
  const text = typed.trim();
  if (!text) return null;
  // Accepts digits only, so '1.0', '-1' and '1e3' give NaN even though Number could read them.
  return /^\d+$/.test(text) ? Number(text) : NaN;
}

/**
 * For counts that must be filled in: it refuses null as well as NaN.
 */
const isCount = (count: number | null) => count !== null && !Number.isNaN(count);

/** Returns the first problem of the form. */
export function groupFormProblem(form: GroupForm): string | null {
  const name = form.name.trim();
  const min = parseCount(form.minChoices);
  const max = parseCount(form.maxChoices);
  const repeats = parseCount(form.multiMax);

  if (!name) return 'Dai un nome al gruppo, per esempio «Aggiunte» o «Cottura».';
  if (name.length > MAX_NAME) return NAME_TOO_LONG;
  // Measures the text as typed, including spaces at its ends, although the saved description is
  // trimmed.
  if (form.description.length > MAX_DESCRIPTION)
    return `La descrizione è troppo lunga (massimo ${MAX_DESCRIPTION} caratteri).`;
  if (!isCount(min)) return 'Il minimo di scelte deve essere un numero intero, anche 0.';
  // An empty maximum is null, which passes here, since only NaN is refused.
  if (Number.isNaN(max))
    return 'Il massimo di scelte deve essere un numero intero, o vuoto per nessun limite.';
  if (!isCount(parseCount(form.maxFree)))
    return 'Le scelte incluse nel prezzo devono essere un numero intero, anche 0.';
  // The negated comparison also catches NaN, because NaN >= 1 is false. Written as repeats < 1, it
  // would let unreadable text through.
  if (repeats !== null && !(repeats >= 1))
    return 'Quante volte si può ripetere la stessa opzione: almeno 1, o vuoto per una volta sola.';
  // Equal values are fine: 1 and 1 ask for exactly one choice. Neither value can be NaN here,
  // because the checks above have already returned.
  if (max !== null && max < (min ?? 0))
    return `Il massimo (${max}) non può essere minore del minimo (${min}).`;
  return null;
}

/** Returns the body for saving a form without problems. */
export const groupFormToUpsert = (form: GroupForm, position: number) => ({
  name: form.name.trim(),
  description: form.description.trim() || null,
  position,
  minChoices: parseCount(form.minChoices) ?? 0,
  maxChoices: parseCount(form.maxChoices),
  maxFree: parseCount(form.maxFree) ?? 0,
  multiMax: parseCount(form.multiMax),
  active: form.active,
});

const options = (count: number) => (count === 1 ? '1 opzione' : `${count} opzioni`);

/** Explains the group's rule in words. */
export function groupRuleSentence(
  min: number,
  max: number | null,
  maxFree: number,
  multiMax: number | null,
): string {
  // Starts with the number of choices, then adds repeats and included choices if there are any. A
  // minimum of 0, a maximum of 3, 1 free choice and 2 repeats give three sentences.
  const sentences = [];
  if (min === 0) {
    sentences.push(
      max === null
        ? 'Facoltativo: si può scegliere quello che si vuole.'
        : `Facoltativo: fino a ${options(max)}.`,
    );
  } else if (max === min) sentences.push(`Si deve scegliere ${options(min)}.`);
  else if (max === null) sentences.push(`Si deve scegliere almeno ${options(min)}.`);
  else sentences.push(`Si devono scegliere da ${min} a ${options(max)}.`);

  // Null means once, like 1, and neither is worth a sentence.
  if ((multiMax ?? 1) > 1) sentences.push(`La stessa opzione si può prendere fino a ${multiMax} volte.`);
  if (maxFree === 1) sentences.push('Una è inclusa nel prezzo: la più cara fra quelle scelte.');
  if (maxFree > 1) sentences.push(`${maxFree} sono incluse nel prezzo: le più care fra quelle scelte.`);
  return sentences.join(' ');
}

/** Warns staff if dishes with this group can't be ordered, or are no longer shown as safe for guests with allergies. */
export function groupWarnings(
  group: DishModifierGroup,
  linked: number,
  required = group.minChoices >= 1 ? linked : 0,
): string[] {
  // A group that is switched off or on no dish can't affect an order. The required argument is the
  // number of dishes on which the group is compulsory. It matters only for the allergen warning,
  // and callers can pass it if it doesn't follow from the group's minimum.
  if (!group.active || linked === 0) return [];
  const { minChoices, modifiers } = group;
  const available = modifiers.filter((option) => option.available).length;
  // Options that leave something out add no allergens, so they don't count. Options that aren't
  // available do count.
  const undeclared = modifiers.filter(
    ({ kind, allergensDeclared }) => kind !== 'REMOVE' && allergensDeclared !== true,
  ).length;

  const warnings = [];
  if (minChoices > available) {
    warnings.push(
      available === 0
        ? 'È obbligatorio ma non ha opzioni disponibili: i piatti che lo usano non si possono ordinare.'
        : `Chiede ${minChoices} scelte ma le opzioni disponibili sono ${available}: i piatti che lo usano non si possono ordinare.`,
    );
  }
  // A required group without options has already been reported above, so this covers only optional
  // ones.
  if (modifiers.length === 0 && minChoices === 0)
    warnings.push('Non ha ancora opzioni: sui piatti collegati non compare niente da scegliere.');
  if (required > 0 && undeclared > 0) {
    warnings.push(
      undeclared === 1
        ? 'Un’opzione non ha gli allergeni dichiarati: al cliente che usa il filtro allergeni non viene mai presentata come sicura, e un piatto che si può ordinare solo passando da lei esce con «chiedi al personale».'
        : `${undeclared} opzioni non hanno gli allergeni dichiarati: al cliente che usa il filtro allergeni non vengono mai presentate come sicure, e un piatto che si può ordinare solo passando da loro esce con «chiedi al personale».`,
    );
  }
  return warnings;
}

/** Warns about dishes that cost less than a discount, which would then reduce the rest of the bill. */
export function discountWarning(
  { active, modifiers }: Pick<DishModifierGroup, 'active' | 'modifiers'>,
  linked: readonly Pick<Dish, 'name' | 'price'>[],
): string | null {
  // Finds the largest discount of a single available option; discounts aren't added up. A
  // priceDelta of -6 counts as 6, and surcharges turn negative and lose against the 0. That 0 also
  // covers a group without options, for which Math.max would return -Infinity.
  const discount = Math.max(
    0,
    ...modifiers.map(({ available, priceDelta }) => (available ? -priceDelta : 0)),
  );
  // A dish that costs exactly as much as the discount ends up at 0 and needs no warning.
  const cheaper = linked.filter(({ price }) => price < discount);
  if (!active || cheaper.length === 0) return null;
  return `Lo sconto supera il prezzo, e toglie soldi dal conto: ${cheaper.map(({ name }) => `«${name}»`).join(', ')}.`;
}

// ── Options ─────────────────────────────────────────────────────────────────────────────────────────

export interface OptionForm {
  name: string;
  /**
   * The amount as typed, with a comma for decimals. A minus makes it a discount.
   */
  priceDelta: string;
  kind: DishModifierOption['kind'];
  available: boolean;
  /**
   * The codes count only if declared is true. Declared without codes means that the option
   * contains none.
   */
  allergens: { declared: boolean; codes: EuAllergenCode[] };
}

/**
 * Allergens start as undeclared, so a new option doesn't claim to contain none until someone says
 * so.
 */
export const EMPTY_OPTION_FORM: Readonly<OptionForm> = {
  name: '',
  priceDelta: '0',
  kind: 'ADD',
  available: true,
  allergens: { declared: false, codes: [] },
};

export const optionAllergenCodes = ({ allergenCodes }: Pick<DishModifierOption, 'allergenCodes'>) =>
  readAllergenCodes(allergenCodes);

/**
 * Shows 2.5 as "2,5", which parsePriceDelta reads back. Any kind other than REMOVE becomes ADD,
 * and only an explicit true counts as declared.
 */
export const optionToForm = (option: DishModifierOption): OptionForm => ({
  name: option.name,
  priceDelta: String(option.priceDelta).replace('.', ','),
  kind: option.kind === 'REMOVE' ? 'REMOVE' : 'ADD',
  available: option.available,
  allergens: { declared: option.allergensDeclared === true, codes: optionAllergenCodes(option) },
});

/** Returns the surcharge in euros, 0 if nothing was typed, or null if it can't be read. */
export function parsePriceDelta(typed: string): number | null {
  // Spaces and the euro sign may stand anywhere, so "€ 2" and "2 €" both become "2". Only the
  // first comma is replaced: "1.234,5" turns into "1.234.5", which the pattern below refuses.
  const text = typed.replace(/\s/g, '').replace('€', '').replace(',', '.');
  if (!text) return 0;
  // Needs a digit before the decimals and allows at most two of them, so ",5" and "1,555" give
  // null. A point works like a comma.
  return /^[+-]?\d+(\.\d{1,2})?$/.test(text) ? Math.round(Number(text) * 100) / 100 : null;
}

/**
 * Returns the first problem, the name before the price, or null if the option can be saved.
 */
export function optionFormProblem(form: OptionForm): string | null {
  const name = form.name.trim();
  if (!name) return 'Scrivi il nome dell’opzione.';
  if (name.length > MAX_NAME) return NAME_TOO_LONG;
  if (parsePriceDelta(form.priceDelta) === null)
    return 'Il supplemento dev’essere un importo, per esempio 1,50 oppure -2 per uno sconto (0 se non costa niente).';
  return null;
}

/** Returns the body for saving a form without problems. Leaving out an ingredient adds no allergens to declare. */
export function optionFormToUpsert(form: OptionForm, position: number) {
  // Undeclared allergens are sent as null, and an empty list means there are none. Any codes still
  // in the form are left out while declared is false. For REMOVE, the spread below gets false and
  // adds neither field.
  const { declared, codes } = form.allergens;
  return {
    name: form.name.trim(),
    position,
    priceDelta: parsePriceDelta(form.priceDelta) ?? 0,
    available: form.available,
    kind: form.kind,
    ...(form.kind === 'ADD' && {
      allergenCodes: declared ? [...codes] : null,
      allergensDeclared: declared,
    }),
  };
}

/**
 * Keeps undeclared allergens apart from a declared empty list, which goes on to
 * declaredAllergensText. Options that leave something out get no summary.
 */
export function optionAllergenSummary(option: DishModifierOption): string | null {
  if (option.kind === 'REMOVE') return null;
  if (option.allergensDeclared !== true) return 'Allergeni non dichiarati';
  return declaredAllergensText(optionAllergenCodes(option));
}

/** Returns the option as the kitchen will read it. */
export const kitchenPreview = ({ name, kind }: Pick<OptionForm, 'name' | 'kind'>) =>
  `${kind === 'REMOVE' ? 'SENZA ' : ''}${name.trim() || '…'}`;

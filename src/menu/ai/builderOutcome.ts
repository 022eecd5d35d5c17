import type { BuilderKind } from './builderRules';

/** What a run has made, and how the desk and the phone tell of it. */
export interface BuilderOutcome {
  kind: BuilderKind;
  created: number;
  /** Of menus and recipes. */
  names: string[];
  /** What the AI says of it. */
  said?: string;
  /** Menus that got no hours: their name tells none, or they could not be saved. */
  withoutHours: string[];
}

export const BUILDER_LABELS: Record<BuilderKind, string> = {
  categories: 'Categorie',
  subcategories: 'Sottocategorie',
  dishes: 'Piatti',
  menus: 'Menù',
  recipes: 'Ricette',
  tables: 'Tavoli',
};

export const BUILDER_NOUNS: Record<BuilderKind, string> = {
  categories: 'categorie',
  subcategories: 'sottocategorie',
  dishes: 'piatti',
  menus: 'menù',
  recipes: 'ricette',
  tables: 'tavoli',
};

const madeText = ({ kind, created, names, said }: BuilderOutcome, quoted: (name: string) => string) => {
  const [name = ''] = names;
  if (kind !== 'menus' && kind !== 'recipes')
    return [`Ho creato ${created} ${BUILDER_NOUNS[kind]}.`, said].filter(Boolean).join(' ');
  if (names.length > 1) return `Ho creato ${names.length} ${BUILDER_NOUNS[kind]}: ${names.join(', ')}.`;
  return `Ho creato ${kind === 'menus' ? 'il menù' : 'la ricetta'} ${quoted(name)}.`;
};

/** Only of menus that have hours is said that they have them. */
function hoursText({ kind, names, withoutHours }: BuilderOutcome, automatic: string): string | undefined {
  if (kind !== 'menus') return undefined;
  const lacking =
    withoutHours.length > 0 &&
    `Senza orari: ${withoutHours.join(', ')}. Li imposti da «Menù», con «Gestisci».`;
  return [
    withoutHours.length < names.length && automatic,
    lacking,
    'I menù nuovi sono disattivati finché sono vuoti.',
  ]
    .filter(Boolean)
    .join(' ');
}

export const deskSummary = (outcome: BuilderOutcome) =>
  [
    madeText(outcome, (name) => `"${name}"`),
    hoursText(
      outcome,
      'Gli orari sono stati configurati automaticamente. Puoi modificarli nella pagina Menù.',
    ),
  ]
    .filter(Boolean)
    .join(' ');

export const phoneSummary = (outcome: BuilderOutcome) =>
  [
    madeText(outcome, (name) => `«${name}»`),
    hoursText(
      outcome,
      outcome.names.length > 1
        ? 'Gli orari sono automatici, modificabili da «Menù».'
        : "L'orario è automatico, modificabile da «Menù».",
    ),
  ]
    .filter(Boolean)
    .join(' ');

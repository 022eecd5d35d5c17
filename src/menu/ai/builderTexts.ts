/*
 * Holds the Italian wording of the AI builder and turns the outcome of a run into a sentence for
 * the user. The step list fixes the order of the guided path, and its keys give the type used for
 * navigation. Both summaries are assembled in the same way: first what was created, then, for
 * menus, what is known about their opening hours. They differ only in quotation marks and in the
 * sentence about automatic hours, so a change to the shared helpers affects desk and phone alike.
 */
import type { BuilderKind } from './builderRules';

/** The AI builder's texts: its steps, its questions, and the summary of a run. */

export const AI_BUILDER_STEPS = [
  { key: 'welcome', title: 'Benvenuto', hint: 'Come funziona il percorso guidato AI.' },
  {
    key: 'categories',
    title: 'Categorie',
    hint: 'Crea le categorie principali del menu (es. Antipasti, Primi, Secondi).',
  },
  {
    key: 'subcategories',
    title: 'Sottocategorie',
    hint: 'Crea sottocategorie per organizzare meglio i piatti.',
  },
  {
    key: 'dishes',
    title: 'Listino piatti',
    hint: 'Genera i piatti completi con nome, descrizione, ingredienti e prezzo.',
  },
  {
    key: 'menus',
    title: 'Menù',
    hint: 'Crea menù con orari e giorni di attivazione (es. Menu pranzo Lun-Ven 12-15, Menu weekend, Menu stagionale).',
  },
  {
    key: 'recipes',
    title: 'Ricette',
    hint: 'Genera una o più ricette dettagliate per i tuoi piatti (ingredienti, procedimento, tempi).',
  },
  { key: 'tables', title: 'Tavoli', hint: 'Configura i tavoli del locale con numerazione e capienza.' },
  { key: 'done', title: 'Completato', hint: 'Riepilogo e prossimi passi.' },
] as const;

/**
 * Derived from the list, so a new step extends this type by itself. Besides "welcome" and "done",
 * the keys must be builder kinds, because `useAiBuilder` passes them to the permission check.
 */
export type BuilderStepKey = (typeof AI_BUILDER_STEPS)[number]['key'];

interface WorkingStep {
  /** The error message for an empty request. */
  request: string;
  placeholder: string;
  run: string;
}

/**
 * The `Record` type makes the compiler demand an entry for every builder kind. "welcome" and
 * "done" have none, as they send nothing.
 */
export const WORKING_STEPS: Record<BuilderKind, WorkingStep> = {
  categories: {
    request: 'Descrivi le categorie che vuoi creare (es. Antipasti, Primi, Secondi, Dolci).',
    placeholder: 'Es. Crea categorie: Antipasti, Primi, Secondi, Contorni, Dolci, Bevande',
    run: '✨ Genera categorie',
  },
  subcategories: {
    request: 'Descrivi le sottocategorie da creare (es. Pasta fresca, Pasta secca per la categoria Primi).',
    placeholder: 'Es. Per Primi: Pasta fresca, Pasta secca, Risotti. Per Secondi: Carne, Pesce',
    run: '✨ Genera sottocategorie',
  },
  dishes: {
    request:
      'Descrivi i piatti da creare con categoria, nome e caratteristiche (es. Carbonara nella categoria Primi, prezzo 12€).',
    placeholder:
      'Es. Aggiungi 5 piatti di pasta nella categoria Primi, cucina tradizionale romana, prezzo medio 12€',
    run: '✨ Genera piatti',
  },
  menus: {
    request:
      'Descrivi i menù da creare con orari e giorni (es. 3 menù: pranzo Lun-Ven 12-15, cena 19-23, weekend).',
    placeholder:
      'Es. 3 menù: pranzo Lun-Ven 12-15, cena 19-23, weekend. Oppure: Menu degustazione, Menu alla carta, Menu fisso',
    run: '✨ Genera menù',
  },
  recipes: {
    request:
      'Descrivi le ricette da generare (es. 3 ricette di pasta tradizionale romana: Carbonara, Amatriciana, Cacio e pepe).',
    placeholder: 'Es. 3 ricette di pasta tradizionale romana: Carbonara, Amatriciana, Cacio e pepe',
    run: '✨ Genera ricetta',
  },
  tables: {
    request: 'Descrivi i tavoli da creare (es. 10 tavoli da 2 posti, 5 tavoli da 4 posti).',
    placeholder: 'Es. 10 tavoli da 2 posti, 5 tavoli da 4 posti, 2 tavoli da 6 posti',
    run: '✨ Genera tavoli',
  },
};

/**
 * Shown instead of sending a dishes request while the category count is 0.
 */
export const NO_CATEGORY = 'Crea prima almeno una categoria.';

// ── Outcome ────────────────────────────────────────────────────────────────────────────────────────────

/** The result of a run, from which the desk and the phone compose their summaries. */
export interface BuilderOutcome {
  kind: BuilderKind;
  /**
   * Printed for categories, subcategories, dishes and tables. For menus and recipes the summary
   * counts `names` instead.
   */
  created: number;
  /** Only for menus and recipes. */
  names: string[];
  /** The AI's message. */
  said?: string;
  /** Menus without opening hours: their name suggests none, or saving them failed. */
  withoutHours: string[];
}

/**
 * Capitalised, to stand alone as the label of an answer in the dialogue.
 */
export const BUILDER_LABELS: Record<BuilderKind, string> = {
  categories: 'Categorie',
  subcategories: 'Sottocategorie',
  dishes: 'Piatti',
  menus: 'Menù',
  recipes: 'Ricette',
  tables: 'Tavoli',
};

/**
 * Lower case, for use inside sentences, both here and in the error messages of
 * `useCatalogueBuilder`.
 */
export const BUILDER_NOUNS: Record<BuilderKind, string> = {
  categories: 'categorie',
  subcategories: 'sottocategorie',
  dishes: 'piatti',
  menus: 'menù',
  recipes: 'ricette',
  tables: 'tavoli',
};

/**
 * `quoted` is applied only to a single menu or recipe name; names in a longer list are joined
 * without quotation marks.
 */
const madeText = ({ kind, created, names, said }: BuilderOutcome, quoted: (name: string) => string) => {
  // The default keeps the name a string when the list is empty.
  const [name = ''] = names;
  // The AI's message is added for these kinds only, and a missing one is filtered out before
  // joining.
  if (kind !== 'menus' && kind !== 'recipes')
    return [`Ho creato ${created} ${BUILDER_NOUNS[kind]}.`, said].filter(Boolean).join(' ');
  // Two menus give "Ho creato 2 menù: Cena, Degustazione."
  if (names.length > 1) return `Ho creato ${names.length} ${BUILDER_NOUNS[kind]}: ${names.join(', ')}.`;
  // The singular needs an article that agrees in gender, so `BUILDER_NOUNS` can't be used here.
  return `Ho creato ${kind === 'menus' ? 'il menù' : 'la ricetta'} ${quoted(name)}.`;
};

/** Mentions automatic hours only if at least one menu has them. */
function hoursText({ kind, names, withoutHours }: BuilderOutcome, automatic: string): string | undefined {
  // The caller filters out `undefined`, so other kinds end after the first sentence.
  if (kind !== 'menus') return undefined;
  // Becomes `false` when no menu lacks hours, and the filter below then drops it.
  const lacking =
    withoutHours.length > 0 &&
    `Senza orari: ${withoutHours.join(', ')}. Li imposti da «Menù», con «Gestisci».`;
  // Comparing the lengths works because each menu without hours is also in `names`. With 1 of 2
  // lacking, both sentences appear; with 2 of 2, only the one about missing hours does.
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

/**
 * Here the sentence about hours also changes between singular and plural, following the number of
 * names.
 */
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

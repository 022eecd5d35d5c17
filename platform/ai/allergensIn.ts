/**
 * Recognizes allergens by Italian words and word stems, ignoring case. The keys are the names
 * returned, in this order and at most once each: "Spaghetti alle vongole" gives "Glutine,
 * Molluschi". A text without a match gives an empty string.
 */
const ALLERGEN_SIGNS = Object.entries({
  Glutine:
    /\bpan[e ]|pangrattato|pasta\b|spaghetti|bucatini|trofie|tonnarelli|tagliatelle|farina|savoiardi|biscotti|orzo|pizze/i,
  Uova: /uov/i,
  Latte: /latte\b|burro|panna|mozzarella|pecorino|parmigiano|mascarpone|ricotta|formagg|grana/i,
  Pesce: /branzino|alici|baccalà|tonnat|spada/i,
  Crostacei: /gamber/i,
  Molluschi: /cozze|vongole|calamari|polpo/i,
  Arachidi: /arachid/i,
  'Frutta a guscio': /nocciol|mandorl|\bnoci\b|pistacch|anacard/i,
  Soia: /\bsoia\b/i,
  Sedano: /sedano/i,
  Senape: /senape/i,
  Sesamo: /sesamo/i,
});

/** Returns the allergens that a text about food reveals, for example "Glutine, Latte". */
export const allergensIn = (text: string) =>
  ALLERGEN_SIGNS.filter(([, signs]) => signs.test(text))
    .map(([allergen]) => allergen)
    .join(', ');

const ALLERGEN_SIGNS = Object.entries({
  Glutine:
    /\bpan[e ]|pangrattato|pasta\b|spaghetti|bucatini|trofie|tonnarelli|farina|savoiardi|biscotti|orzo|pizze/i,
  Uova: /uov/,
  Latte: /latte\b|burro|panna|mozzarella|pecorino|parmigiano|mascarpone|ricotta|formagg|grana/,
  Pesce: /branzino|alici|baccalà|tonnat|spada/,
  Crostacei: /gamber/,
  Molluschi: /cozze|vongole|calamari|polpo/,
});

/** What a text about food gives away: "Glutine, Latte". */
export const allergensIn = (text: string) =>
  ALLERGEN_SIGNS.filter(([, signs]) => signs.test(text))
    .map(([allergen]) => allergen)
    .join(', ');

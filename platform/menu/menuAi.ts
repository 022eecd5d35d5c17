/*
 * Answers requests for menu ideas from a fixed list of names and descriptions, without calling a
 * language model. Its one endpoint gathers candidate names, cuts them to the number asked for and
 * describes each.
 */
import { splitNames } from '../ai/italian';
import { between, integer, readAll, text } from '../kit/fields';
import type { Server } from '../kit/server';
import { staff } from '../venue/staff';

/** The AI that proposes menus: first those that the request names, then the usual ones. */

const KNOWN_MENUS: Record<string, string> = {
  Pranzo: 'Piatti semplici e veloci per la pausa di mezzogiorno.',
  Cena: 'La carta completa della sera, dagli antipasti ai dolci.',
  Aperitivo: 'Calici, cocktail e qualcosa da stuzzicare.',
  Colazione: 'Caffetteria e lievitati per cominciare la giornata.',
  Brunch: 'Dolce e salato, senza fretta.',
  Degustazione: 'Un percorso tra i piatti della casa.',
  Bar: 'Caffè, bibite e spuntini.',
  Weekend: 'Le proposte del sabato e della domenica.',
  'Dopo cena': 'Dolci, amari e distillati.',
  Stagionale: 'I piatti del momento.',
  'Alla carta': 'Tutti i piatti, ciascuno col suo prezzo.',
  Fisso: 'Un percorso già scelto, a un prezzo solo.',
};

export function menuAiRoutes(server: Server): void {
  server.post('/api/menus/ai-suggest-create', staff('MENU_DISHES'), ({ body }) => {
    const asked = readAll(body, {
      count: between(0, 10, integer),
      menuType: text,
      occasion: text,
      additionalContext: text,
    });
    const usual = Object.keys(KNOWN_MENUS);
    // Matches whole words in any case, so "bar" counts but "Barolo" doesn't. Without a match the
    // result is null, hence the empty list.
    const mentioned = asked.additionalContext.match(new RegExp(`\\b(${usual.join('|')})\\b`, 'gi')) ?? [];
    // A Set keeps a repeated name at its first place, so requested names stay in front. The twelve
    // usual ones are enough for the highest count, 10.
    const names = new Set([
      ...splitNames(asked.menuType),
      ...splitNames(mentioned.join(',').toLowerCase()),
      ...usual,
    ]);
    const suggestions = [...names].slice(0, asked.count).map((name) => ({
      name,
      description: [KNOWN_MENUS[name] ?? `La nostra proposta «${name}».`, asked.occasion].join(' ').trim(),
    }));
    return { suggestions };
  });
}

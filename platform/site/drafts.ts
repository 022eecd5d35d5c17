import type { AiScope, AiSectionFlag } from '../../src/site/editor/siteAiModel';
import { MENU_APPEARANCE_PRESETS } from '../../src/site/menu-page/menuAppearance';
import { bookingText, TABLE_TEXT } from '../../src/site/pages/bookingTexts';
import { HOME_CONTENT_DEFAULTS } from '../../src/site/pages/homeContent';
import { channelsOf, isDarkBackground } from '../../src/site/siteColors';
import { SITE_AI_WIZARD_PREFIXES } from '../../src/site/wizard/siteWizardSteps';
import { capitalised } from '../../src/core/text/capitalised';
import { hasRestaurantVertical } from '../../src/venue/businessVerticals';
import type { Restaurant } from '../../src/venue/restaurant';
import { sentenceOf, topicsIn } from './topics';

/** The AI that writes the texts of a page, from the venue's profile, the owner's words, and the tone they suggest. */

// oxfmt-ignore
const TONES = [
  { words: /elegan|raffinat|romantic|professional/i, title: 'Un tavolo riservato a te', mood: 'Una serata da ricordare', manner: 'con eleganza e discrezione', color: '#231a2e' },
  { words: /famigli|informal|amici|allegr|caldo|giovan|meno formale/i, title: 'Ti teniamo un posto', mood: 'Si sta bene come a casa', manner: 'come si fa con gli amici', color: '#6b3418' },
  { words: /mare|pesce|estat|spiaggia/i, title: 'Il tuo tavolo sul mare', mood: 'Il mare nel piatto', manner: 'a due passi dal mare', color: '#123a55' },
];
const PLAIN_TONE = {
  title: 'Prenota il tuo tavolo',
  mood: 'Ti aspettiamo',
  manner: 'con cura',
  color: '#1a1a1a',
};
const COLORS = { blu: '#123a55', verde: '#1e5035', rosso: '#6e1b1b', nero: '#1a1a1a', marrone: '#4a2c17' };

type Draft = Record<string, unknown>;

interface DraftOrder extends AiScope {
  venue: Restaurant;
  pageType: string;
  instructions: string;
  isFirst: boolean;
  current: Draft;
}

/** Matches the text of a section's own button. It says how to write, and contains nothing for guests to read. */
const BUTTONS_ORDER = /^Rielabora (?:solo|le 3 card) /;

/** The first message gets everything that was requested. Later ones only change what they mention, or the tone. */
export function draftContent(sent: DraftOrder): Draft {
  const order = { ...sent, instructions: withoutWizardPrefix(sent.instructions) };
  const { instructions, isFirst, includeHero, pageType } = order;
  const tone = TONES.find(({ words }) => words.test(instructions)) ?? (isFirst ? PLAIN_TONE : undefined);
  const about = BUTTONS_ORDER.test(instructions) ? '' : sentenceOf(topicsIn(instructions));
  const sections = Object.entries(tone ? draftSections(order, tone, about) : addedTopics(order, about))
    .filter(([flag]) => order[flag as AiSectionFlag])
    .flatMap(([, fields]) => Object.entries(fields))
    .map(([field, text]) => [field, reworked(field, order.current, text)]);
  return {
    ...(includeHero !== false && (pageType === 'menu' ? draftMenuLook : draftHero)(order, tone, about)),
    ...Object.fromEntries(sections),
  };
}

/** Removes the words that the wizard puts first to name the page. */
function withoutWizardPrefix(instructions: string): string {
  const prefix = Object.values(SITE_AI_WIZARD_PREFIXES).find((words) => instructions.startsWith(words));
  return instructions.slice(prefix?.length ?? 0);
}

/** If a later message doesn't suggest a tone, its topics go into the first text of the page. */
function addedTopics(order: DraftOrder, about: string): Partial<Record<AiSectionFlag, Draft>> {
  if (!about) return {};
  if (order.sectionWelcome) return { sectionWelcome: { welcomeText: about } };
  return order.sectionIntro ? { sectionIntro: { introText: about } } : { sectionA: { sectionAText: about } };
}

const colorNamedIn = (instructions: string) =>
  Object.entries(COLORS).find(([name]) => instructions.toLowerCase().includes(name))?.[1];

/** Returns the light palette whose titles are closest to the colour, and a slideshow that matches the words. */
function draftMenuLook(order: DraftOrder, tone?: typeof PLAIN_TONE): Draft {
  const color = colorNamedIn(order.instructions) ?? tone?.color;
  const isLively = /veloc|vivac|allegr|giovan|scorr/i.test(order.instructions);
  return {
    ...(order.sectionMenuAppearance && color && closestPalette(color)),
    ...(order.sectionSlideshow &&
      (isLively ? { effect: 'slide', duration: 3500 } : { effect: 'fade', duration: 6000 })),
  };
}

/** Returns the hue of a colour, whatever its brightness. All greys have the same one. */
function tintOf(color: string): number[] {
  const channels = channelsOf(color);
  const [least, most] = [Math.min(...channels), Math.max(...channels)];
  return channels.map((channel) => (channel - least) / (most - least || 1));
}

function closestPalette(color: string): Draft | undefined {
  const wanted = tintOf(color);
  const distance = ({ menuCategoryColor }: { menuCategoryColor: string }) =>
    Math.hypot(...tintOf(menuCategoryColor).map((share, at) => share - (wanted[at] ?? 0)));
  return MENU_APPEARANCE_PRESETS.map(({ appearance }) => appearance)
    .filter(({ menuListBackgroundColor }) => !isDarkBackground(menuListBackgroundColor))
    .toSorted((one, other) => distance(one) - distance(other))[0];
}

function draftHero(
  { venue, pageType, instructions }: DraftOrder,
  tone: typeof PLAIN_TONE | undefined,
  about: string,
): Draft {
  const color = colorNamedIn(instructions);
  const quoted = /[«"“]([^»"”]+)/.exec(instructions)?.[1];
  const titles: Record<string, string | undefined> = {
    reservations:
      bookingText(venue.businessCategories) === TABLE_TEXT ? tone?.title : `Prenota da ${venue.name}`,
    about: `La storia di ${venue.name}`,
    rooms: `Dormire da ${venue.name}`,
    beach: `La spiaggia di ${venue.name}`,
    takeaway: `${venue.name}, a casa tua`,
    contacts: `Scrivi a ${venue.name}`,
  };
  return {
    ...(tone && {
      heroTitle: titles[pageType] ?? `Benvenuti da ${venue.name}`,
      heroSubtitle: about.slice(0, -1) || tone.mood,
      heroBgColor: tone.color,
    }),
    ...(color && { heroBgColor: color }),
    ...(quoted && { [/sottotitolo/i.test(instructions) ? 'heroSubtitle' : 'heroTitle']: quoted }),
  };
}

function draftSections(
  { venue: { name, description, address, phone, businessCategories }, pageType }: DraftOrder,
  { mood, manner }: typeof PLAIN_TONE,
  about: string,
): Partial<Record<AiSectionFlag, Draft>> {
  const welcome = `Da ${name} ti accogliamo ${manner}.`;
  const story = [description, about, welcome].filter(Boolean).join(' ');
  // Don't mention the phone number itself, because the text would keep it when the venue gets another one.
  const where = [address && `Ci trovi in ${address}.`, phone && 'Il telefono è nella pagina Contatti.'];
  const cooks = hasRestaurantVertical(businessCategories);
  return {
    sectionWelcome: { welcomeTitle: `Benvenuti da ${name}`, welcomeText: story },
    sectionIntro: {
      introText: [about, welcome].filter(Boolean).join(' '),
      [pageType === 'home' ? 'introSubtitle' : 'introTitle']: mood,
    },
    sectionCards: {
      cards: [
        cooks
          ? { icon: '🍽️', title: 'Il menu', text: 'Ogni giorno scegliamo che cosa servirti.' }
          : { icon: '🔑', title: 'Gli spazi', text: 'Al tuo arrivo trovi tutto pronto.' },
        cooks
          ? {
              icon: '🌿',
              title: 'Le materie prime',
              text: 'Seguiamo le stagioni e chi produce vicino a noi.',
            }
          : { icon: '🧭', title: 'I dintorni', text: 'Chiedici dove andare: lo raccontiamo volentieri.' },
        { icon: '❤️', title: "L'accoglienza", text: welcome },
      ],
    },
    sectionQuality: {
      qualityTitle: 'La qualità, ogni giorno',
      qualityText: `Da ${name} ogni ${cooks ? 'ingrediente' : 'dettaglio'} è scelto di persona.`,
    },
    sectionElegance: {
      eleganceTitle: mood,
      eleganceText: `Prenditi il tuo tempo: al resto pensiamo noi, ${manner}.`,
    },
    sectionA: { sectionATitle: `Come nasce ${name}`, sectionAText: story },
    sectionB: {
      sectionBTitle: 'In che cosa crediamo',
      sectionBText: `Fare poche cose, farle bene e offrirle ${manner}.`,
    },
    sectionC: {
      sectionCTitle: `Le persone di ${name}`,
      sectionCText: `Una squadra che ti riceve ${manner}.`,
    },
    sectionInfo: { infoText: [...where, 'Puoi prenotare anche da questo sito.'].filter(Boolean).join(' ') },
    sectionClosing: { closingTitle: mood, closingText: `Vieni a trovarci da ${name}.` },
  };
}

/** The texts of a new home page. They describe a fine restaurant, whatever the venue is. */
const SAMPLE_TEXTS = new Set<unknown>(Object.values(HOME_CONTENT_DEFAULTS));

/** Adds new sentences to the owner's paragraph. They replace those with the same beginning, and placeholder texts. */
function reworked(field: string, current: Draft, drafted: unknown): unknown {
  const own = String(current[field] ?? '').trim();
  const isSample = SAMPLE_TEXTS.has(own) || /(raccontate|descrivi) qui|\.\.\.$/i.test(own);
  if (!field.endsWith('Text') || !own || isSample) return drafted;
  const fresh = sentencesIn(String(drafted));
  const beginnings = new Set(fresh.map(beginningOf));
  const kept = sentencesIn(capitalised(own) + (/[.!?]$/.test(own) ? '' : '.'));
  return [...kept.filter((sentence) => !beginnings.has(beginningOf(sentence))), ...fresh].join(' ');
}

const sentencesIn = (words: string) => words.replace(/ +/g, ' ').split(/(?<=[.!?]) /);
const beginningOf = (sentence: string) => sentence.split(' ', 4).join(' ');

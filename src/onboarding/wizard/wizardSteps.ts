import { isOneOf } from '../../core/text/json';
import type { BusinessCategory } from '../../venue/restaurant';

/** The steps of the guided set-up in the server's order, with their names. */
export const STEP_LABELS = {
  WELCOME: 'Benvenuto',
  STRUCTURES: 'Strutture',
  MENU: 'Menu / Listino',
  THEME: 'Tema',
  HOME_PAGE: 'Home',
  ABOUT_PAGE: 'Chi siamo',
  MENU_PAGE: 'Pag. Menu (grafica sito)',
  CONTACTS_PAGE: 'Contatti',
  RESERVATIONS_PAGE: 'Prenotazioni',
  ROOMS_PAGE: 'Le nostre camere',
  BEACH_PAGE: 'Balneazione',
  SETTINGS_PAGE: 'Impostazioni',
  ROLES: 'Ruoli e staff',
  PAYMENTS: 'Pagamenti',
  KIOSK: 'Kiosk',
  NOTIFICATIONS: 'Notifiche',
  DOMAIN: 'Dominio',
  COMPLETED: 'Chiusura guidata',
} as const;

export type StepId = keyof typeof STEP_LABELS;
export const STEP_ORDER = Object.keys(STEP_LABELS) as StepId[];

export const SITE_PAGE_STEPS = [
  'HOME_PAGE',
  'ABOUT_PAGE',
  'MENU_PAGE',
  'CONTACTS_PAGE',
  'RESERVATIONS_PAGE',
  'ROOMS_PAGE',
  'BEACH_PAGE',
] as const satisfies StepId[];
export type SitePageStep = (typeof SITE_PAGE_STEPS)[number];

/** The steps as the owner sees them. The site's pages share one, whose list opens each page. */
export type NavStepId = Exclude<StepId, SitePageStep> | 'SITE_PAGES';

export const isSitePageStep = (step: StepId): step is SitePageStep => isOneOf(step, SITE_PAGE_STEPS);

export const toNavStep = (step: StepId): NavStepId => (isSitePageStep(step) ? 'SITE_PAGES' : step);

export const NAV_STEP_ORDER = [...new Set(STEP_ORDER.map(toNavStep))];
export const NAV_STEP_LABELS: Record<NavStepId, string> = { ...STEP_LABELS, SITE_PAGES: 'Pagine sito' };

/** The steps that save a form. The others save each change immediately. */
export const SAVE_STEPS: readonly StepId[] = [
  'WELCOME',
  'MENU',
  'THEME',
  ...SITE_PAGE_STEPS,
  'SETTINGS_PAGE',
  'COMPLETED',
];

export const SITE_PAGE_CARDS: readonly {
  step: SitePageStep;
  icon: string;
  label: string;
  description: string;
}[] = [
  { step: 'HOME_PAGE', icon: '🏠', label: 'Homepage', description: 'Hero, benvenuto e sezioni principali' },
  {
    step: 'ABOUT_PAGE',
    icon: '👥',
    label: 'Chi siamo',
    description: 'Storia del locale e sezioni informative',
  },
  {
    step: 'MENU_PAGE',
    icon: '🍽️',
    label: 'Pagina menu',
    description: 'Aspetto del listino pubblico e carosello',
  },
  {
    step: 'CONTACTS_PAGE',
    icon: '📞',
    label: 'Contatti',
    description: 'Indirizzo, mappa e testi di contatto',
  },
  {
    step: 'RESERVATIONS_PAGE',
    icon: '📅',
    label: 'Prenotazioni',
    description: 'Hero e impostazioni pagina prenotazioni',
  },
  {
    step: 'ROOMS_PAGE',
    icon: '🛏️',
    label: 'Le nostre camere',
    description: 'Hero, introduzione, servizi e chiusura',
  },
  {
    step: 'BEACH_PAGE',
    icon: '🏖️',
    label: 'Balneazione',
    description: 'Hero, introduzione, servizi spiaggia e chiusura',
  },
];

/** The names of the pages, for use in a sentence. */
export const SITE_PAGE_SHORT_LABELS: Record<SitePageStep, string> = { ...STEP_LABELS, MENU_PAGE: 'Menu' };

type Categories = readonly BusinessCategory[];

const hasOrIsOpen = (category: BusinessCategory) => (chosen: Categories) =>
  chosen.length === 0 || chosen.includes(category);
const has = (category: BusinessCategory) => (chosen: Categories) => chosen.includes(category);

/** Steps that only some venues need. */
const OFFERED_TO: Partial<Record<StepId | NavStepId, (chosen: Categories) => boolean>> = {
  STRUCTURES: (chosen) => chosen.length > 0,
  MENU: hasOrIsOpen('RISTORAZIONE'),
  MENU_PAGE: hasOrIsOpen('RISTORAZIONE'),
  ROOMS_PAGE: has('HOTEL'),
  BEACH_PAGE: has('BALNEAZIONE'),
  KIOSK: has('RISTORAZIONE'),
};

export const isStepVisibleForCategories = (step: StepId | NavStepId, chosen: Categories): boolean =>
  OFFERED_TO[step]?.(chosen) ?? true;

/** Always includes the current step, even if a change of the categories has removed it. */
export const navStepsFor = (chosen: Categories, current: StepId): NavStepId[] =>
  NAV_STEP_ORDER.filter((step) => step === toNavStep(current) || isStepVisibleForCategories(step, chosen));

/** From 0 at the first step to 100 at the last. */
export const progressPercent = (index: number, count: number) => (index / Math.max(1, count - 1)) * 100;

/** Returns the steps that aren't available until the platform offers payments. */
export function computeNavStepsInArrivo(
  navSteps: readonly NavStepId[],
  comingSoon: boolean,
  current: NavStepId,
): NavStepId[] {
  const payments = navSteps.indexOf('PAYMENTS');
  if (!comingSoon || payments < 0) return [];
  return navSteps.slice(payments + 1).filter((step) => step !== 'COMPLETED' && step !== current);
}

export const asStepId = (id: unknown): StepId | undefined => STEP_ORDER.find((step) => step === id);

/** Old IDs of steps, which may still appear in progress that was stored years ago. */
const FORMER_IDS = new Map<unknown, StepId>([
  ['MULTILANGUAGE', 'THEME'],
  ['MENU_MIGRATION', 'MENU'],
]);

export const normalizeStepId = (id: unknown): StepId | undefined => FORMER_IDS.get(id) ?? asStepId(id);

/*
 * Picks the Italian texts shown around a wizard step: the help above its form, and the title and
 * hint shown while its call runs. Each text is looked up by step id, and small functions handle
 * the cases where the step alone isn't enough, such as the venue's categories, payments that are
 * still to come, or the way the menu is being created. Nothing here keeps state, so the same
 * arguments give the same text. The bold marks are left in the strings for whoever displays them.
 */
import { hasRestaurantVertical, joinItalianList, settingsScopePhrase } from '../../venue/businessVerticals';
import type { BusinessCategory } from '../../venue/restaurant';
import type { MenuCreationMode } from '../steps/wizardStep';
import { SAVE_STEPS, STEP_LABELS, type StepId } from './wizardSteps';

/** The texts above each step's form and during its call. Words between double asterisks are bold. */

const PAYMENTS_COMING_SOON =
  'Il pagamento online del cliente e lo scontrino elettronico sono **in arrivo**: non c’è nulla da collegare adesso, e i passaggi che seguono non sono ancora disponibili. Con «Continua» vai alla chiusura della configurazione guidata.';

/**
 * The list of fields is the only part that varies between venues. It goes in mid-sentence after a
 * colon and is followed by a full stop, so pass it without closing punctuation: "lingue del menu,
 * SEO" becomes "…: lingue del menu, SEO. Opzionale…".
 */
function settingsHelp(fields: string): string {
  return `Modulo come in **/admin/settings**: ${fields}. Opzionale **Proposta AI** (solo titolo, meta descrizione e keywords). Poi «Salva e continua» per passare a **Ruoli e staff**.`;
}

/**
 * The Record type requires a text for every step, so a new step without one doesn't compile. Many
 * texts name the steps that follow and the label of the button, and nothing checks those words:
 * when the order, a step's name or the button changes, they have to be changed by hand. The
 * entries for payments and settings are the defaults, which stepFormHelpText replaces for some
 * venues.
 */
const HELP_TEXTS: Record<StepId, string> = {
  WELCOME:
    "Compila tutto in un'unica schermata: tipo di attività (obbligatorio), dati profilo, orari (giorni e turni oppure note in fondo). Poi «Salva e continua».",
  MENU: 'Scegli **Carica da foto**, **Carica CSV** o **Crea manualmente**. Dopo import o compilazione, «Salva e continua» — passo **Tema**.',
  STRUCTURES:
    'Configura le strutture della tua attività: **Sale** (Ristorazione), **camere e piani** (Hotel), **settori, file e ombrelloni** (Balneazione). Compila solo le sezioni che ti servono — tutto è opzionale e modificabile dal pannello. Poi «Continua».',
  ROLES:
    'Vuoi aggiungere collaboratori? Puoi farlo ora o in qualsiasi momento da **Locale → Team e ruoli** (ruoli e permessi modificabili). Poi «Continua».',
  PAYMENTS:
    'Collega **Stripe** per incassare online e configura **scontrino/fattura digitale**. Puoi avviare il collegamento dal modulo e completare anche dopo dal pannello. Poi «Continua».',
  KIOSK:
    'Abilita **Kiosk**, **Asporto** e **Delivery** (richiede i pagamenti configurati). Gestibili anche dopo dal pannello. Poi «Continua».',
  NOTIFICATIONS: 'Attiva **notifiche push** ordini e **WhatsApp**. Poi «Continua».',
  DOMAIN:
    'Hai già un dominio? Scegli **esistente**, **nuovo** o **sottodominio temporaneo**. Per dominio esistente/nuovo invieremo una richiesta al Team Marketing. Poi «Continua».',
  THEME:
    'Modulo unico come in /admin/site/theme: **colori** (primario, secondario, sfondo, testo, hover), **font**, **pulsanti navbar**. Opzionale **Proposta AI**. Poi «Salva e continua» — passi **Home**, **Chi siamo**, **Pagina Menu del sito**, **Contatti**, **Prenotazioni** e **Impostazioni** (moduli).',
  HOME_PAGE:
    'Modulo come in **/admin/site/home**: hero, benvenuto, intro, tre card, qualità, eleganza, chiusura. Opzionale **Proposta AI**. Poi «Salva e continua» — passo **Chi siamo** (stesso modulo di /admin/site/about), poi **Pagina Menu del sito** (grafica), poi **Contatti**, poi **Prenotazioni**.',
  ABOUT_PAGE:
    'Modulo come in **/admin/site/about**: hero, sezioni A/B/C, chiusura con CTA. Opzionale **Proposta AI**. Poi «Salva e continua» — passo **Pagina Menu del sito** (stesso modulo di /admin/site/menu), poi **Contatti**, poi **Prenotazioni**.',
  MENU_PAGE:
    'Modulo come in **/admin/site/menu**: slideshow, aspetto lista pubblica, categorie e sottocategorie visibili, chiusura. Opzionale **Proposta AI**. Poi «Salva e continua» — passi **Contatti**, **Prenotazioni** e **Impostazioni** (moduli).',
  CONTACTS_PAGE:
    'Modulo come in **/admin/site/contacts**: hero, intro, mappa opzionale, chiusura con CTA. Opzionale **Proposta AI**. Poi «Salva e continua» — passo **Prenotazioni** (modulo), poi **Impostazioni** (modulo).',
  RESERVATIONS_PAGE:
    "Modulo come in **/admin/reservations**: slot, occupazione tavolo, modalità (anche disabilitato), hero della pagina prenotazioni. Opzionale **Proposta AI** per l'hero. Poi «Salva e continua» — si prenota negli orari di apertura, che ritrovi in **Impostazioni → Orari di lavoro**; poi **Impostazioni** (modulo).",
  ROOMS_PAGE:
    'Modulo come in **/admin/site/rooms**: hero, introduzione, informazioni e servizi, chiusura con CTA. Opzionale **Proposta AI**. Poi «Salva e continua».',
  BEACH_PAGE:
    'Modulo come in **/admin/site/beach**: hero, introduzione, informazioni e servizi spiaggia, chiusura con CTA. Opzionale **Proposta AI**. Poi «Salva e continua».',
  SETTINGS_PAGE: settingsHelp('lingue del menu, SEO, rigenerazione PIN'),
  COMPLETED:
    '**Chiusura guidata** — spunta la checklist qui sotto (pannello, modifiche, prossimi passi). Opzionale **Proposta AI** in modale per suggerimenti pratici. Poi «Salva e continua» per chiudere la guidata.',
};

/**
 * Belongs to the hub where the site's pages are listed, which is not a step and so has no place in
 * HELP_TEXTS.
 */
const SITE_PAGES_HELP =
  'Configura le pagine pubbliche del sito: hero, testi e aspetto. Puoi saltare una pagina e tornare dopo dal pannello /admin/site.';

/**
 * What decides the help text: where the user is, and the two facts about the venue that change the
 * wording.
 */
interface Place {
  currentStep: StepId;
  /**
   * Outweighs currentStep, which still holds some step while the hub is open.
   */
  isSitePagesHub: boolean;
  /**
   * Matters only on the payments step.
   */
  comingSoon: boolean;
  /**
   * Matters only on the settings step.
   */
  categories: readonly BusinessCategory[];
}

/**
 * The special cases are tried before the table, and the hub goes first: with the hub open and
 * currentStep at SETTINGS_PAGE, the result is the hub's text whatever the categories are.
 */
export function stepFormHelpText({ currentStep, isSitePagesHub, comingSoon, categories }: Place): string {
  if (isSitePagesHub) return SITE_PAGES_HELP;
  // Only venues that serve at tables have a PIN.
  if (currentStep === 'SETTINGS_PAGE' && !hasRestaurantVertical(categories))
    return settingsHelp(settingsScopePhrase(categories));
  // The usual payments text tells the user to connect an account, which makes no sense while there
  // is nothing to connect, so it gives way to the one that sends them on to the end.
  return currentStep === 'PAYMENTS' && comingSoon ? PAYMENTS_COMING_SOON : HELP_TEXTS[currentStep];
}

/** For example "«Home» e «Contatti»". */
export const nameSteps = (steps: readonly StepId[]) =>
  joinItalianList(steps.map((step) => `«${STEP_LABELS[step]}»`));

// ── Waiting ─────────────────────────────────────────────────────────────────────────────────────────

export const waitTitle = (step: StepId) =>
  SAVE_STEPS.includes(step) ? 'Salvataggio in corso…' : 'Elaborazione risposta…';

/**
 * Only these two modes run an import of their own. In the others the lookup gives undefined and
 * waitHint falls back to the general hint for the menu.
 */
const MENU_HINTS: Partial<Record<MenuCreationMode, string>> = {
  photo: "Attendi l'analisi o l'importazione del menu da foto…",
  csv: "Attendi l'importazione CSV del menu…",
};

/** Steps without a hint show a countdown instead. */
const WAIT_HINTS: Partial<Record<StepId, string>> = {
  WELCOME: 'Attendi il salvataggio del profilo e degli orari.',
  MENU: 'Attendi il salvataggio di lingue, menu, categorie, tavoli e sottocategorie.',
  THEME: 'Attendi il salvataggio del tema del sito.',
  HOME_PAGE: 'Attendi il salvataggio della home del sito.',
  ABOUT_PAGE: 'Attendi il salvataggio della pagina Chi siamo.',
  MENU_PAGE: 'Attendi il salvataggio della pagina Menu del sito.',
  CONTACTS_PAGE: 'Attendi il salvataggio della pagina Contatti.',
  RESERVATIONS_PAGE: 'Attendi il salvataggio di prenotazioni e hero pagina.',
  SETTINGS_PAGE: 'Attendi il salvataggio di lingue menu e SEO.',
  COMPLETED: 'Attendi la conferma di chiusura guidata.',
};

/**
 * The mode counts only on the menu step, so a mode left at photo doesn't affect the others: MENU
 * with photo gives the photo hint, THEME with photo gives the theme's. Steps absent from both
 * tables, such as ROLES or DOMAIN, give undefined.
 */
export const waitHint = (step: StepId, mode: MenuCreationMode) =>
  (step === 'MENU' && MENU_HINTS[mode]) || WAIT_HINTS[step];

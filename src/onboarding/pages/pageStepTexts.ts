/*
 * Holds the Italian wording that differs between the page steps, so that one component can render
 * them all. `SitePageStep` looks up the entry by step id and spreads its texts over the AI
 * callout, the help line and the AI dialog. Several entries are fragments of longer sentences, so
 * their case and punctuation have to fit the text around them.
 */
import type { SitePageStep } from '../wizard/wizardSteps';

/** The texts of a page's step: about its AI, and about the editor with the same fields. */

interface PageStepTexts {
  /** Completes the label "Scrittura automatica …". */
  written: string;
  /**
   * Heading of the callout, which puts a sparkle before it and an AI badge after it.
   */
  title: string;
  /**
   * Stands alone as the callout's subtitle, hence the capital letter, unlike `made`, which often
   * lists the same parts.
   */
  parts: string;
  /** Two parts of one sentence: what is written, and what it consists of. */
  what: string;
  /**
   * Follows `what` after a dash, in the middle of a sentence. For the home page the callout ends
   * in "tutta la pagina Home — hero, benvenuto, intro e sezioni" and adds the full stop itself, so
   * neither part brings one.
   */
  made: string;
  /**
   * The button's label at rest. While the AI writes, the callout's default loading label replaces
   * it.
   */
  button: string;
  /** The editor with the same fields. */
  editor?: string;
  /**
   * The dialog opens from the button above, and its title calls the result a proposal, since the
   * texts land in the form first.
   */
  dialogTitle: string;
  /**
   * Tells the owner what an optional prompt may contain and, where it applies, what the AI leaves
   * alone, such as images or the map.
   */
  dialogText: string;
}

/**
 * Closing sentence shared by several dialog texts. The quoted name is that of the wizard's save
 * button, so the two have to change together.
 */
const EDIT_BEFORE_SAVING = 'Puoi modificare tutto nel modulo prima di «Salva e continua».';

/**
 * Being a record over all page steps, it stops compiling when a page is added without texts. Just
 * the home page has no `editor`. Its help line therefore invites the owner to open each block,
 * while the others name the editor with the same fields. For reservations the step adds a second
 * editor's name to that line.
 */
export const PAGE_STEP_TEXTS: Record<SitePageStep, PageStepTexts> = {
  HOME_PAGE: {
    written: 'pagina home',
    title: 'Home — testi con AI',
    parts: 'Hero, benvenuto, intro e sezioni',
    what: 'tutta la pagina Home',
    made: 'hero, benvenuto, intro e sezioni',
    button: '✨ Scrivi la home con AI',
    dialogTitle: 'Proposta home con AI',
    dialogText: `Opzionale: tono, cosa evidenziare, stile dei testi. ${EDIT_BEFORE_SAVING}`,
  },
  ABOUT_PAGE: {
    written: 'pagina Chi siamo',
    title: 'Chi siamo — testi con AI',
    parts: 'Hero, sezioni A/B/C e chiusura',
    what: 'tutta la pagina Chi siamo',
    made: 'hero, sezioni A/B/C e chiusura',
    button: '✨ Scrivi Chi siamo con AI',
    editor: '/admin/site/about',
    dialogTitle: 'Proposta «Chi siamo» con AI',
    dialogText:
      'Opzionale: tono, cosa raccontare, modifiche. Le immagini non vengono generate; puoi modificare tutto nel modulo prima di «Salva e continua».',
  },
  MENU_PAGE: {
    written: 'pagina Menu del sito',
    title: 'Pagina Menu — testi con AI',
    parts: 'Slideshow, intro e chiusura',
    what: 'tutta la pagina Menu del sito',
    made: 'slideshow, testi introduttivi e chiusura',
    button: '✨ Scrivi la pagina Menu con AI',
    editor: '/admin/site/menu',
    dialogTitle: 'Proposta pagina Menu (sito) con AI',
    dialogText: `Opzionale: aggiorna chiusura, aspetto lista menu ed effetto/durata slideshow (nessuna foto generata). ${EDIT_BEFORE_SAVING}`,
  },
  CONTACTS_PAGE: {
    written: 'pagina Contatti',
    title: 'Contatti — testi con AI',
    parts: 'Hero, intro, mappa e chiusura',
    what: 'tutta la pagina Contatti',
    made: 'hero, intro, mappa e chiusura',
    button: '✨ Scrivi Contatti con AI',
    editor: '/admin/site/contacts',
    dialogTitle: 'Proposta Contatti con AI',
    dialogText: `Opzionale: tono, cosa mettere in hero/intro/chiusura. La mappa non viene generata dall'AI. ${EDIT_BEFORE_SAVING}`,
  },
  RESERVATIONS_PAGE: {
    written: 'pagina Prenotazioni',
    title: 'Prenotazioni — testi con AI',
    parts: 'Titolo, sottotitolo e hero accogliente',
    what: 'i testi della pagina Prenotazioni',
    made: 'titolo, sottotitolo e hero accogliente',
    button: '✨ Scrivi Prenotazioni con AI',
    editor: 'Pagina prenotazioni',
    dialogTitle: 'Proposta hero prenotazioni con AI',
    dialogText: "Opzionale: titolo e sottotitolo per la pagina prenotazioni; l'immagine non viene generata.",
  },
  ROOMS_PAGE: {
    written: 'pagina «Le nostre camere»',
    title: 'Le nostre camere — testi con AI',
    parts: 'Hero, introduzione, servizi e chiusura',
    what: 'tutta la pagina «Le nostre camere»',
    made: 'hero, introduzione, servizi e chiusura',
    button: '✨ Scrivi «Le nostre camere» con AI',
    editor: '/admin/site/rooms',
    dialogTitle: 'Proposta «Le nostre camere» con AI',
    dialogText: `Opzionale: tono, cosa raccontare, servizi da evidenziare. Le immagini non vengono generate. ${EDIT_BEFORE_SAVING}`,
  },
  BEACH_PAGE: {
    written: 'pagina «Balneazione»',
    title: 'Balneazione — testi con AI',
    parts: 'Hero, introduzione, servizi spiaggia e chiusura',
    what: 'tutta la pagina «Balneazione»',
    made: 'hero, introduzione, servizi spiaggia e chiusura',
    button: '✨ Scrivi «Balneazione» con AI',
    editor: '/admin/site/beach',
    dialogTitle: 'Proposta «Balneazione» con AI',
    dialogText: `Opzionale: tono, cosa raccontare, servizi spiaggia da evidenziare. Le immagini non vengono generate. ${EDIT_BEFORE_SAVING}`,
  },
};

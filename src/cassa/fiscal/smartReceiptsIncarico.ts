/*
 * Holds the Italian texts of a step-by-step guide and renders them as one HTML string. The
 * constants are put together once, when the module loads, so the tax code from the build settings
 * is fixed from then on. Both versions of the guide share the steps on the tax agency's site and
 * the lasting warnings, and differ in their last step. `incaricoGuideHtml` picks the version by
 * its flag, and escapes the constants as it inserts them.
 */
import { buildSettings } from '../../core/buildSettings';
import { escapeHtml } from '../../core/text/escapeHtml';

/**
 * Texts about the mandate that lets the receipt service report a venue's takings to the tax agency. Until the platform
 * offers receipts, they only describe it, and warn against giving it yet. After that, `INCARICO_APERTO` applies.
 */

export const INCARICO_CODICE_FISCALE = buildSettings.receiptServiceTaxCode || 'te lo dà la nostra assistenza';
export const INCARICO_CODICE_FISCALE_LABEL = 'Codice Fiscale di A-Cube da inserire nel cassetto fiscale';
/**
 * Named both in the step that says which box to tick and in the first warning, so that the two
 * can't disagree. Readers look for this exact wording on the agency's site.
 */
export const INCARICO_SERVIZIO = 'Accreditamento e censimento dispositivi Personale';

export const INCARICO_IN_ARRIVO =
  'Oggi lo scontrino elettronico non si può ancora attivare, e questo incarico NON va conferito adesso. Descriviamo la procedura come sarà, perché tu la conosca in anticipo: quando la funzione aprirà te lo dirà il pannello, e i dati indicati qui saranno confermati.';

/**
 * Starts in lower case because it follows "Cosa ti serve:" in the guide.
 */
export const INCARICO_REQUISITI =
  "l'accesso all'area riservata dell'Agenzia delle Entrate (SPID, CIE o CNS) con l'utenza dell'attività, quella della Partita IVA del locale, non quella personale.";

/**
 * The order matters, since each step starts on the screen where the one before it ended. Without a
 * configured tax code, the sixth step reads "quello di A-Cube (te lo dà la nostra assistenza)", so
 * the fallback text has to make sense inside the brackets too.
 */
const PORTAL_STEPS = [
  "Vai all'area riservata dell'Agenzia delle Entrate e premi «Accedi all’area riservata»: entra con SPID, CIE o CNS.",
  "Controlla in alto a destra che l'utenza di lavoro sia quella dell'attività (la Partita IVA del locale), non quella personale.",
  'Dal menu in alto apri «Il tuo profilo», poi «Incarichi» nel menu a sinistra.',
  'Premi «Gestisci incaricati come gestore».',
  'Premi «Aggiungi incaricato».',
  `Nel campo del codice fiscale inserisci quello di A-Cube (${INCARICO_CODICE_FISCALE}); in «Tipo incarico» scegli «Incaricato» e salva.`,
  "Nell'elenco, sulla riga appena aggiunta, apri «Azioni → Gestisci servizi».",
  `In «Servizi per → Trasmissione dati IVA» spunta SOLTANTO «${INCARICO_SERVIZIO}».`,
  'Premi «Salva» per confermare.',
];

/**
 * The last text says "dieci": the nine shared steps plus this one. Adding or removing a shared
 * step makes that number wrong.
 */
export const INCARICO_PASSI = [
  ...PORTAL_STEPS,
  "Quando la funzione aprirà: torna su Orvetta e premi «Attiva scontrino elettronico». Finché è in arrivo questo passo NON va fatto: è l'unico dei dieci che lascia un segno, perché scrive la configurazione e crea la posizione del locale presso il fornitore.",
];

/**
 * The three years are also written out in the intro below and in the lead of the HTML, so a new
 * term has to be changed in all three places.
 */
const LASTING_WARNINGS = [
  `Spunta SOLO «${INCARICO_SERVIZIO}». La voce simile «Consultazione e acquisizione delle fatture elettroniche… Personale» è di un altro servizio di A-Cube, che noi non usiamo.`,
  "L'incarico dura 3 anni: si fa una volta sola.",
  "Se e quando l'Agenzia delle Entrate aprirà il proprio canale «Corrispettivi 2026», questo incarico non servirà più. Non c'è ancora una data: ti avviseremo noi.",
];

/** The guide for venues that can already turn on receipts, and only lack the mandate. */
export const INCARICO_APERTO = {
  intro:
    "Per emettere scontrini elettronici serve una configurazione una tantum: autorizzare A-Cube a trasmettere i corrispettivi all'Agenzia delle Entrate per conto del locale, conferendogli un «incarico» nel cassetto fiscale. Si fa una volta sola, dura 3 anni e ti guidiamo passo per passo.",
  passi: [
    ...PORTAL_STEPS,
    'Torna su Orvetta, passo «Scontrino» della procedura dei pagamenti, e premi «Attiva scontrino elettronico».',
  ],
  avvertenze: LASTING_WARNINGS,
};

/**
 * Joins with an empty string, because an array placed directly in a template would get commas
 * between its items. Markup in the texts would show up as typed.
 */
const items = (texts: readonly string[]) => texts.map((text) => `<li>${escapeHtml(text)}</li>`).join('');

/** Returns the HTML of the guide's article, with the classes of the guide's style sheet. */
export function incaricoGuideHtml(isOpen = false): string {
  const warning = isOpen
    ? ''
    : `<div class="guide-warn"><strong>${escapeHtml(INCARICO_IN_ARRIVO)}</strong></div>`;
  const passi = isOpen ? INCARICO_APERTO.passi : INCARICO_PASSI;
  // Sentences written directly in this template are already HTML and aren't escaped. Some of them
  // depend on `isOpen` as well, to switch between present and future: "autorizzi" or
  // "autorizzerai".
  return `
${warning}
<p class="guide-lead"><strong>Per emettere scontrini elettronici ${isOpen ? 'autorizzi' : 'autorizzerai'}, una volta sola, il fornitore fiscale a trasmettere i corrispettivi all'Agenzia delle Entrate per conto del locale.</strong> Si chiama «incarico» e si conferisce dal cassetto fiscale «Fatture e Corrispettivi». È una tantum, dura 3 anni e lo fa il titolare o il legale rappresentante. L'incarico va ad A-Cube, non a Orvetta.</p>
<p class="guide-where">Area riservata → «Il tuo profilo» → «Incarichi»</p>
<div class="guide-tip"><strong>${escapeHtml(INCARICO_CODICE_FISCALE_LABEL)}</strong>: ${escapeHtml(INCARICO_CODICE_FISCALE)}</div>
<p><strong>Cosa ti serve:</strong> ${escapeHtml(INCARICO_REQUISITI)}</p>
<div class="guide-steps-box"><h3>I passi, una volta sola</h3><ol class="guide-steps">${items(passi)}</ol></div>
<div class="guide-warn"><strong>Attenzione</strong><ul>${items(LASTING_WARNINGS)}</ul></div>
<div class="guide-tip">${isOpen ? 'Finché' : 'Quando la funzione aprirà, finché'} l'incarico non è completo lo scontrino resta «in attesa» e il pannello te lo dice. Con l'incarico attivo ogni pagamento con carta emette lo scontrino da solo.</div>`;
}

/*
 * Lists the path, title and description of the blog index and its articles, built by calling the
 * shared page helper once for each when the module loads. The index takes its description from
 * BLOG_DESCRIPTION in the blog code, so that text is edited there, while the articles have theirs
 * written out here. No call passes the optional fourth argument that the city pages use to set a
 * canonicalPath. The same helper's results are turned into a record by Object.fromEntries for the
 * city pages, so they are key and value pairs.
 */
import { BLOG_DESCRIPTION } from '../blog/platformBlog';
import { page } from './routeMetaEntry';

/**
 * Nothing derives a path from its title, so the two can be changed separately: rewording a title
 * leaves the address alone, but altering a path has to go together with the article it belongs to.
 * A new article needs its own call here, with the full path including /blog/ and the " | Orvetta"
 * ending typed into the title like the others. Keep paths unique. An array accepts a repeated one
 * without complaint, and if the pairs are later gathered with Object.fromEntries, the last one
 * replaces the earlier. Strings containing an apostrophe use double quotes to avoid escaping.
 */
export const BLOG_PAGES = [
  page('/blog', 'Blog | Orvetta', BLOG_DESCRIPTION),
  page(
    '/blog/come-far-ordinare-i-clienti-dal-tavolo-con-qr-code',
    'Come far ordinare i clienti dal tavolo con QR code | Orvetta',
    'Dal QR code sul tavolo alla comanda in cucina: come partire con gli ordini dal telefono del cliente.',
  ),
  page(
    '/blog/menu-digitale-per-ristoranti-guida-completa',
    'Menu digitale per ristoranti: la guida completa | Orvetta',
    "Che cos'è un menu digitale, che cosa deve contenere e come crearlo.",
  ),
  page(
    '/blog/come-aumentare-gli-ordini-nel-tuo-ristorante',
    'Come aumentare gli ordini nel tuo ristorante | Orvetta',
    'Foto, descrizioni e attese più brevi: che cosa aiuta i clienti a ordinare di più.',
  ),
  page(
    '/blog/sito-web-per-ristoranti-come-crearlo-gratis',
    'Sito web per ristoranti: come crearlo gratis | Orvetta',
    "Le pagine che servono al sito di un ristorante e come pubblicarle senza un'agenzia.",
  ),
  page(
    '/blog/print-studio-grafica-stampa-per-ristoranti',
    'Print Studio: grafica e stampa per ristoranti | Orvetta',
    'Come creare menu, tovagliette ed espositori pronti per la tipografia.',
  ),
  page(
    '/blog/prenotazioni-online-per-ristoranti',
    'Prenotazioni online per ristoranti: come iniziare | Orvetta',
    'Come impostare turni e coperti e ricevere le prenotazioni dal tuo sito.',
  ),
  page(
    '/blog/eventi-e-serate-speciali-ristorante',
    'Eventi e serate speciali al ristorante | Orvetta',
    'Come organizzare una serata, darle un menu e farla conoscere.',
  ),
  page(
    '/blog/allergeni-menu-ristorante-normativa-europea',
    'Allergeni nel menu del ristorante: la normativa europea | Orvetta',
    'I 14 allergeni del Regolamento (UE) 1169/2011 e come indicarli nel menu.',
  ),
  page(
    '/blog/gestione-ricette-ristorante-costi-e-margini',
    'Gestione delle ricette: costi e margini del ristorante | Orvetta',
    'Come passare dalla ricetta al costo del piatto e al suo margine.',
  ),
  page(
    '/blog/gestione-staff-ristorante-ruoli-e-permessi',
    'Gestione dello staff del ristorante: ruoli e permessi | Orvetta',
    "Come dare a ogni collaboratore l'accesso che gli serve, e solo quello.",
  ),
  page(
    '/blog/statistiche-ristorante-come-sapere-cosa-vende',
    'Statistiche del ristorante: come sapere cosa vende | Orvetta',
    'I numeri da guardare per capire quali piatti e quali ore rendono di più.',
  ),
  page(
    '/blog/cassa-digitale-e-scontrino-elettronico-ristorante',
    'Cassa digitale e scontrino elettronico al ristorante | Orvetta',
    'Come funzionano la cassa digitale e il documento commerciale in un locale.',
  ),
  page(
    '/blog/come-importare-menu-da-foto-con-ai',
    "Come importare il menu da una foto con l'AI | Orvetta",
    "Come fotografare la carta, controllare ciò che l'AI ha letto e pubblicare.",
  ),
  page(
    '/blog/forum-community-ristoratori',
    'Il forum della community dei ristoratori | Orvetta',
    'Un posto dove chiedere consiglio a chi fa il tuo stesso mestiere.',
  ),
  page(
    '/blog/menu-digitale-multilingua-per-turisti',
    'Menu digitale multilingua per i turisti | Orvetta',
    'Come scegliere le lingue e tradurre piatti e allergeni per gli ospiti stranieri.',
  ),
  page(
    '/blog/come-registrare-e-configurare-il-tuo-locale',
    'Come registrare e configurare il tuo locale | Orvetta',
    "I primi passi su Orvetta, dall'account al menu pubblicato.",
  ),
  page(
    '/blog/guida-alla-dashboard-del-tuo-locale',
    'Guida alla dashboard del tuo locale | Orvetta',
    'Che cosa trovi nella dashboard e come usarla ogni giorno.',
  ),
  page(
    '/blog/scontrino-medio-fatturato-ristorante-export-csv',
    'Scontrino medio e fatturato del ristorante, con export CSV | Orvetta',
    'Come leggere scontrino medio e fatturato ed esportarli per il commercialista.',
  ),
  page(
    '/blog/migrazione-menu-da-foto-csv-carta',
    'Migrare il menu da foto, CSV o carta | Orvetta',
    'Tre modi per portare su Orvetta il menu che hai già.',
  ),
];

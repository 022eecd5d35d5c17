/*
 * Creates a landing page about the digital menu for a given town. `localSeoPage` looks up the
 * display name and weaves it, together with the raw key, into an otherwise fixed record for
 * `landingPage`. The towns differ only in these insertions; the cards about photo import and the
 * AI assistant read the same everywhere.
 */
import { landingPage } from '../LandingPage';
import { CITY_DISPLAY_NAMES, type CityKey } from '../../seo/cityKeys';

/** Creates the page about the digital menu for one town, worded the way people search for it. */
export function localSeoPage(key: CityKey) {
  // Two forms of the town are in use. The key goes into the path, the section id and the title, so
  // `roma` gives `/menu-digitale-roma`, `seo-local-roma` and "Menu digitale roma: …". The display
  // name goes into the eyebrow, lead, cards and closing. Swapping them would change the address or
  // the search wording.
  const city = CITY_DISPLAY_NAMES[key];
  return landingPage({
    path: `/menu-digitale-${key}`,
    describes: ['src/menu', 'src/ordering/table'],
    hero: {
      eyebrow: city,
      title: `Menu digitale ${key}: crea il tuo locale digitale`,
      lead: `Hai un locale a ${city}? Crea il menu e aggiornalo in tempo reale: gli ospiti inquadrano un QR e ordinano dal tavolo. L'importazione da foto con l'AI, il sito vetrina e le prenotazioni sono compresi.`,
    },
    sections: [
      {
        id: `seo-local-${key}`,
        title: `Perché i ristoranti di ${city} scelgono Orvetta`,
        cards: [
          {
            emoji: '📱',
            title: `Un menu digitale per ${city}`,
            desc: `Il menu del tuo locale a ${city} è pronto in pochi minuti. Prezzi e piatti si aggiornano in tempo reale, e non stampi niente.`,
          },
          {
            emoji: '🔗',
            title: 'Un QR code per ogni tavolo',
            desc: `Gli ospiti di ${city} lo inquadrano e vedono il menu del momento, senza app.`,
          },
          {
            emoji: '🍽️',
            title: 'Ordini dal tavolo',
            desc: `Chi è seduto nel tuo locale di ${city} ordina dal telefono: meno errori, più velocità, più incassi.`,
          },
          {
            emoji: '📸',
            title: 'Il menu da una foto',
            desc: "L'AI ne ricava categorie, piatti, prezzi e allergeni. Niente da ricopiare.",
          },
          {
            emoji: '🌐',
            title: 'Un sito che si trova',
            desc: `Chi cerca dove mangiare a ${city} trova una pagina pubblica con menu, prenotazioni e contatti.`,
          },
          {
            emoji: '🤖',
            title: 'Un assistente AI',
            desc: "Aggiungi piatti e tavoli o cerca un'informazione scrivendo in chat, con parole tue.",
          },
        ],
      },
    ],
    related: 'Tutte le funzioni sono nella pagina del [menu digitale](/menu-digitale).',
    closing: { title: `Inizia oggi con il menu digitale per il tuo locale a ${city}` },
  });
}

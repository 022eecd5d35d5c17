/*
 * Holds the catalogue of staff permissions with their Italian texts, and flattens it into one
 * list. The nested table keeps the permissions of a group together for editing, while
 * `PERMISSIONS` repeats the group's name on each entry, so its readers need no nesting. The list
 * is built once, when the module loads. For example, the `BEACH` row becomes an entry with the
 * code `BEACH`, the label `Spiaggia` and the group label `Spiaggia`.
 */
import type { PermissionCode } from '../../src/core/session/staffSession';
import type { PermissionInfo } from '../../src/venue/team/teamModel';

/**
 * The key is the group's label, and the order of groups and rows here becomes the order of
 * `PERMISSIONS`. That works because objects keep text keys in insertion order; a key that looked
 * like a whole number would jump to the front. The compiler rejects a code that `PermissionCode`
 * lacks, but it doesn't notice one that is left out or listed twice, so a new code needs its row
 * added by hand.
 */
const GROUPS: Record<string, [code: PermissionCode, label: string, description: string][]> = {
  Panoramica: [
    ['DASHBOARD', 'Dashboard', 'Andamento e statistiche, email ai clienti, post social e note anonime.'],
  ],
  'Menu e listino': [
    ['MENU_CATEGORIES', 'Categorie', 'Crea e ordina le categorie del menu.'],
    ['MENU_SUBCATEGORIES', 'Sottocategorie', 'Crea e ordina le sottocategorie del menu.'],
    ['MENU_DISHES', 'Listino e menu', "Piatti, prezzi, menu, importazione e menu d'asporto del giorno."],
    ['RECIPES', 'Ricette', 'Le schede ricetta dei piatti.'],
  ],
  'Sala e ordini': [
    ['TABLES', 'Tavoli e sale', 'Tavoli con i loro QR, e sale.'],
    ['RESERVATIONS', 'Prenotazioni', 'Le prenotazioni dei tavoli e la loro pagina sul sito.'],
    ['ORDERS_READ', 'Vedere gli ordini', 'Vede gli ordini e gli asporti in ritiro.'],
    ['ORDERS_TAKE', 'Prendere le comande', 'Prende gli ordini al tavolo.'],
    ['ORDERS_ADVANCE', 'Far avanzare gli ordini', 'Porta gli ordini da uno stato al successivo.'],
    ['ORDERS_MANAGE', 'Gestire gli ordini', 'Usa la pagina Ordini, eliminazione compresa.'],
    ['ORDERS_CASH', 'Cassa', 'Incassa, emette scontrino e fattura, chiude i conti.'],
  ],
  'Magazzino e spese': [
    ['INVENTORY', 'Magazzino', 'Carichi, giacenze, sprechi e rettifiche.'],
    ['EXPENSES', 'Spese', 'Spese generali e documenti dei fornitori.'],
  ],
  'Sito pubblico': [
    ['SITE_BUILDER', 'Sito web', 'Modifica tutte le pagine del sito del locale.'],
    ['EVENTS', 'Eventi', 'Crea e pubblica gli eventi.'],
    ['PRINT_STUDIO', 'Grafica stampa', 'Menu e materiali da stampare.'],
  ],
  Spiaggia: [['BEACH', 'Spiaggia', 'Ombrelloni, noleggi, menu, prenotazioni e ordini dai lettini.']],
  Hotel: [
    ['HOTEL_ROOMS', 'Camere', "Camere e tipologie, canali OTA, impostazioni dell'hotel."],
    ['HOTEL_STAYS', 'Soggiorni', 'Soggiorni, check-in e check-out.'],
    ['HOUSEKEEPING', 'Pulizie', 'Lo stato di pulizia delle camere.'],
    ['HOTEL_CHARGES', 'Conto camera', 'I conti delle camere e i loro addebiti.'],
    [
      'HOTEL_BOOKING',
      'Prenotazioni online',
      "Le prenotazioni online degli ospiti e le impostazioni dell'hotel.",
    ],
  ],
  Strumenti: [
    [
      'AI_CHAT',
      'Assistente AI e documenti',
      "Usa l'assistente; legge, scarica ed elimina i file dell'archivio.",
    ],
    ['GUIDE', 'Guida', 'Legge la guida del pannello.'],
    ['FORUM', 'Forum', 'Legge e scrive nel forum dei titolari.'],
  ],
  Amministrazione: [
    ['RESTAURANT_PROFILE_READ', 'Profilo del locale', 'Apre la scheda del locale, in sola lettura.'],
    [
      'RESTAURANT_SETTINGS',
      'Impostazioni del locale',
      "Salva profilo e impostazioni, PIN, cassa e fasce dell'asporto.",
    ],
    [
      'STAFF_DELETE',
      'Eliminare account',
      "Elimina l'account di un collaboratore, o ne annulla la cancellazione.",
    ],
  ],
};

/** All permissions that a role can grant, in display order. */
export const PERMISSIONS: PermissionInfo[] = Object.entries(GROUPS).flatMap(([groupLabel, entries]) =>
  entries.map(([code, label, description]) => ({ code, label, description, groupLabel })),
);

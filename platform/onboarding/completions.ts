import type { StepId } from '../../src/onboarding/wizard/wizardSteps';
import { storeMenuLanguages } from '../../src/menu/languages/menuLanguages';
import { advise } from '../ai/advice';
import { filledText, listOf, oneOf, orNull, read, readAll, text, flag, matching } from '../kit/fields';
import type { Request, Server } from '../kit/server';
import { menuLocale } from '../menu/menuLocales';
import { readConfig, reservationConfig } from '../reservations/reservationConfig';
import { sitePages } from '../site/site';
import { connectDomain } from '../venue/customDomain';
import { owner, type StaffRequest } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { saveMenuStructure } from './menuStructure';
import { moveTo, readConversation, setCompleted, stepAfter, stepAfterSite } from './progress';
import { saveStructures } from './structures';
import { saveWelcome } from './welcome';

/** The endpoints that complete a step. Each saves the data of its step, and returns the next one. */

type Known = Request & StaffRequest;

const jsonText = (value: unknown, name: string) => {
  const sent = filledText(value, name);
  JSON.parse(sent);
  return sent;
};

const savePage = (pageType: string, field: string) => (request: Known) => {
  const content = readAll(request.body, { [field]: jsonText })[field];
  for (const { id } of sitePages(request.venue).where((page) => page.pageType === pageType))
    sitePages(request.venue).change(id, { content });
};

function saveReservations(request: Known): void {
  const { reservationConfigJson, reservationsPageHeroJson } = readAll(request.body, {
    reservationConfigJson: jsonText,
    reservationsPageHeroJson: jsonText,
  });
  reservationConfig(request.venue).change(readConfig(JSON.parse(reservationConfigJson)));
  savePage('reservations', 'content')({ ...request, body: { content: reservationsPageHeroJson } });
}

function saveSettings({ platform, venue, body }: Known): void {
  const { menuDefaultLocale, menuLocales, ...seo } = readAll(body, {
    menuDefaultLocale: menuLocale,
    menuLocales: listOf(menuLocale),
    seoTitle: text,
    seoDescription: text,
    seoKeywords: text,
  });
  const languages = storeMenuLanguages({ defaultLocale: menuDefaultLocale, extraLocales: menuLocales });
  restaurants(platform).change(venue.id, { ...seo, ...languages });
}

const saveVenueText = (field: 'themeColors' | 'homeContent') => (request: Known) => {
  const { platform, venue, body } = request;
  restaurants(platform).change(venue.id, readAll(body, { [field]: jsonText }));
};

/** An IP address reserved for examples, because the stand-in doesn't serve custom domains. */
const SERVER_IP = '203.0.113.10';

const nothing = () => undefined;

const COMPLETIONS: Record<string, { step: StepId; save: (request: Known) => void }> = {
  'complete-welcome': { step: 'WELCOME', save: saveWelcome },
  'complete-structures': { step: 'STRUCTURES', save: ({ venue, body }) => saveStructures(venue, body) },
  'complete-menu-structure': { step: 'MENU', save: saveMenuStructure },
  'complete-theme': { step: 'THEME', save: saveVenueText('themeColors') },
  'complete-home-page': { step: 'HOME_PAGE', save: saveVenueText('homeContent') },
  'complete-about-page': { step: 'ABOUT_PAGE', save: savePage('about', 'aboutContent') },
  'complete-site-menu-page': { step: 'MENU_PAGE', save: savePage('menu', 'menuPageContent') },
  'complete-contacts-page': { step: 'CONTACTS_PAGE', save: savePage('contacts', 'contactsContent') },
  'complete-reservations-page': { step: 'RESERVATIONS_PAGE', save: saveReservations },
  'complete-rooms-page': { step: 'ROOMS_PAGE', save: savePage('rooms', 'roomsContent') },
  'complete-beach-page': { step: 'BEACH_PAGE', save: savePage('beach', 'beachContent') },
  'complete-settings-page': { step: 'SETTINGS_PAGE', save: saveSettings },
  'complete-roles': { step: 'ROLES', save: nothing },
  'complete-fiscal': { step: 'PAYMENTS', save: nothing },
  'complete-kiosk': { step: 'KIOSK', save: nothing },
  'complete-notifications': { step: 'NOTIFICATIONS', save: nothing },
};

export function completionRoutes(server: Server): void {
  for (const [name, { step, save }] of Object.entries(COMPLETIONS)) {
    server.post(`/api/onboarding/${name}`, owner, (request) => {
      readConversation(request);
      save(request);
      return moveTo(request, stepAfter(request, step), 'Salvato.');
    });
  }

  server.post('/api/onboarding/complete-site-pages', owner, (request) =>
    moveTo(request, stepAfterSite(request), 'Il sito è a posto.'),
  );

  /** If the owner doesn't want payments, or the platform has none yet, the set-up goes on with its last step. */
  server.post('/api/onboarding/complete-payments', owner, (request) => {
    const { proceed = true } = read(request.body, { proceed: flag });
    return moveTo(request, proceed ? stepAfter(request, 'PAYMENTS') : 'COMPLETED', 'Va bene.');
  });

  server.post('/api/onboarding/complete-domain', owner, (request) => {
    const { choice, domain } = readAll(request.body, {
      choice: oneOf('SUBDOMAIN', 'EXISTING', 'NEW'),
      domain: orNull(matching(/^[a-z0-9-]+(\.[a-z0-9-]+)+$/i, 'Questo dominio non è valido.')),
    });
    // A new domain must first be registered by the platform's staff.
    if (choice === 'EXISTING') connectDomain(request.platform, request.venue, domain);
    const said = {
      SUBDOMAIN: "Usi l'indirizzo del portale.",
      EXISTING: `«${domain}» è collegato al tuo sito: presso il tuo gestore imposta un record A verso ${SERVER_IP}.`,
      NEW: `Abbiamo richiesto «${domain}» per te.`,
    }[choice];
    return moveTo(request, 'COMPLETED', said);
  });

  server.post('/api/onboarding/complete-final', owner, (request) => {
    const reply = moveTo(request, 'COMPLETED', 'La configurazione guidata è chiusa.');
    setCompleted(request, true);
    return reply;
  });

  server.post('/api/onboarding/completion-tips-ai', owner, (request) => {
    readAll(request.body, { instructions: filledText });
    const advice = advise(request);
    const lines = advice.slice(0, 4).map(({ title, how }, index) => `${index + 1}. ${title}. ${how}`);
    return {
      assistantMessage: lines.join('\n\n') || 'È tutto a posto: apri il pannello e comincia il servizio.',
    };
  });
}

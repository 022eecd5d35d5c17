/*
 * Gives the demo accounts their consents, the two venues their tax data, and one venue an action
 * log with some history. The log entries are added from the oldest to the newest, so their order
 * agrees with their times.
 */
import type { Demo } from '../../kit/area';
import { DAY } from '../../kit/clock';
import { actionLog } from '../actionLog';
import { noteConsent } from '../consents';
import { staffAccounts } from '../staff';
import { hostTaxData } from '../taxData';

/** Accepts all legal texts and fills in the tax data, so that no gate blocks the demo. */
export function createAccountRecords({ platform, osteria, belvedere }: Demo): void {
  for (const { id } of staffAccounts(platform).all()) {
    for (const text of ['TERMS', 'PRIVACY']) noteConsent(platform, id, text);
  }
  hostTaxData(belvedere).change({ taxSubjectType: 'IMPRESA', businessRegistrationNumber: 'VB-204518' });
  hostTaxData(osteria).change({ taxSubjectType: 'IMPRESA', businessRegistrationNumber: 'RN-318842' });

  // Holds the fields that the entries share. Times count back from the platform clock, so the log
  // looks equally recent whenever the demo is seeded.
  const byOwner = (daysAgo: number) => ({
    quando: new Date(platform.clock.now().getTime() - daysAgo * DAY).toISOString(),
    autore: 'titolare@osteria.example',
    ruolo: 'OWNER',
    canale: 'PANNELLO',
    esito: 'OK',
  });
  const log = actionLog(osteria);
  log.add({
    ...byOwner(240),
    categoria: 'FISCALE',
    azioneDescrizione: 'Partita IVA inserita',
    valoreNuovo: '01234567897',
  });
  // The three invitations lie 90, 70 and 50 days back.
  for (const [index, name] of ['sala', 'cucina', 'cassa'].entries()) {
    log.add({
      ...byOwner(90 - 20 * index),
      categoria: 'ACCOUNT',
      azioneDescrizione: 'Invito spedito',
      oggetto: `${name}@osteria.example`,
    });
  }
  // The channel must come after the spread, because it replaces the shared 'PANNELLO'.
  log.add({
    ...byOwner(3),
    categoria: 'ASSISTENTE',
    canale: 'ASSISTENTE_AI',
    azioneDescrizione: 'Coperto modificato',
    valorePrecedente: '1,50 €',
    valoreNuovo: '2,00 €',
    dettagli: '{"copertoCents":200}',
  });
}

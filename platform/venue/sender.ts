/*
 * Takes a venue through the steps that let it send email from its own address. Progress sits in
 * one record per venue, and `obstacleOf` works out from it the first thing still to be done. The
 * steps change the record and then answer with a newly computed state. Confirming the address
 * starts the record again and mails the second code at once; the domain steps come after that.
 */
import { randomInt } from 'node:crypto';
import type { SenderDnsRecord, SenderReason, SenderState } from '../../src/venue/profile/senderModel';
import { MINUTE } from '../kit/clock';
import { filledText, readAll } from '../kit/fields';
import { sameEmail } from '../kit/passwordCheck';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { fingerprint, hashPassword, isPassword } from '../kit/secrets';
import type { Request, Server } from '../kit/server';
import { venueRecord, type Venue } from '../kit/store';
import { owner, type StaffRequest } from './staff';
import { restaurants } from './venues';

/** A venue's own sender address. It takes a code to confirm it, another from the delivery service, and DNS records. */

interface AwaitedCode {
  proves: 'ownership' | 'provider';
  /**
   * A code counts only while this is still the venue's business email.
   */
  sentTo: string;
  hash: string;
  /**
   * In milliseconds, like `getTime()`.
   */
  until: number;
  attempts: number;
}

/**
 * `proved` holds the confirmed address, not just a yes, so a later change of the business email
 * can be noticed. '' means that none is confirmed.
 */
const NOT_BEGUN = {
  proved: '',
  providerConfirmed: false,
  code: null as AwaitedCode | null,
  domainAskedAt: null as number | null,
  domainAuthenticated: false,
  checkedAt: null as string | null,
};
const senders = venueRecord('sender', NOT_BEGUN);

const CODE_LASTS = 15 * MINUTE;
const ATTEMPTS = 5;
/** There are no real DNS queries: the records count as published this long after the venue received them. */
const DNS_SPREADS_IN = MINUTE;
/** Venues can't publish DNS records for these domains, so a confirmed address is enough. */
const MAIL_PROVIDERS = new Set(['gmail.com', 'outlook.com', 'hotmail.it', 'libero.it', 'virgilio.it']);

const emailOf = (venue: Venue) => restaurants(venue).get(venue.id).businessEmail;
/**
 * Lower case, to match `MAIL_PROVIDERS`. An address without @ gives ''.
 */
const domainOf = (address: string) => address.split('@')[1]?.toLowerCase() ?? '';

/**
 * Returns the first unmet condition, or undefined if the address can be used. The order matters:
 * `demand` compares a step with this single answer, so moving a check changes when steps are
 * allowed.
 */
function obstacleOf(venue: Venue): SenderReason | undefined {
  const email = emailOf(venue);
  const { proved, providerConfirmed, domainAuthenticated } = senders(venue).get();
  if (!email) return 'NESSUN_INDIRIZZO';
  if (!proved) return 'NON_VERIFICATO';
  if (!sameEmail(proved, email)) return 'EMAIL_CAMBIATA';
  if (!providerConfirmed) return 'BREVO_IN_ATTESA';
  // Another venue with the same business email is enough to block this one, whether or not it has
  // confirmed the address.
  if (restaurants(venue).find(({ id, businessEmail }) => id !== venue.id && sameEmail(businessEmail, email)))
    return 'CONDIVISO';
  return domainAuthenticated || MAIL_PROVIDERS.has(domainOf(email)) ? undefined : 'SERVE_DOMINIO_AUTENTICATO';
}

/**
 * The three records share one `presente` flag, so they turn present together.
 */
const dnsRecords = (domain: string, presente: boolean): SenderDnsRecord[] => [
  { tipo: 'TXT', host: domain, valore: `orvetta-code:${fingerprint(domain).slice(0, 24)}`, presente },
  { tipo: 'CNAME', host: `mail._domainkey.${domain}`, valore: 'dkim.mail.orvetta.example', presente },
  { tipo: 'TXT', host: `_dmarc.${domain}`, valore: 'v=DMARC1; p=none', presente },
];

function describe(platform: Platform, venue: Venue): SenderState {
  const email = emailOf(venue);
  const { proved, code, domainAskedAt, domainAuthenticated, checkedAt } = senders(venue).get();
  const motivo = obstacleOf(venue) ?? null;
  const mode = domainAuthenticated ? 'DOMINIO_AUTENTICATO' : 'INDIRIZZO_VERIFICATO';
  // `modalita` stays null while there is an obstacle. The DNS records are for the confirmed
  // address, while `dominio` follows the current email, so the two can differ after a change of
  // email.
  return {
    modalita: motivo ? null : mode,
    indirizzo: email,
    disponibile: true,
    motivo,
    emailAttivita: email,
    verificato: proved !== '',
    codiceInAttesa:
      code?.proves === 'ownership' && code.sentTo === email && code.until > platform.clock.now().getTime(),
    controllatoIl: checkedAt,
    dominio: domainOf(email),
    dominioGestitoDaNoi: false,
    recordDns: domainAskedAt === null ? [] : dnsRecords(domainOf(proved), domainAuthenticated),
  };
}

/**
 * Overwrites any code still waiting, so only the latest one works, with all its attempts and a
 * full 15 minutes.
 */
function mailCode(platform: Platform, venue: Venue, proves: AwaitedCode['proves']): void {
  const sentTo = emailOf(venue) || refuse(409, "Inserisci prima l'email attività e salva il profilo.");
  // The number runs from 0 to 999999 and is padded to six digits: 42 becomes 000042.
  const digits = String(randomInt(1_000_000)).padStart(6, '0');
  const until = platform.clock.now().getTime() + CODE_LASTS;
  // Only the hash is stored; the digits themselves go out in the email.
  senders(venue).change({ code: { proves, sentTo, hash: hashPassword(digits), until, attempts: ATTEMPTS } });
  const name =
    proves === 'ownership' ? 'Il codice per confermare il tuo indirizzo' : "Il codice del servizio d'invio";
  platform.mail.send({ to: sentTo, subject: `${name}: ${digits}`, text: `${digits} vale 15 minuti.` });
}

/**
 * Returns normally only if the code is right. Without a stored code, `code?.proves` is undefined,
 * so the first check refuses and the lines below can rely on `code`.
 */
function spendCode({ platform, venue, body }: Request & StaffRequest, proves: AwaitedCode['proves']): void {
  const typed = readAll(body, { code: filledText }).code;
  const { code } = senders(venue).get();
  if (
    code?.proves !== proves ||
    code.sentTo !== emailOf(venue) ||
    code.until < platform.clock.now().getTime()
  )
    refuse(400, 'Il codice è scaduto: chiedine uno nuovo.');
  // Clearing the code means that it works only once.
  if (isPassword(typed, code.hash)) return void senders(venue).change({ code: null });
  const attempts = code.attempts - 1;
  // Five wrong tries count down 4, 3, 2, 1, 0. At 0 the code is dropped, so even the right digits
  // are then refused as expired.
  senders(venue).change({ code: attempts > 0 ? { ...code, attempts } : null });
  refuse(400, 'Il codice non è giusto.', { attemptsRemaining: attempts });
}

/**
 * Keeps a step from running unless it is the one that the venue needs now.
 */
function demand(venue: Venue, step: SenderReason): void {
  if (obstacleOf(venue) !== step) refuse(409, 'Questo passaggio ora non serve: ricarica la pagina.');
}

export function senderRoutes(server: Server): void {
  const BASE = '/api/restaurant/me/sender';
  // Describes the state after `act` has changed it, so the caller needs no second request.
  const answering = (act: (request: Request & StaffRequest) => void) => (request: Request & StaffRequest) => {
    act(request);
    return describe(request.platform, request.venue);
  };
  const step = (path: string, act: Parameters<typeof answering>[0]) =>
    server.post(BASE + path, owner, answering(act));

  server.get(BASE, owner, ({ platform, venue }) => describe(platform, venue));
  // Overwrites every field, including a code that is still waiting.
  server.delete(
    BASE,
    owner,
    answering(({ venue }) => senders(venue).change(NOT_BEGUN)),
  );

  step('/code', ({ platform, venue }) => mailCode(platform, venue, 'ownership'));
  step('/confirm', (request) => {
    const { platform, venue } = request;
    spendCode(request, 'ownership');
    // `spendCode` has checked that the current email is the one that received the code, so this is
    // the address proved. The reset drops confirmations that belonged to an earlier address. It
    // also clears `code`, so the second code must be mailed after it.
    senders(venue).change({ ...NOT_BEGUN, proved: emailOf(venue) });
    mailCode(platform, venue, 'provider');
  });

  step('/brevo-code', ({ platform, venue }) => {
    demand(venue, 'BREVO_IN_ATTESA');
    mailCode(platform, venue, 'provider');
  });
  step('/brevo-confirm', (request) => {
    spendCode(request, 'provider');
    senders(request.venue).change({ providerConfirmed: true });
  });

  step('/domain', ({ platform, venue }) => {
    demand(venue, 'SERVE_DOMINIO_AUTENTICATO');
    // A repeated request keeps the first time, so asking again doesn't restart the wait.
    senders(venue).change({
      domainAskedAt: senders(venue).get().domainAskedAt ?? platform.clock.now().getTime(),
    });
  });
  step('/check', ({ platform, venue }) => {
    const now = platform.clock.now();
    const { domainAskedAt } = senders(venue).get();
    // Asked at 10:00:00, a check at 10:00:59 gives false and one at 10:01:00 gives true. If the
    // domain was never asked for, the result is false, but the time of the check is still saved.
    const domainAuthenticated = domainAskedAt !== null && now.getTime() >= domainAskedAt + DNS_SPREADS_IN;
    senders(venue).change({ checkedAt: now.toISOString(), domainAuthenticated });
  });
}

/*
 * Takes a new venue from the form to an account that can sign in. The form fetches a signed token,
 * which it needs to ask whether a slug is free, and then posts the registration. This validates
 * the fields, creates the venue and an owner with an unconfirmed address, records the consents and
 * mails a link. Spending that link removes the block on signing in.
 */
import type { Restaurant } from '../../src/venue/restaurant';
import { sanitizeSlugInput, slugFromName } from '../../src/admin/entry/registerModel';
import { DAY, HOUR } from '../kit/clock';
import { emailAddress, filledText, flag, listOf, matching, oneOf, read, readAll, text } from '../kit/fields';
import { mailedLinks } from '../kit/mailedLinks';
import { sameEmail } from '../kit/passwordCheck';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { hashPassword, newSecret, sameText, signature } from '../kit/secrets';
import { anyone, type Server } from '../kit/server';
import { findConsultant, tieVenue } from '../community/consultants/consultants';
import { openSite } from '../site/site';
import { noteConsent, requireBothAccepted } from '../venue/consents';
import { staffAccounts, venueOf } from '../venue/staff';
import { addVenue, restaurants, venueLife } from '../venue/venues';
import { markVerified, newPassword, unverified } from './credentials';

/** Sign-up for new venues. No answer reveals whether an address already has an account. */

const verifications = mailedLinks<{ accountId: number }>('staffVerifications', 2 * DAY);

/** The first parts of the platform's own addresses. */
const RESERVED_SLUGS =
  /^(admin|api|app|blog|cliente|consulente|contatti|eventi|faq|hotel|lidi|loyalty|prenota|privacy|ristoranti|superadmin|terms)$/;

/**
 * Compares the text exactly, so callers must pass a slug that has already been cleaned or
 * validated.
 */
export const isFree = (platform: Platform, slug: string) =>
  !RESERVED_SLUGS.test(slug) && !restaurants(platform).find((venue) => venue.slug === slug);

// A registration token is just its expiry time, signed. After a restart, the form simply requests a new one.
const TOKEN_KEY = newSecret();
/**
 * For an expiry of 5000, the token is "5000." followed by the signature of "5000".
 */
const tokenUntil = (until: number) => `${until}.${signature(String(until), TOKEN_KEY)}`;

/**
 * Needs at least three characters: lower-case letters and digits, with single hyphens only between
 * them. So bar-2 passes, while -bar, bar--2 and ab don't.
 */
export const aSlug = matching(/^(?=.{3})[a-z0-9]+(-[a-z0-9]+)*$/, 'Lo slug non è valido.');
/**
 * Checks only the length, so letters, such as a country prefix, pass as well.
 */
export const aVatNumber = matching(/^.{11,20}$/, 'La partita IVA non è valida.');

function readRegistration(body: unknown) {
  requireBothAccepted(body);
  // The form sends the consultant's code in the field consultantName, so it gets its proper name
  // here.
  const { consultantName: consultantCode, ...form } = readAll(body, {
    email: emailAddress,
    password: newPassword,
    confirmPassword: text,
    restaurantName: filledText,
    slug: aSlug,
    vatNumber: aVatNumber,
    marketingConsent: flag,
    consultantName: text,
  });
  if (form.password !== form.confirmPassword) refuse(400, 'Le password non coincidono.');
  const kind = read(body, {
    businessType: text,
    businessCategories: listOf(oneOf('RISTORAZIONE', 'HOTEL', 'BALNEAZIONE')),
  });
  return { ...form, consultantCode, kind };
}

interface NewVenue {
  email: string;
  restaurantName: string;
  slug: string;
  vatNumber: string;
  marketingConsent: boolean;
  /** The code of the consultant who recruited the venue. */
  consultantCode: string;
  /** Other fields of the venue that are already known. */
  kind: Partial<Omit<Restaurant, 'id'>>;
}

/** Creates the venue and its owner's account, which can't be used until the address is confirmed. */
export function createOwnerWithVenue(platform: Platform, form: NewVenue, passwordHash: string): number {
  const { kind, email, marketingConsent } = form;
  // If no categories are known, both the hotel and the beach features start disabled.
  const { id: venueId } = addVenue(platform, {
    ...kind,
    slug: form.slug,
    name: form.restaurantName,
    vatNumber: form.vatNumber,
    hotelModuleEnabled: kind.businessCategories?.includes('HOTEL') ?? false,
    beachFeatureEnabled: kind.businessCategories?.includes('BALNEAZIONE') ?? false,
  });
  // The venue has to be added first, because venueOf looks it up by its new id.
  openSite(venueOf(platform, venueId));
  venueLife(venueOf(platform, venueId)).change({ registeredAt: platform.clock.now().getTime() });
  // An unknown code doesn't stop the sign-up. The venue just isn't tied to a consultant.
  const consultant = findConsultant(platform, form.consultantCode);
  if (consultant) tieVenue(platform, consultant, venueId);

  const { id: accountId } = staffAccounts(platform).add({
    email,
    passwordHash,
    failedAttempts: 0,
    lockedUntil: 0,
    venueId,
    owner: true,
    roleId: null,
    active: true,
    platformAdmin: false,
    consultant: false,
    marketingConsent,
    onboardingCompleted: false,
    firstLogin: true,
  });
  // This row is what keeps the owner from signing in, because requireVerified looks for it.
  unverified(platform).add({ accountId });
  return accountId;
}

export function signUpRoutes(server: Server): void {
  server.get('/api/auth/registration-token', anyone, ({ platform }) => ({
    token: tokenUntil(platform.clock.now().getTime() + HOUR),
  }));

  server.get('/api/auth/check-slug', anyone, ({ platform, query, header }) => {
    const token = header('X-Registration-Token') ?? '';
    // The expiry is taken from the token itself. Signing it again must give the same token, so a
    // changed time is refused.
    const until = Number(token.split('.')[0]);
    if (!sameText(tokenUntil(until), token) || until < platform.clock.now().getTime())
      refuse(401, 'Il modulo è scaduto.');
    const slug = sanitizeSlugInput(query.slug ?? '');
    if (isFree(platform, slug)) return { available: true, suggestions: [] };
    // The set drops repeated ideas, and at most three free ones are returned. If osteria and
    // osteria-2 are taken and the name also gives osteria, the answer is osteria-3, osteria-4 and
    // osteria-5, provided these are free.
    const ideas = new Set([
      slugFromName(query.restaurantName ?? ''),
      ...[2, 3, 4, 5].map((n) => `${slug}-${n}`),
    ]);
    return {
      available: false,
      suggestions: [...ideas].filter((idea) => idea.length >= 3 && isFree(platform, idea)).slice(0, 3),
    };
  });

  server.get('/api/consultants/validate-code/:code', anyone, ({ platform, params }) =>
    Boolean(findConsultant(platform, params.code)),
  );

  server.post('/api/auth/register', anyone, ({ platform, body }) => {
    const form = readRegistration(body);
    // Checked again, because another venue may have taken the slug since the form asked. It comes
    // before the address is looked up, so this refusal says nothing about accounts.
    if (!isFree(platform, form.slug)) refuse(409, 'Questo slug è già in uso.');
    // Hash the password for a known address, too. Otherwise, the response time would reveal it.
    const passwordHash = hashPassword(form.password);
    const to = form.email;
    if (staffAccounts(platform).find(({ email }) => sameEmail(email, to))) {
      const link = platform.link('/admin/forgot-password');
      platform.mail.send({
        to,
        subject: 'Hai già un account',
        text: `Se non ricordi la password:\n${link}`,
        link,
      });
      // Returns nothing, just like a successful registration. Only the owner of the address learns
      // the difference, by email.
      return;
    }
    const accountId = createOwnerWithVenue(platform, form, passwordHash);
    for (const type of ['TERMS', 'PRIVACY', ...(form.marketingConsent ? ['MARKETING'] : [])])
      noteConsent(platform, accountId, type);
    verifications.send(
      platform,
      { accountId },
      { to, subject: 'Conferma il tuo indirizzo', path: '/admin/verify-email' },
    );
  });

  server.post('/api/auth/verify-email', anyone, ({ platform, body }) => {
    markVerified(
      platform,
      verifications.spend(platform, readAll(body, { token: filledText }).token).accountId,
    );
    return { message: 'Indirizzo confermato. Ora puoi accedere.' };
  });
}

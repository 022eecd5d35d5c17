/*
 * Brings in new venues and new consultants. A signed-in consultant registers an owner together
 * with a venue, and the owner then receives an email link for choosing a password. Applications
 * from the public page are only stored, without creating an account. Both endpoints validate the
 * form first and refuse duplicates before writing anything.
 */
import type { ConsultantApplication } from '../../../src/community/consultants/consultantModel';
import { sendPasswordLink } from '../../admin/credentials';
import { aSlug, aVatNumber, createOwnerWithVenue, isFree } from '../../admin/signUp';
import { emailAddress, filledText, readAll, text } from '../../kit/fields';
import { sameEmail } from '../../kit/passwordCheck';
import { refuse } from '../../kit/refusal';
import { hashPassword, newSecret } from '../../kit/secrets';
import { anyone, type Server } from '../../kit/server';
import { platformTable } from '../../kit/store';
import { staffAccounts } from '../../venue/staff';
import { consultant } from './consultants';

/** Consultants register new venues, and the public page takes applications from new consultants. */

const applications = platformTable<ConsultantApplication & { id: number }>('consultantApplications');

export function recruitingRoutes(server: Server): void {
  server.post('/api/consultant/restaurants/onboard', consultant, (request) => {
    const { platform, body } = request;
    const form = readAll(body, {
      restaurantName: filledText,
      slug: aSlug,
      vatNumber: aVatNumber,
      ownerEmail: emailAddress,
      ownerFirstName: text,
      phone: text,
      address: text,
    });
    const { slug, ownerEmail: email, ownerFirstName, phone, address } = form;
    // Both duplicate checks come before the account is created, so a refusal leaves neither an
    // owner nor a venue behind.
    if (!isFree(platform, slug)) refuse(409, 'Questo slug è già in uso.');
    if (staffAccounts(platform).find((account) => sameEmail(account.email, email)))
      refuse(409, 'Questo indirizzo ha già un account.');
    // The code comes from the signed-in consultant's row, not from the form, so a venue can't be
    // credited to someone else.
    const venue = {
      ...form,
      email,
      marketingConsent: false,
      consultantCode: request.consultant.code,
      kind: { phone, address },
    };
    // Nobody knows this password. The owner gets a link by email to choose their own.
    const id = createOwnerWithVenue(platform, venue, hashPassword(newSecret()));
    // Comes after the creation because the link needs the account's id. The first name may be
    // empty: `Ciao , scegli` then becomes `Ciao, scegli`.
    sendPasswordLink(
      platform,
      { id, email },
      {
        subject: `${form.restaurantName} è su Orvetta`,
        text: `Ciao ${ownerFirstName}, scegli la tua password per entrare nel pannello:`.replace(' ,', ','),
      },
    );
  });

  // Open without a login, since applicants have no account yet.
  server.post('/api/public/consultant/apply', anyone, ({ platform, body }) => {
    const form = readAll(body, {
      firstName: filledText,
      lastName: filledText,
      email: emailAddress,
      phone: filledText,
      vatNumber: aVatNumber,
      companyName: filledText,
    });
    // One application per email address, compared with `sameEmail` as for owners above.
    if (applications(platform).find(({ email }) => sameEmail(email, form.email)))
      refuse(409, 'Candidatura già presente.');
    applications(platform).add(form);
  });
}

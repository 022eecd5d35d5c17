/*
 * Builds the blocks of a venue's contact page from the switches, texts and colours set in the
 * editor. `contactSections` first settles the contact details and their links, then lists the
 * blocks in the order in which they appear, leaving the opening hours, map, social links and form
 * to helpers that get the same visit and page. A block that is switched off or has nothing to show
 * usually becomes an empty string. Texts go through Hono's `html` template, which escapes the
 * strings put into it.
 */
import { html } from 'hono/html';
import { telHref } from '../../src/core/page/contactLinks';
import { trimmedText } from '../../src/core/text/json';
import type { ContactsPageContent } from '../../src/site/contacts/contactsContent';
import { googleMapsSearchUrl, openStreetMapEmbedUrl, toLatLng } from '../../src/site/maps/googleMapsEmbed';
import { googleMapEmbedOf } from '../../src/site/maps/mapEmbed';
import { completeWeek, WEEK_DAY_LABELS, withoutSeconds } from '../../src/venue/weekSchedule';
import { inItaly } from '../kit/clock';
import { reservationConfig } from '../reservations/reservationConfig';
import { postalAddress } from '../venue/geography';
import { nextOpening, openingHours, shiftsOn } from '../venue/openingHours';
import { strip, type SiteVisit } from './pageParts';

/** The contact page as set in its editor. Details that it lacks come from the venue's profile, or are left out. */

export function contactSections(visit: SiteVisit, page: ContactsPageContent) {
  const { restaurant, venue } = visit;
  // The overrides use `||` and not `??`, because a field left empty in the editor must also fall
  // back to the venue's own data.
  const whatsapp = trimmedText(page.detailsWhatsappOverride || reservationConfig(venue).get().whatsappNumber);
  const address = postalAddress(restaurant);
  const own = {
    address: trimmedText(page.detailsAddressOverride || address),
    phone: trimmedText(page.detailsPhoneOverride || restaurant.phone),
    email: trimmedText(page.detailsEmailOverride || restaurant.businessEmail),
    whatsapp,
  };
  const directions = googleMapsSearchUrl(`${restaurant.name}, ${address}`);
  // The links are built even if a detail is missing, and would then be useless, so `line` and
  // `action` check the detail before they use one. WhatsApp links take digits only: "+39 000 111"
  // becomes "39000111".
  const link = {
    phone: telHref(own.phone),
    whatsapp: `https://wa.me/${whatsapp.replace(/\D/g, '')}`,
    email: `mailto:${own.email}`,
  };
  // Returns nothing if the text is empty. That is why the WhatsApp call passes `own.whatsapp &&
  // …`: with the label alone, the text would never be empty and a line without a number would
  // appear.
  const line = (isShown: boolean, text: string, href: string, note: string) =>
    isShown && text ? html`<p><a href="${href}">${text}</a>${note ? ` · ${note}` : ''}</p>` : '';
  // `datum` is only tested and never shown. It keeps out buttons whose detail is missing, such as
  // a call button without a phone number.
  const action = (isShown: boolean, datum: string, href: string, label: string) =>
    isShown && datum ? html`<a class="button" href="${href}">${label}</a>` : '';

  // The text colour of the details applies only together with a background colour, so a colour
  // chosen for a dark background can't end up on the default one. The form needs the venue's email
  // address, because that is where its messages go. In the legal line, `filter(Boolean)` drops the
  // parts that are off or empty, so the separator appears only between two real ones.
  return [
    page.introEnabled && page.introText
      ? strip(['', page.introTextColor], html`<p>${page.introText}</p>`)
      : '',
    page.quickActionsEnabled
      ? strip(
          [page.quickActionsBgColor, page.quickActionsTextColor, page.quickActionsAccentColor],
          [
            action(page.quickActionsCallEnabled, own.phone, link.phone, 'Chiama'),
            action(page.quickActionsWhatsappEnabled, own.whatsapp, link.whatsapp, 'WhatsApp'),
            action(page.quickActionsDirectionsEnabled, own.address, directions, 'Indicazioni stradali'),
            action(page.quickActionsEmailEnabled, own.email, link.email, 'Scrivi'),
          ],
        )
      : '',
    strip(
      [page.detailsBgColor, page.detailsBgColor && page.addressTextColor, page.detailsAccentColor],
      [
        page.detailsEnabled
          ? html`<h3>${page.detailsAddressTitle}</h3>
              <p>${page.detailsShowAddress ? own.address : ''}</p>
              <p>${page.detailsDirectionsEnabled ? page.detailsDirectionsText : ''}</p>
              <h3>${page.detailsContactTitle}</h3>
              ${line(page.detailsShowPhone, own.phone, link.phone, page.detailsPhoneNote)}
              ${line(page.detailsShowWhatsapp, own.whatsapp && `WhatsApp ${own.whatsapp}`, link.whatsapp, page.detailsWhatsappNote)}
              ${line(page.detailsShowEmail, own.email, link.email, page.detailsEmailNote)}`
          : '',
        page.hoursEnabled ? hours(visit, page) : '',
      ],
    ),
    strip([page.mapBgColor, page.mapTextColor, page.mapAccentColor], map(visit, page, directions)),
    page.socialEnabled ? social(visit, page) : '',
    page.contactFormEnabled && restaurant.businessEmail ? form(visit, page) : '',
    strip(
      [page.legalBgColor, page.legalTextColor],
      html`<p>${[page.legalShowAddress && address, page.legalExtraText].filter(Boolean).join(' · ')}</p>`,
    ),
  ];
}

function hours({ venue, now }: SiteVisit, page: ContactsPageContent) {
  const { days } = openingHours(venue).get();
  // Show the note even if the opening hours were never entered.
  if (days.length === 0 && !page.hoursNote) return '';
  // An empty week hides both the table and the status, leaving the title and the note. Otherwise
  // `completeWeek` would list days that nobody entered.
  const week = days.length > 0 ? completeWeek(days) : [];
  // Times are compared as text, which works because they have the form "HH:MM" with leading zeros.
  // A shift ending at 14:30 counts as closed at 14:30 exactly, but one ending at 23:59 still
  // counts as open during that last minute.
  const present = inItaly(now);
  // A shift that goes on after midnight is stored as two, and the first one ends at 23:59.
  const isOpen = shiftsOn(venue, present.day)?.some(
    ({ startTime, endTime }) => startTime <= present.time && (present.time < endTime || endTime === '23:59'),
  );
  // Used only in the closed status. If no next opening is found, `filter` removes the second part
  // and the text is just "Chiuso adesso".
  const opens = nextOpening(venue, present);
  const status = isOpen
    ? 'Aperto adesso'
    : ['Chiuso adesso', opens && `apre ${opens}`].filter(Boolean).join(' · ');
  // A day that is switched off may still have shifts stored, so both conditions are checked. Two
  // shifts are written as "12:00–14:30 · 19:00–23:00".
  const written = ({ enabled, shifts }: (typeof week)[number]) =>
    enabled && shifts.length > 0
      ? shifts
          .map((shift) => `${withoutSeconds(shift.startTime)}–${withoutSeconds(shift.endTime)}`)
          .join(' · ')
      : 'Chiuso';
  return html`<h3>${page.hoursTitle}</h3>
    ${page.hoursShowStatus && week.length > 0 ? html`<p><b>${status}</b></p>` : ''}
    <table>
      ${week.map(
        (day) =>
          html`<tr>
            <th align="left">${WEEK_DAY_LABELS[day.dayOfWeek]}</th>
            <td>${written(day)}</td>
          </tr>`,
      )}
    </table>
    <p>${page.hoursNote}</p>`;
}

/** The map is in a collapsed element, so the map service gets no request until the visitor opens it. */
function map({ restaurant }: SiteVisit, page: ContactsPageContent, directions: string) {
  const pin = toLatLng(restaurant.latitude, restaurant.longitude);
  // The venue's coordinates give a second map that needs no Google embed. It is shown when the
  // editor's map is off or can't be embedded, provided that the pin is enabled and the coordinates
  // are usable.
  const own = page.mapPinEnabled && pin ? openStreetMapEmbedUrl(pin.lat, pin.lng) : undefined;
  const shown = (page.mapEnabled && googleMapEmbedOf(page)) || own;
  // Filled only if the editor's map is on but can't be embedded. The link below then opens that
  // place in Google Maps; in all other cases it leads to the directions.
  const place = page.mapEnabled && !googleMapEmbedOf(page) ? page.mapResolvedUrl : '';
  return [
    shown
      ? html`<details>
          <summary>Mostra la mappa</summary>
          <iframe src="${shown}" title="Mappa" loading="lazy" width="100%" height="320"></iframe>
        </details>`
      : '',
    page.mapDirectionsLinkEnabled && (place || postalAddress(restaurant))
      ? html`<p>
          <a href="${place || directions}">${place ? 'Apri in Google Maps' : 'Indicazioni stradali'}</a>
        </p>`
      : '',
  ];
}

export const socialLinks = (restaurant: SiteVisit['restaurant']) =>
  [
    ['Facebook', restaurant.socialFacebookUrl],
    ['Instagram', restaurant.socialInstagramUrl],
    ['TikTok', restaurant.socialTiktokUrl],
  ].filter(([, url]) => /^https?:\/\//.test(url ?? ''));

function social({ restaurant }: SiteVisit, page: ContactsPageContent) {
  const links = socialLinks(restaurant);
  // Without any usable link the whole block is left out, so its title never stands alone.
  if (links.length === 0) return '';
  return strip(
    [page.socialBgColor, page.socialTextColor, page.socialAccentColor],
    html`<small>${page.socialEyebrow}</small>
      <h3>${page.socialTitle}</h3>
      ${links.map(([name, url]) => html`<a class="button" href="${url}">${name}</a>`)}`,
  );
}

/** Messages are sent to the venue's email address. */
const form = ({ query }: SiteVisit, page: ContactsPageContent) =>
  strip(
    [page.contactFormBgColor, page.contactFormTextColor, page.contactFormAccentColor],
    html`<h3 id="scrivici">${page.contactFormTitle}</h3>
      <p role="status">${query.inviato ? 'Messaggio inviato.' : page.contactFormText}</p>
      <form method="post" enctype="multipart/form-data">
        <label>Nome<br /><input name="name" maxlength="100" required /></label>
        <label>Email<br /><input name="email" type="email" maxlength="200" required /></label>
        <label>Messaggio<br /><textarea name="message" rows="5" maxlength="4000" required></textarea></label>
        <button style="padding:.6rem;font:inherit">${page.contactFormButtonText || 'Invia messaggio'}</button>
      </form>`,
  );

/*
 * Renders the part of a venue's page that needs the loaded details, from amenities and dishes to
 * opening hours and address. The exported component hands its sections their share of the details,
 * and a section without data returns null, so that no heading stands alone. The lists are read
 * without a guard, which relies on fetchClientePlace having turned them into arrays.
 */
import type { ReactNode } from 'react';
import { telHref } from '../../core/page/contactLinks';
import { formatPrice } from '../../core/text/money';
import { Photo } from '../../ui/images/Photo';
import { WEEK_DAY_LABELS } from '../../venue/weekSchedule';
import type { PlaceDetail } from './clientePlace';
import { BadgeChips } from './placeMarks';
import { badgesOf } from './placeSummary';

/** Accepts any text, because the server's names of days aren't validated. */
export const WEEKDAY_LABELS: Record<string, string> = WEEK_DAY_LABELS;

/** The lower half of a venue's page. Empty sections are left out. */
export function PlaceSections({ place }: { place: PlaceDetail }) {
  return (
    <>
      <Labels title="Dotazioni" labels={place.hotelAmenities} />
      <Dishes dishes={place.showcaseDishes} />
      <Labels title="Nel menu" labels={place.menuCategories} />
      <Hours days={place.openingHours} />
      <Whereabouts place={place} />
      {place.hotelCin && <p className="xs soft">Codice identificativo nazionale (CIN): {place.hotelCin}</p>}
    </>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="bk-place__section">
    <h2>{title}</h2>
    {children}
  </section>
);

/**
 * No limit is passed to badgesOf, so the whole list is shown, unlike the shortened lists of badges
 * at the top of the page.
 */
function Labels({ title, labels }: { title: string; labels: string[] }) {
  if (labels.length === 0) return null;
  return (
    <Section title={title}>
      <BadgeChips badges={badgesOf(labels, 'quiet')} />
    </Section>
  );
}

function Dishes({ dishes }: { dishes: PlaceDetail['showcaseDishes'] }) {
  if (dishes.length === 0) return null;
  // A price of 0 is still printed, while null leaves the price out.
  return (
    <Section title="Qualche piatto">
      <ul className="bk-dishes">
        {dishes.map(({ id, name, imageUrl, priceCents }) => (
          <li key={id}>
            <Photo className="bk-dishes__photo" src={imageUrl} loading="lazy">
              <span className="bk-dishes__photo" aria-hidden="true">
                ✦
              </span>
            </Photo>
            <strong>{name}</strong>
            {typeof priceCents === 'number' && <span className="num soft">{formatPrice(priceCents)}</span>}
          </li>
        ))}
      </ul>
    </Section>
  );
}

function Hours({ days }: { days: PlaceDetail['openingHours'] }) {
  if (days.length === 0) return null;
  // Shifts from 12:00 to 15:00 and from 19:00 to 23:00 give "12:00–15:00 · 19:00–23:00". A day
  // without shifts joins to an empty text and reads "chiuso". A day missing from the labels
  // appears under the server's own name.
  return (
    <Section title="Orari">
      <dl className="bk-hours">
        {days.map(({ dayOfWeek, shifts }) => (
          <div key={dayOfWeek}>
            <dt>{WEEKDAY_LABELS[dayOfWeek] ?? dayOfWeek}</dt>
            <dd className="num">
              {shifts.map(({ start, end }) => `${start}–${end}`).join(' · ') || 'chiuso'}
            </dd>
          </div>
        ))}
      </dl>
    </Section>
  );
}

function Whereabouts({ place: { address, postalCode, city, province, phone } }: { place: PlaceDetail }) {
  // "20121", "Milano" and "MI" give "20121 Milano (MI)". Missing parts are filtered out before
  // joining, so they leave neither double spaces nor empty brackets.
  const town = [postalCode, city, province && `(${province})`].filter(Boolean).join(' ');
  if (!address && !town && !phone) return null;
  return (
    <Section title="Dove">
      <address className="bk-address">
        <div>
          {address && <p>{address}</p>}
          {town && <p className="soft">{town}</p>}
        </div>
        {phone && (
          <a className="button button--line" href={telHref(phone)}>
            Chiama {phone}
          </a>
        )}
      </address>
    </Section>
  );
}

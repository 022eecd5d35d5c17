/*
 * Shows the venue's profile as names and values, without any inputs. The venue first passes
 * through toProfile, which replaces absent texts and lists with empty ones, so the facts can be
 * built without checking each field for null. Category and cuisine codes are turned into labels
 * through their vocabularies. Facts then leaves out the rows that have no value, so a sparse
 * profile gives a short list.
 */
import type { ReactNode } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { isWebAddress } from '../../core/text/webAddress';
import { ExternalLink } from '../../ui/ExternalLink';
import { BUSINESS_CATEGORIES } from '../businessTypes';
import { useCuisineTypes } from '../cuisineTypes';
import type { Restaurant } from '../restaurant';
import { toProfile } from './profileModel';
import { NETWORKS } from './SocialFields';
import '../../styles/venue/venue-profile.css';

/** The profile for members who may not change it. */
export function ProfileToRead({ venue }: { venue: Restaurant }) {
  const profile = toProfile(venue);
  // Filtering the vocabulary, instead of mapping the stored codes, gives the vocabulary's order
  // and drops codes it doesn't know. With the options A, B, C and the stored codes C, A, X, the
  // result is A, C. The categories below work the same way.
  const cuisines = useCuisineTypes().options.filter(({ code }) => profile.cuisineTypes.includes(code));
  const categories = BUSINESS_CATEGORIES.filter(({ code }) => profile.businessCategories.includes(code));
  // The linked municipality's name takes precedence; the city field is used when no municipality
  // name is present.
  const town = venue.geoMunicipality?.denominazione ?? venue.city;
  const names = (list: { label: string }[]) => list.map(({ label }) => label).join(', ');
  // Text that isn't a web address is still shown, but not as something to click.
  const link = (address: string) =>
    isWebAddress(address) ? <ExternalLink href={address}>{address}</ExternalLink> : address;

  // Empty address parts are removed before joining, so a street and a town without a postal code
  // give "street, town" and no doubled comma. The phone uses && so that an empty number stays an
  // empty string instead of becoming a link without text. The Fact return type makes TypeScript
  // treat each network's pair as a tuple and not as a loose array.
  return (
    <section className="card venue-profile__facts">
      <p className="help">
        Puoi leggere il profilo del locale. Per modificarlo serve il permesso «Impostazioni del locale»:
        chiedilo al titolare.
      </p>
      {profile.logoUrl && <img src={platformFile(profile.logoUrl)} alt="Logo ristorante" />}
      <Facts
        facts={[
          ['Nome', profile.name],
          ['Cosa gestisci', names(categories)],
          ['Tipi di attività', profile.businessType],
          ['Tipi di cucina', names(cuisines)],
          ['Descrizione', profile.description],
          ['Indirizzo', [profile.address, profile.postalCode, town].filter(Boolean).join(', ')],
          ['Telefono', profile.phone && <a href={`tel:${profile.phone}`}>{profile.phone}</a>],
          ['Email attività', profile.businessEmail],
          ['Partita IVA', profile.vatNumber],
          ['Ragione sociale', profile.ragioneSociale],
          ...NETWORKS.map(({ name, field }): Fact => [name, link(profile[field])]),
          ['Scheda Google Business', link(profile.googleBusinessUrl)],
        ]}
      />
    </section>
  );
}

type Fact = [name: string, value: ReactNode];

/**
 * The filter tests for a truthy value. A React element is an object and passes even if it displays
 * nothing, so whoever builds the facts has to return an empty string for an empty value before
 * wrapping it. The names serve as keys and must therefore differ from each other.
 */
const Facts = ({ facts }: { facts: Fact[] }) => (
  <dl>
    {facts
      .filter(([, value]) => value)
      .map(([name, value]) => (
        <div key={name}>
          <dt>{name}</dt>
          <dd>{value}</dd>
        </div>
      ))}
  </dl>
);

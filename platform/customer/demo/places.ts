/*
 * Fills the demo with generated eateries, lodgings and beach clubs, and gives the three complete
 * venues a place on the map. Choices are computed from a running index with remainders instead of
 * random numbers. `listPlaces` drives it: `addEatery`, `addLodging` and `addBeach` describe their
 * kind of venue, `addPlace` stores it with the values that all kinds share, and they then add the
 * offer to the venue that it returns.
 */
import type { Restaurant } from '../../../src/venue/restaurant';
import { WEEK_DAYS } from '../../../src/venue/weekSchedule';
import { hotelCin } from '../../hotel/settings';
import { HOTEL_AMENITIES, ROOM_AMENITIES } from '../../hotel/vocabularies';
import type { Demo } from '../../kit/area';
import type { Platform } from '../../kit/platform';
import type { Venue } from '../../kit/store';
import { coverPicture, dishPicture, scenePicture } from '../../media';
import { sitePages } from '../../site/site';
import { folded } from '../../venue/geography';
import { townNamed, towns, type Town } from '../../venue/italy';
import { openingHours } from '../../venue/openingHours';
import { venueOf } from '../../venue/staff';
import { addVenue, restaurants } from '../../venue/venues';
import { declaredOffer } from '../listings';
import {
  BEACH_NAMES,
  BEACH_PICTURES,
  BEACH_SAYINGS,
  CITIES,
  COAST,
  EATERIES,
  LODGING_PICTURES,
  LODGINGS,
  NAMES,
  STREETS,
} from './placeKinds';

/** About 300 venues all over Italy, to make lists, pages and distances realistic. They are the same on every start. */

const EATERY_COUNT = 185;
const LODGING_COUNT = 70;

/**
 * Goes round the list: index 9 in a list of 7 gives entry 2. The list must not be empty.
 */
const pick = <Item>(items: readonly Item[], index: number) => items[index % items.length] as Item;

/** Scenes have the name of their file, dishes the one on the menu. */
const picture = (name: string) => (/^[a-z]/.test(name) ? scenePicture(name) : coverPicture(name));

/** The large cities come first and twice. The other towns follow in an order that keeps them far apart. */
const townFor = (index: number) =>
  index < 2 * CITIES.length ? townNamed(pick(CITIES, index)) : pick(towns, index * 37);

/** Returns the first `always` codes, and every third of the others. */
const someCodes = (vocabulary: { code: string }[], always: number, index: number) =>
  vocabulary.filter((_, place) => place < always || (place + index) % 3 === 0).map(({ code }) => code);

function addPlace(
  platform: Platform,
  index: number,
  town: Town,
  fields: Pick<Restaurant, 'name'> & Partial<Restaurant>,
): Venue {
  // Each run of other characters becomes one hyphen: `pizzeria il glicine napoli` gives
  // `pizzeria-il-glicine-napoli`.
  const named = folded(`${fields.name} ${town.denominazione}`).replace(/[^a-z0-9]+/g, '-');
  // If an earlier venue already has this slug, the index is added to tell them apart.
  const slug = restaurants(platform).find((other) => other.slug === named) ? `${named}-${index}` : named;
  const takesCards = index % 3 !== 1;
  // Moves each place by up to 0.006 degrees of latitude and 0.005 of longitude, so that venues in
  // one town don't all sit on the same point. `fields` is spread last, so a caller can override
  // the shared values.
  const { id } = addVenue(platform, {
    slug,
    searchable: true,
    address: `${pick(STREETS, index)} ${1 + ((index * 7) % 90)}`,
    geoMunicipalityId: town.id,
    latitude: town.lat + ((index % 7) - 3) / 500,
    longitude: town.lng + ((index % 5) - 2) / 400,
    stripeConnectOnboarded: takesCards,
    stripeConnectPaymentsEnabled: takesCards,
    ...fields,
  });
  const venue = venueOf(platform, id);
  sitePages(venue).add({ slug: 'home', title: 'Home' });
  // One index in four gets no booking link, and one in six asks for a deposit.
  declaredOffer(venue).change({
    booking: index % 4 === 3 ? null : { kind: 'EXTERNAL', href: `https://${slug}.example/prenota` },
    depositRequired: index % 6 === 4,
  });
  return venue;
}

const LUNCH_AND_DINNER = [
  { startTime: '12:00', endTime: '14:30' },
  { startTime: '19:00', endTime: '23:00' },
];

function addEatery(platform: Platform, index: number): void {
  const kind = pick(EATERIES, index);
  // Counts full passes over the kinds. Index 17 is a `Trattoria` in round 2, so it takes the first
  // description again and the third dish as its logo.
  const round = Math.floor(index / EATERIES.length);
  const names = Object.keys(kind.dishes);
  const venue = addPlace(platform, index, townFor(index), {
    name: `${kind.prefix} ${pick(NAMES, index)}`,
    businessType: kind.type,
    businessCategories: ['RISTORAZIONE'],
    description: pick(kind.says, round),
    cuisineTypes: kind.cuisines,
    logoUrl: dishPicture(pick(names, round)),
    photos: [
      scenePicture(round % 2 ? 'aperitivo-in-terrazza' : 'sala'),
      ...names.slice(0, 2).map(coverPicture),
    ],
    ayceEnabled: kind.ayce !== undefined,
    aycePrice: kind.ayce ?? null,
    romanaBillEnabled: index % 5 < 2,
    fiscalEnabled: index % 7 < 4,
  });
  // Rounding is needed because a price times 100 may miss the whole cent in floating point.
  declaredOffer(venue).change({
    dishes: Object.entries(kind.dishes).map(([name, euros]) => ({
      name,
      priceCents: Math.round(euros * 100),
    })),
  });
  // Closes one of the first three days of `WEEK_DAYS` in turn: index 4 drops the day at position
  // 1.
  const openDays = WEEK_DAYS.filter((_, day) => day !== index % 3);
  openingHours(venue).change({
    days: openDays.map((dayOfWeek) => ({ dayOfWeek, enabled: true, shifts: LUNCH_AND_DINNER })),
  });
}

function addLodging(platform: Platform, index: number): void {
  const kind = pick(LODGINGS, index);
  // Puts every third lodging in one of the towns that have beach clubs.
  const byTheSea = index % 3 === 1;
  const town = byTheSea ? townNamed(pick(COAST, index)) : townFor(index);
  const venue = addPlace(platform, index, town, {
    name: `${kind.prefix} ${pick(NAMES, index + 11)}`,
    businessType: kind.type,
    businessCategories: kind.prefix === 'Tenuta' ? ['HOTEL', 'RISTORAZIONE'] : ['HOTEL'],
    description: kind.says,
    hotelAmenities: someCodes(HOTEL_AMENITIES, 1, index),
    logoUrl: picture(pick(LODGING_PICTURES, index + 1)),
    photos: LODGING_PICTURES.slice(0, 3).map(picture),
  });
  // Index 9 is a `Villino`: 52 euros plus 2 × 4 make 60, so 6000 cents. Its second room costs 9500
  // cents and sleeps 6.
  const nightlyPriceCents = (kind.fromEuros + (index % 7) * 4) * 100;
  const amenities = someCodes(ROOM_AMENITIES, 3, index);
  declaredOffer(venue).change({
    rooms: [
      { nightlyPriceCents, capacity: 2, amenities },
      { nightlyPriceCents: nightlyPriceCents + 3500, capacity: 2 + (index % 5), amenities },
    ],
  });
  // The index makes the code differ from one lodging to the next, even in the same town.
  hotelCin(venue).change({
    cin: `IT${String(town.id).padStart(6, '0')}A1DEMO${String(index).padStart(4, '0')}`,
  });
}

function addBeach(platform: Platform, index: number): void {
  // Of every five indexes in a row, one beach club is also listed as a restaurant and one as a
  // hotel.
  const others = pick<Restaurant['businessCategories']>([[], ['RISTORAZIONE'], [], [], ['HOTEL']], index);
  const venue = addPlace(platform, index, townNamed(pick(COAST, index)), {
    name: `${index % 2 ? 'Stabilimento' : 'Spiaggia'} ${pick(BEACH_NAMES, index)}`,
    businessType: 'Stabilimento balneare',
    businessCategories: ['BALNEAZIONE', ...others],
    description: pick(BEACH_SAYINGS, index),
    logoUrl: picture(pick(BEACH_PICTURES, index + 1)),
    photos: BEACH_PICTURES.slice(0, 3).map(picture),
  });
  // Index 3 gives 40 + 7 × 10 = 110 umbrellas, 16 + 4 × 4 = 32 euros a day and at most 2
  // `lettini`.
  declaredOffer(venue).change({
    umbrellaCount: 40 + ((index * 13) % 16) * 10,
    minDailyPriceCents: (16 + ((index * 5) % 11) * 4) * 100,
    maxLettini: 2 + (index % 3),
  });
}

/**
 * The three complete venues must already exist, because their records are only changed here.
 */
export function listPlaces({ platform, osteria, belvedere, lido }: Demo): void {
  for (const [venue, name] of [
    [osteria, 'Rimini'],
    [belvedere, 'Stresa'],
    [lido, 'Alghero'],
  ] as const) {
    const { id, lat, lng } = townNamed(name);
    restaurants(platform).change(venue.id, {
      searchable: true,
      geoMunicipalityId: id,
      latitude: lat,
      longitude: lng,
    });
  }

  for (let index = 0; index < EATERY_COUNT; index += 1) addEatery(platform, index);
  for (let index = 0; index < LODGING_COUNT; index += 1) addLodging(platform, index);
  // The first town gets three beach clubs, which is enough for a page of its own.
  for (const index of [...COAST.keys(), COAST.length, 2 * COAST.length]) addBeach(platform, index);
}

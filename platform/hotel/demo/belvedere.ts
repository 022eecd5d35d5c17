/*
 * Fills the demo venue with a hotel: age bands, room types, season prices, rooms, settings and a
 * channel manager account. The constants hold the data, and furnishBelvedere writes it to the
 * tables in order of dependence. Age bands come first, because the guest limits of a room type
 * store a band's id. A room type comes before its seasons and rooms, because both store the type's
 * id. The rows go straight into the tables, past the checks in the API routes, so the constants
 * have to keep those rules themselves.
 */
import type { GuestAgeBandBody, HotelRoom } from '../../../src/hotel/hotelModel';
import { hangPictures } from '../../demo/pictures';
import type { Demo } from '../../kit/area';
import { fingerprint } from '../../kit/secrets';
import type { Venue } from '../../kit/store';
import { restaurants } from '../../venue/venues';
import { channelAccounts } from '../channelManager';
import { guestAgeBands, hotelRooms, ratePeriods, roomTypes, type StoredRoomType } from '../house';
import { hotelCin, hotelPaymentConfig } from '../settings';

/**
 * Each band spreads these values first and then overrides what differs, so the spread has to stay
 * at the start of the object.
 */
const PAYS_NOTHING = {
  pricingMode: 'INCLUDED',
  priceValue: 0,
  freeQuantity: 0,
  countsTowardCapacity: true,
} as const;

/**
 * The ages 0 to 2, 3 to 11, and 12 upwards leave no gap and don't overlap. A band's position in
 * this list becomes its displayOrder.
 */
const BANDS: Omit<GuestAgeBandBody, 'displayOrder'>[] = [
  { ...PAYS_NOTHING, label: 'Adulti', minAge: 12, maxAge: null },
  { ...PAYS_NOTHING, label: 'Bambini', minAge: 3, maxAge: 11, pricingMode: 'PERCENT', priceValue: 20 },
  { ...PAYS_NOTHING, label: 'Neonati', minAge: 0, maxAge: 2, countsTowardCapacity: false },
];

const IN_EVERY_ROOM = ['ARIA_CONDIZIONATA', 'WIFI', 'TV'];

interface DemoType extends Pick<
  StoredRoomType,
  'name' | 'capacity' | 'nightlyPriceCents' | 'description' | 'amenities' | 'beds' | 'view'
> {
  picture: string;
  /**
   * Becomes the maxCount for the band labelled "Bambini" in the type's guest limits.
   */
  mostChildren: number;
  /** The last digits of the room numbers. They are the same on each floor. */
  doors: string[];
}

/**
 * Two types can't share a door, because addRooms doesn't look for duplicate room numbers. The ten
 * doors, 01 to 10, make thirty rooms on three floors.
 */
const TYPES: DemoType[] = [
  {
    name: 'Singola',
    capacity: 1,
    nightlyPriceCents: 7500,
    description: 'Raccolta e silenziosa, affacciata sul giardino delle camelie.',
    amenities: ['DOCCIA', 'SCRIVANIA'],
    beds: [{ type: 'FRANCESE', count: 1 }],
    view: 'GIARDINO',
    picture: 'camera-singola',
    mostChildren: 0,
    doors: ['01', '02'],
  },
  {
    name: 'Doppia vista lago',
    capacity: 3,
    nightlyPriceCents: 13_000,
    description: 'Un balcone sulle isole Borromee, e un divano letto per chi viaggia con un bambino.',
    amenities: ['MINIBAR', 'BALCONE', 'DOCCIA'],
    beds: [
      { type: 'MATRIMONIALE', count: 1 },
      { type: 'DIVANO', count: 1 },
    ],
    view: 'LAGO',
    picture: 'camera',
    mostChildren: 1,
    doors: ['03', '04', '05', '06', '07'],
  },
  {
    name: 'Familiare',
    capacity: 4,
    nightlyPriceCents: 17_500,
    description: 'Due ambienti comunicanti, con la finestra sul Mottarone.',
    amenities: ['MINIBAR', 'VASCA', 'CULLA'],
    beds: [
      { type: 'MATRIMONIALE', count: 1 },
      { type: 'SINGOLO', count: 2 },
    ],
    view: 'MONTAGNA',
    picture: 'camera-familiare',
    mostChildren: 3,
    doors: ['08', '09'],
  },
  {
    name: 'Suite Borromea',
    capacity: 2,
    nightlyPriceCents: 26_000,
    description: "La camera d'angolo: salotto, vasca e il tramonto sul lago.",
    amenities: ['MINIBAR', 'BALCONE', 'VASCA', 'CASSAFORTE', 'BOLLITORE'],
    beds: [{ type: 'KING', count: 1 }],
    view: 'LAGO',
    picture: 'camera-suite',
    mostChildren: 1,
    doors: ['10'],
  },
];

/**
 * Month and day only: addSeasons puts the same year before both dates, so a season can't run past
 * 31 December. Both dates belong to the season, and the seasons must not share a day.
 */
const SEASONS = [
  { name: 'Fioritura', from: '04-15', to: '05-31', rise: 1.2 },
  { name: 'Alta stagione', from: '07-01', to: '08-31', rise: 1.4 },
  { name: 'Natale', from: '12-23', to: '12-31', rise: 1.2 },
];

/** Rooms with a status or note of their own. All others are available and clean. */
const ROOMS_OF_NOTE: Record<string, Partial<HotelRoom>> = {
  103: { notes: 'Bagno senza barriere' },
  106: { status: 'CLEANING', housekeepingStatus: 'CLEANING' },
  202: { status: 'CLEANING', housekeepingStatus: 'DIRTY' },
  210: { housekeepingStatus: 'INSPECTED' },
  307: { status: 'OUT_OF_ORDER', housekeepingStatus: 'DIRTY', notes: 'Si rifà la doccia' },
  310: { housekeepingStatus: 'INSPECTED' },
};

/** The demo hotel's account at the channel manager. You can connect it yourself, with this code and key. */
export const DEMO_CHANNEL = { lcode: '1402718', key: 'belvedere-demo' };

/**
 * The occupancies follow the capacities in TYPES, in the same order: 1, 3, 4 and 2.
 */
const CHANNEL_ROOMS = [
  { remoteRoomId: '58201', name: 'Single Garden', occupancy: 1 },
  { remoteRoomId: '58202', name: 'Double Lake View', occupancy: 3 },
  { remoteRoomId: '58203', name: 'Family Room', occupancy: 4 },
  { remoteRoomId: '58204', name: 'Suite', occupancy: 2 },
];

/** Adds thirty rooms on three floors, with the seasons of this year and the next. */
export function furnishBelvedere({ platform, belvedere: venue }: Demo): void {
  const bands = BANDS.map((band, displayOrder) => guestAgeBands(venue).add({ ...band, displayOrder }));
  // The label has to match the one in BANDS. If it didn't, this list would be empty and the room
  // types would get no guest limits.
  const children = bands.filter(({ label }) => label === 'Bambini');
  const year = platform.clock.now().getFullYear();

  // Takes out the three fields that exist only in the demo data, so that the rest can be spread
  // into the table row.
  for (const [displayOrder, { picture, mostChildren, doors, ...fields }] of TYPES.entries()) {
    const type = roomTypes(venue).add({
      ...fields,
      displayOrder,
      billingUnits: ['NIGHTLY'],
      amenities: [...IN_EVERY_ROOM, ...fields.amenities],
      photos: hangPictures(platform, venue, picture),
      guestLimits: children.map(({ id }) => ({ bandId: id, maxCount: mostChildren })),
    });
    // Periods are stored with full dates, so each year needs its own rows: 4 types with 3 seasons
    // in 2 years make 24 periods.
    addSeasons(venue, type, year);
    addSeasons(venue, type, year + 1);
    addRooms(venue, type, doors);
  }

  restaurants(platform).change(venue.id, {
    hotelModule: { channelManagerEnabled: true },
    hotelAmenities: ['WIFI', 'COLAZIONE', 'PARCHEGGIO', 'RISTORANTE', 'TERRAZZA', 'GIARDINO'],
    managementType: 'FAMIGLIA',
    landmarks: [
      { kind: 'LAGO', label: 'Lago Maggiore', meters: 20 },
      { kind: 'STAZIONE', label: 'Stazione di Stresa', meters: 850 },
      { kind: 'AEROPORTO', label: 'Aeroporto di Malpensa', meters: 48_500 },
    ],
  });
  // The deposit is the same 5000 cents that DEPOSIT in guests.ts records as paid.
  hotelPaymentConfig(venue).change({ caparraPerRoomCents: 5000, noShowFeeCents: 6000 });
  // The account keeps a fingerprint of the key, not the key itself.
  channelAccounts(platform).add({
    lcode: DEMO_CHANNEL.lcode,
    keyPrint: fingerprint(DEMO_CHANNEL.key),
    rooms: CHANNEL_ROOMS,
  });
  hotelCin(venue).change({ cin: 'IT103064A1ESEMPIO0' });
}

function addSeasons(venue: Venue, type: StoredRoomType, year: number): void {
  // The price is the type's base price times the rise, rounded to keep whole cents: a double room
  // at 13,000 costs 18,200 in "Alta stagione". The daily and hourly prices are null because these
  // types are sold by the night.
  for (const { name, from, to, rise } of SEASONS)
    ratePeriods(venue).add({
      roomTypeId: type.id,
      name: `${name} ${year}`,
      startDate: `${year}-${from}`,
      endDate: `${year}-${to}`,
      nightlyPriceCents: Math.round(type.nightlyPriceCents * rise),
      dailyPriceCents: null,
      hourlyPriceCents: null,
    });
}

function addRooms(venue: Venue, type: StoredRoomType, doors: string[]): void {
  // Adding a number to a string joins them, so floor 1 and door "03" give room "103".
  // ROOMS_OF_NOTE is spread last to override the default statuses, and a room without an entry
  // there keeps them.
  for (const floor of [1, 2, 3])
    for (const roomNumber of doors.map((door) => floor + door))
      hotelRooms(venue).add({
        roomTypeId: type.id,
        roomNumber,
        floor,
        status: 'AVAILABLE',
        housekeepingStatus: 'CLEAN',
        ...ROOMS_OF_NOTE[roomNumber],
      });
}

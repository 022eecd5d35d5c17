/*
 * Stores uploaded pictures, serves them publicly and deletes them together with their uses. An
 * upload passes from readPicture, which checks size and content, to addPicture, which writes the
 * file and its table row. No links between pictures and records are stored: placesOf turns the
 * venue's data into JSON, and placesWith searches that text for a picture's address. Deletion
 * relies on this search for its permission check and its warning, then clearUses takes the address
 * out of the same data before the row and the file go.
 */
import { randomBytes } from 'node:crypto';
import type { PermissionCode } from '../../src/core/session/staffSession';
import type { LibraryImage } from '../../src/ui/images/imageLibraryApi';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, file, type Server } from '../kit/server';
import { platformTable, type Venue } from '../kit/store';
import { events } from '../marketing/eventRecords';
import { permissionsOf, staff } from './staff';
import { restaurants } from './venues';

/** Each venue has its own library of pictures, which its records refer to. */
interface Picture {
  id: number;
  venueId: number;
  /**
   * Identifies the picture in its address and is also its name in the file store.
   */
  filename: string;
  contentType: string;
  /**
   * Only affects the label in the library, and only while no record uses the picture.
   */
  logo: boolean;
}

const pictures = platformTable<Picture>('pictures');

const urlOf = ({ filename }: Pick<Picture, 'filename'>) => `/media/uploads/${filename}`;

const LARGEST = 20 * 1024 * 1024;

/** Reads the picture in the form field "file", or refuses the request. */
export async function readPicture(form: FormData): Promise<NewPicture> {
  const sent = form.get('file');
  // A form field can also hold plain text, which get() returns as a string.
  if (!sent || typeof sent === 'string') return refuse(400, 'Manca il file da caricare.');
  // Checked before the content is copied into memory.
  if (sent.size > LARGEST) return refuse(413, 'Il massimo è 20 MB per foto.');
  const bytes = new Uint8Array(await sent.arrayBuffer());
  const contentType =
    contentTypeOf(bytes) ?? refuse(415, 'Questo file non è una foto: usa JPEG, PNG o WebP.');
  return { name: sent.name, bytes, contentType };
}

/** Members who can edit records with pictures. */
const editor = staff(
  'MENU_CATEGORIES',
  'MENU_SUBCATEGORIES',
  'MENU_DISHES',
  'RECIPES',
  'RESERVATIONS',
  'EVENTS',
  'DASHBOARD',
  'SITE_BUILDER',
  'PRINT_STUDIO',
  'HOTEL_ROOMS',
  'RESTAURANT_SETTINGS',
);

export function uploadRoutes(server: Server): void {
  server.post('/api/upload/image', editor, async ({ platform, venue, form, query }) => ({
    url: addPicture(platform, venue, { ...(await readPicture(form)), logo: query.logo === 'true' }),
  }));

  server.get('/api/demo-images', editor, ({ platform, venue }): LibraryImage[] => {
    // Built once for the whole list, because it serialises all of the venue's data.
    const places = placesOf(platform, venue);
    return pictures(platform)
      .where(({ venueId }) => venueId === venue.id)
      .toReversed()
      .map((picture) => ({
        url: urlOf(picture),
        filename: picture.filename,
        type: placesWith(urlOf(picture), places)[0]?.name ?? (picture.logo ? 'logo' : 'non usate'),
      }));
  });

  server.delete('/api/upload/image/:filename', editor, ({ platform, member, venue, params, query }) => {
    // Both conditions are needed: the file name alone would also find pictures of other venues.
    const picture =
      pictures(platform).find((row) => row.filename === params.filename && row.venueId === venue.id) ??
      refuse(404, 'Questa immagine non esiste più.');
    const places = placesWith(urlOf(picture), placesOf(platform, venue));
    if (places.length > 0) {
      const held = permissionsOf(member, venue);
      // The member needs the right to every place that uses the picture. With MENU_DISHES alone, a
      // picture that is both on a dish and in the logo can't be deleted.
      const barred = places.filter(({ right }) => !member.owner && !held.includes(right));
      if (barred.length > 0)
        refuse(403, `Il tuo ruolo non permette di toglierla da: ${namesOf(barred).join(', ')}.`);
      const usages = namesOf(places).map((type) => ({ type }));
      // The first request gets the list of uses, and nothing changes until it is repeated with
      // confirm=true. Unused pictures skip this step.
      if (query.confirm !== 'true') return refuse(409, 'Questa immagine è ancora in uso.', { usages });
      clearUses(platform, venue, urlOf(picture));
    }
    pictures(platform).remove(picture.id);
    platform.files.remove(picture.filename);
  });

  server.get('/media/uploads/:filename', anyone, ({ platform, params }) => {
    const picture = pictures(platform).find(({ filename }) => filename === params.filename);
    const bytes = picture && platform.files.read(picture.filename);
    if (!bytes) return refuse(404, 'Questa immagine non esiste più.');
    // Browsers may keep the picture for a year (31,536,000 seconds) without asking again. This
    // suits names with a random part, as a new upload gets a new address.
    return file(bytes, picture.contentType, {
      'Cache-Control': 'public, max-age=31536000, immutable',
    });
  });
}

/**
 * Each type in SIGNATURES needs an entry here, or addPicture would end the file name in
 * ".undefined".
 */
const EXTENSIONS: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/webp': 'webp',
  'image/gif': 'gif',
  'image/svg+xml': 'svg',
};

interface NewPicture {
  /** The original file name. */
  name: string;
  bytes: Uint8Array;
  contentType: string;
  logo?: boolean;
}

/** Adds a picture to the venue's library and returns its address. */
export function addPicture(platform: Platform, venue: Venue, picture: NewPicture): string {
  const { name, bytes, contentType, logo = false } = picture;
  // The six random bytes become 12 hexadecimal digits, so that two uploads called "foto.jpg" get
  // different names and neither overwrites the other.
  const filename = `${readableName(name)}-${randomBytes(6).toString('hex')}.${EXTENSIONS[contentType]}`;
  platform.files.write(filename, bytes);
  return urlOf(pictures(platform).add({ venueId: venue.id, filename, contentType, logo }));
}

/** "Tiramisù della casa.JPG" becomes "tiramisu-della-casa". */
function readableName(name: string): string {
  // NFD splits "ù" into "u" and a combining accent, which the next step removes. Without the
  // split, the match below would drop the whole letter.
  const plain = name
    .replace(/\.\w*$/, '')
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase();
  // A name without any Latin letters or digits gives no match and becomes "immagine".
  return (
    plain
      .match(/[a-z0-9]+/g)
      ?.join('-')
      .slice(0, 40) ?? 'immagine'
  );
}

/** The first bytes of each file type. The name and type that the client sends prove nothing. */
const SIGNATURES: [contentType: string, beginning: RegExp][] = [
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/png', /^\x89PNG\r\n/],
  ['image/webp', /^RIFF[^]{4}WEBP/],
  ['image/gif', /^GIF8[79]a/],
];

function contentTypeOf(bytes: Uint8Array): string | undefined {
  // Latin-1 turns each byte into exactly one character, so the patterns can test bytes such as
  // 0xff. The longest pattern, for WebP, covers 12 bytes: "RIFF", any four, then "WEBP".
  const beginning = Buffer.from(bytes.subarray(0, 16)).toString('latin1');
  return SIGNATURES.find(([, signature]) => signature.test(beginning))?.[0];
}

// ── Uses ────────────────────────────────────────────────────────────────────────────────────────────

const OTHER_PLACES = 'altre sezioni';

/** The name of the place where a table's records are shown, and the permission to edit them. */
const PLACES: Record<string, [name: string, right: PermissionCode]> = {
  dishes: ['piatti', 'MENU_DISHES'],
  categories: ['categorie', 'MENU_CATEGORIES'],
  subCategories: ['sottocategorie', 'MENU_SUBCATEGORIES'],
  menus: ['menù', 'MENU_DISHES'],
  customization: ['personalizzazione', 'SITE_BUILDER'],
  recipes: [OTHER_PLACES, 'RECIPES'],
  socialPosts: [OTHER_PLACES, 'DASHBOARD'],
  printProjects: [OTHER_PLACES, 'PRINT_STUDIO'],
  hotelRoomTypes: [OTHER_PLACES, 'HOTEL_ROOMS'],
};

interface PlaceOfUse {
  name: string;
  right: PermissionCode;
  /** All records that are shown there, as JSON. */
  written: string;
}

function placesOf(platform: Platform, venue: Venue): PlaceOfUse[] {
  const { logoUrl, photos, ...profile } = restaurants(platform).get(venue.id);
  const records = Object.entries(venue.store.shelf(venue.id));
  // The order matters: the library labels a picture with the first place that uses it. A table
  // without an entry in PLACES still counts as a use, under the general name and the SITE_BUILDER
  // right.
  const places: [string, PermissionCode, unknown][] = [
    ['logo', 'RESTAURANT_SETTINGS', logoUrl],
    ['foto del locale', 'RESTAURANT_SETTINGS', photos],
    ['profilo del locale', 'RESTAURANT_SETTINGS', profile],
    ['eventi', 'EVENTS', eventsBy(platform, venue)],
    ...records.map(([table, rows]): [string, PermissionCode, unknown] => [
      ...(PLACES[table] ?? [OTHER_PLACES, 'SITE_BUILDER']),
      rows,
    ]),
  ];
  return places.map(([name, right, content]) => ({ name, right, written: JSON.stringify(content) }));
}

const eventsBy = (platform: Platform, { id }: Venue) =>
  events(platform).where(({ organiserId }) => organiserId === id);

/**
 * Searching the JSON text works because addresses contain only characters that JSON leaves
 * unescaped.
 */
const placesWith = (url: string, places: PlaceOfUse[]) =>
  places.filter(({ written }) => written.includes(url));

/**
 * Several tables share the name "altre sezioni", which should appear once.
 */
const namesOf = (places: PlaceOfUse[]) => [...new Set(places.map(({ name }) => name))];

/**
 * Must cover the same data as placesOf: the venue's own record, its events and its shelf. A source
 * missing here would keep an address that leads nowhere.
 */
function clearUses(platform: Platform, venue: Venue, url: string): void {
  const { id, ...venueRecord } = restaurants(platform).get(venue.id);
  restaurants(platform).change(id, without(venueRecord, url));
  for (const event of eventsBy(platform, venue)) events(platform).change(event.id, without(event, url));
  const shelf = venue.store.shelf(venue.id);
  for (const [name, records] of Object.entries(shelf)) {
    if (JSON.stringify(records).includes(url)) shelf[name] = without(records, url);
  }
  // The loop above assigns to the shelf directly instead of using a table's change method, so the
  // store has to be told.
  venue.store.touch();
}

/** Returns the value without the picture's address. It is removed from lists, and cut out of texts. */
function without<Value>(value: Value, url: string): Value {
  // A field that holds just the address becomes an empty string, while a longer text keeps the
  // rest.
  if (typeof value === 'string') return value.replaceAll(url, '') as Value;
  // Drops items that are the address, or objects whose url is the address. Other items stay and
  // are searched in turn, so a dish loses its picture but not its place in the list.
  if (Array.isArray(value))
    return value
      .filter((item) => item !== url && item?.url !== url)
      .map((item) => without(item, url)) as Value;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, without(part, url)])) as Value;
}

/*
 * Fills the demo calendar with events around today's date and gives each one its stands. Every row
 * of the calendar becomes a published event with an organiser, and then a few participations that
 * refer to the new event's ID. All dates are counted from the platform's clock, so the demo has
 * both coming events and a past one whenever it is created.
 */
import { localIsoDate } from '../../../src/core/text/dates';
import type { Demo } from '../../kit/area';
import { DAY } from '../../kit/clock';
import { coverPicture, scenePicture } from '../../media';
import { townNamed } from '../../venue/italy';
import { events, participations } from '../eventRecords';
import { freeEventSlug } from '../venueEvents';

/** Title, town, location, picture, days until it starts, number of days, and the time if it has one. */
// oxfmt-ignore
const CALENDAR: [string, string, string, string, number, number, string?][] = [
  ['Festa del pesce azzurro', 'Rimini', 'Piazzale del Porto', 'Fritto di paranza', 9, 3],
  ['Calici sul lago', 'Stresa', 'Giardini del lungolago', 'Calice di Barbera', 5, 1, '19:00'],
  ['Notte della pizza', 'Napoli', 'Lungomare Caracciolo', 'Margherita', 14, 2],
  ['Sfogline in piazza', 'Bologna', 'Piazza Maggiore', 'Tagliatelle al ragù', 21, 1, '11:00'],
  ['Aperitivo al tramonto', 'Alghero', 'Bastioni Marco Polo', 'Spritz', 27, 1, '18:30'],
  ['Formaggi di montagna', 'Torino', 'Cortile del Maglio', "Formaggi della Val d'Ossola", 40, 2],
  ["Dolci d'autore", 'Milano', 'Darsena', 'Tiramisù', 52, 1, '15:00'],
  ['Sagra del brodetto', 'Rimini', 'Borgo San Giuliano', 'Brodetto pronto in casseruola', -30, 2],
];

export function createEvents({ platform, osteria, belvedere, lido }: Demo): void {
  const inDays = (days: number) => localIsoDate(new Date(platform.clock.now().getTime() + days * DAY));
  // Towns with a demo venue of their own. The others get `lido.id + 1 + index`, so Napoli at index
  // 2 is organised by venue `lido.id + 3`. This relies on the marketplace's venues having the IDs
  // right after the Lido's.
  const hosts: Record<string, number> = { Rimini: osteria.id, Stresa: belvedere.id, Alghero: lido.id };

  for (const [index, [title, townName, venueName, picture, start, days, time]] of CALENDAR.entries()) {
    const town = townNamed(townName);
    // In other towns, the organiser is one of the marketplace's small venues.
    const organiserId = hosts[townName] ?? lido.id + 1 + index;
    // The last day includes the first: a start in 9 days with a length of 3 ends on day 9 + 3 - 1
    // = 11. One-day events have no end at all. Without a time, midnight is only a filler, and
    // `startsAtHasTime` says that it doesn't count.
    const { id } = events(platform).add({
      title,
      slug: freeEventSlug(platform, title),
      description: `<p>${title}: i locali di ${townName} portano i loro piatti migliori all'aperto, tra assaggi, musica e tavoli condivisi.</p><p>L'ingresso è libero; per cenare seduti conviene <strong>prenotare</strong>.</p>`,
      venueName,
      venueAddress: null,
      venueGeoMunicipalityId: town.id,
      venueLatitude: town.lat,
      venueLongitude: town.lng,
      startsAt: `${inDays(start)}T${time ?? '00:00'}:00`,
      startsAtHasTime: time !== undefined,
      endsAt: days > 1 ? `${inDays(start + days - 1)}T00:00:00` : null,
      endsAtHasTime: days > 1 ? false : null,
      coverImageUrl: coverPicture(picture),
      galleryUrls:
        townName in hosts
          ? [scenePicture('aperitivo-in-terrazza'), scenePicture('sala'), scenePicture('spiaggia')]
          : null,
      published: true,
      organiserId,
      attending: [],
      liking: [],
    });
    // The organiser comes first and so gets "Stand 1". Then follow three, two or one other venues
    // in turn: IDs 20 to 22 at index 0, 25 and 26 at index 1, 30 at index 2. The step of 5 keeps
    // these groups from overlapping.
    const venueIds = [
      organiserId,
      ...Array.from({ length: 3 - (index % 3) }, (_, other) => 20 + 5 * index + other),
    ];
    for (const [stand, venueId] of venueIds.entries())
      participations(platform).add({
        eventId: id,
        venueId,
        venuePositionLabel: `Stand ${stand + 1}`,
        linkedMenuId: null,
      });
  }
}

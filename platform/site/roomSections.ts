/*
 * Draws a section for each published room type of the venue, with its description, amenities and
 * lowest price as seen from today's date in Rome.
 */
import { todayInRome } from '../../src/core/text/dates';
import { displayEuroCents } from '../../src/core/text/money';
import { mainUnit } from '../../src/hotel/hotelModel';
import { BILLING_UNIT_SUFFIXES } from '../../src/hotel/room-types/billingLabels';
import { roomTypesOf } from '../hotel/roomTypes';
import { lowestPriceCents } from '../hotel/stayPrices';
import { ROOM_AMENITIES } from '../hotel/vocabularies';
import { block, type SiteVisit } from './pageParts';

/** The room types that guests can book. */
export const roomSections = ({ venue, now }: SiteVisit) =>
  roomTypesOf(venue)
    .filter(({ published }) => published)
    .map((type) => {
      const unit = mainUnit(type);
      // Starting from the vocabulary keeps the amenities in the same order for every room and
      // skips codes it doesn't contain.
      const amenities = ROOM_AMENITIES.filter(({ code }) => type.amenities.includes(code));
      const lines = [
        type.description,
        amenities.map(({ label }) => label).join(' · '),
        `Da ${displayEuroCents(lowestPriceCents(venue, type, unit, todayInRome(now)))} ${BILLING_UNIT_SUFFIXES[unit]}`,
      ];
      // Empty lines are dropped first. The line breaks show only because the page style sets
      // "white-space: pre-line" on paragraphs. A type without photos gets no picture.
      return block(true, {
        title: type.name,
        text: lines.filter(Boolean).join('\n'),
        imageUrl: type.photos[0],
      });
    });

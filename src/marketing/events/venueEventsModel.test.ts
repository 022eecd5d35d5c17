/*
 * Checks the two conversions at the edge of the event form: from the typed draft to the request,
 * and from a failed response to the text that the venue reads.
 */
import { expect, test } from 'vitest';
import { EMPTY_EVENT_DRAFT, eventOfDraft, eventsAdminErrorText } from './venueEventsModel';

// The JSON round trip drops undefined fields as a real request does. The end time of 23:00 is
// typed without an end date, so both end fields must become null.
test('a minimal event is sent with nulls, without slug and municipality, and without an end time that has no date', () => {
  const draft = {
    ...EMPTY_EVENT_DRAFT,
    title: ' Sagra ',
    startDate: '2026-09-16',
    startTime: '18:30',
    endTime: '23:00',
  };
  expect(JSON.parse(JSON.stringify(eventOfDraft(draft)))).toEqual({
    title: 'Sagra',
    description: null,
    venueName: null,
    venueAddress: null,
    venueLatitude: null,
    venueLongitude: null,
    startsAt: '2026-09-16T18:30:00',
    startsAtHasTime: true,
    endsAt: null,
    endsAtHasTime: null,
    coverImageUrl: null,
    galleryUrls: null,
    published: true,
  });
});

// The rows follow the order of preference: plain text, then fields of the body (a blank message is
// passed over), then the texts of the errors list without the number 3, then the fixed text for
// the status, then the status line.
test.each([
  [400, 'Slug già in uso', 'Slug già in uso'],
  [400, { message: ' ', detail: 'Data errata' }, 'Data errata'],
  [400, { errors: [{ message: 'Uno' }, 'Due', 3] }, 'Uno. Due'],
  [413, '<html>troppo</html>', 'Richiesta troppo grande. Riduci gli allegati o le immagini.'],
  [502, '', 'Errore 502 (Bad Gateway)'],
])('the error %i with %o is shown as "%s"', (status, data, text) => {
  const response = { status, data, statusText: 'Bad Gateway' };
  expect(eventsAdminErrorText({ response })).toBe(text);
});

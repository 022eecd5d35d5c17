/*
 * Holds the state and actions of the form that creates an event. The draft is checked, converted
 * by eventOfDraft and sent through `sendOnce`. Success empties the draft, raises `created` and
 * posts a notice with the page's address. Images are uploaded while the form is still being filled
 * in, and only their URLs enter the draft.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { platformUrl } from '../../core/page/platformAddresses';
import { publicEventPath } from '../../customer/events/eventsApi';
import { formatItalianAddressLine } from '../../site/maps/googleMapsEmbed';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { geoMunicipalityQuery } from '../../ui/geography/geographyApi';
import { useSessionState } from '../../ui/forms/useSessionState';
import { uploadAdminImage } from '../../ui/images/uploadImage';
import { useKeptDoubts, useSendOnce } from '../../ui/writing/sendOnce';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import { useEventsNotice, useFailureNotice } from './useEventsNotice';
import { createdEventsQuery, createEvent } from './venueEventsApi';
import { EMPTY_EVENT_DRAFT, endsBeforeStart, eventOfDraft, type EventDraft } from './venueEventsModel';

const REQUIRED = 'Titolo e data di inizio sono obbligatori.';
const OUTCOME_UNKNOWN =
  "Non sappiamo se l'evento è stato creato: prima di riprovare, cercalo in «Trova e iscriviti» fra gli eventi creati da questo locale.";

export function useEventCreation() {
  const tell = useEventsNotice();
  const [draft, setDraft] = useSessionState('event-draft', EMPTY_EVENT_DRAFT);
  const [created, setCreated] = useState(0);
  // Merges into the latest draft and not the rendered one, because uploads finish later and would
  // otherwise overwrite what was typed in the meantime.
  const change = (fields: Partial<EventDraft>) => setDraft((before) => ({ ...before, ...fields }));
  // Each entry is an error text, or false if the field is fine. An end time without an end date is
  // reported at the date, since that is the field to fill in.
  const { errors, check } = useFieldErrors({
    title: !draft.title.trim() && REQUIRED,
    startDate: !draft.startDate && REQUIRED,
    endDate:
      (endsBeforeStart(draft) && "La fine dell'evento viene prima del suo inizio.") ||
      (draft.endTime !== '' && draft.endDate === '' && "Con l'ora di fine serve anche la data."),
  });
  const { data: town } = useQuery(geoMunicipalityQuery(draft.municipalityId));

  const event = eventOfDraft(draft);
  // Load the list before sending: after a lost answer, it shows which event is new.
  useQuery(createdEventsQuery);
  const sendOnce = useSendOnce(useKeptDoubts('event-draft'));
  const creating = useAction(
    () => {
      tell(undefined);
      return sendOnce(() => createEvent(event), {
        list: createdEventsQuery,
        key: `${event.title} ${event.startsAt}`,
        // Title and start identify the event in the list, as a lost answer brings no slug. `key`
        // is built from the same two values, so change both together.
        matches: ({ title, startsAt }) => title === event.title && startsAt === event.startsAt,
      });
    },
    {
      ...useFailureNotice(),
      ifUnconfirmed: OUTCOME_UNKNOWN,
      onDone({ slug, title, published }) {
        setDraft(() => EMPTY_EVENT_DRAFT);
        setCreated(created + 1);
        const url = platformUrl(publicEventPath(slug));
        const text = published
          ? `Evento «${title}» creato e pubblicato. Pagina: ${url}`
          : `Evento «${title}» salvato come bozza. Pagina pubblica (quando pubblicherai): ${url}`;
        tell({ kind: 'ok', text });
      },
    },
  );

  // `as const` is needed because a plain `false` would widen to boolean in the returned object.
  const uploading = (failed: string) => ({
    failed,
    ifUnconfirmed: false as const,
    describe: alwaysFallback,
    onFailed: (text: string) => tell({ kind: 'err', text }),
  });
  // Only the first file counts, and an empty selection leaves the cover as it is.
  const cover = useAction(
    async ([file]: File[]) => file && change({ cover: await uploadAdminImage(file) }),
    uploading('Caricamento copertina non riuscito.'),
  );
  const gallery = useAction(async (files: File[]) => {
    // The URLs are collected first and added in one go: if the third of four uploads fails, none
    // of the four enters the gallery. Awaiting each file keeps them in the order they were picked.
    const urls: string[] = [];
    for (const file of files) urls.push(await uploadAdminImage(file));
    setDraft((before) => ({ ...before, gallery: [...before.gallery, ...urls] }));
  }, uploading('Caricamento galleria non riuscito.'));

  // Cover and gallery have separate queues, so they don't wait for each other.
  const pickCover = useInTurn(cover.run);
  const pickGallery = useInTurn(gallery.run);

  return {
    draft,
    change,
    errors,
    /** How many events were created here. Serves as a key, so that the form is reset after each one. */
    created,
    geocodeHint: formatItalianAddressLine(draft.venueAddress.trim(), draft.venueName.trim(), town),
    cover: { ...cover, run: pickCover },
    gallery: { ...gallery, run: pickGallery },
    isCreating: creating.busy,
    create: () => check() && void creating.run(),
  };
}

/** Uploads files one after the other, because users can pick more while earlier ones are still uploading. */
function useInTurn(upload: (files: File[]) => Promise<unknown>) {
  const tell = useEventsNotice();
  // The end of the queue. It is a ref because it must survive renders without causing any.
  const last = useRef<Promise<unknown>>(Promise.resolve());
  return (files: File[]) => {
    tell(undefined);
    // Relies on `upload` resolving even after a failure, because a rejected promise would make
    // `then` skip the files picked later.
    last.current = last.current.then(() => upload(files));
  };
}

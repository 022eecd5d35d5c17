/*
 * Joins two separately stored records, the booking configuration and the hero of the booking page,
 * into one form with one save, one reset and one list of unsaved fields. Fresh reads feed two sets
 * of edits, and the panel gets `data` once the reads it depends on have arrived. A save validates
 * first, then checks the venue's payment state again, then sends the configuration and, with
 * `withPage`, the page. The venue also decides the default hero texts, the preview address and the
 * online payment steps.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import {
  incassoOnlineAttivo,
  incassoOnlinePronto,
  passiMancantiIncasso,
} from '../../cassa/online/incassoOnline';
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { platformUrl } from '../../core/page/platformAddresses';
import { changedFields } from '../../site/editor/contentModel';
import { saveSitePage } from '../../site/editor/siteEditorApi';
import { isExternalSiteHref } from '../../site/siteLinks';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { ResumedEdits } from '../../ui/forms/ResumedEdits';
import { useEdits, useKeptEdits } from '../../ui/forms/useEdits';
import { withoutUnchanged } from '../../ui/forms/mergeEdits';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import { sitePagesQuery, type SitePage } from '../../venue/sitePagesApi';
import {
  bookingCtaHrefValue,
  reservationPrepay,
  validateReservationMode,
  validateReservationSlots,
  type ReservationConfig,
} from './reservationConfig';
import { reservationConfigQuery, saveReservationConfig } from './reservationConfigApi';
import {
  DEFAULT_RESERVATIONS_HERO,
  readReservationsHero,
  serializeReservationsHero,
  type ReservationsHero,
} from './reservationSections';

interface ReservationSettingsOptions {
  /** True to edit the site's booking page, which is saved with the settings. False to edit only the times. */
  withPage: boolean;
  failed: string;
  describe?: (error: unknown, fallback: string) => string;
  savedForMs?: number;
}

/**
 * With a stale time of 0, `fetchQuery` asks the server again instead of accepting the cached
 * pages, which `saveHero` relies on.
 */
const freshPagesQuery = { ...sitePagesQuery, staleTime: 0 };

const bookingPageOf = (pages: SitePage[] | undefined) =>
  pages?.find(({ pageType }) => pageType === 'reservations');

export type ReservationSettings = ReturnType<typeof useReservationSettings>;
export type ReadReservationSettings = NonNullable<ReservationSettings['read']['data']>;

/** The booking settings and the hero of their page, for the panel on the desktop and the editor on the phone. */
export function useReservationSettings({ withPage, savedForMs, ...telling }: ReservationSettingsOptions) {
  const client = useQueryClient();
  const venue = useQuery(freshRestaurantQuery);
  const pages = useQuery({ ...freshPagesQuery, enabled: withPage });
  const { comingSoon } = usePlatformPayments();
  const heroOf = (page: SitePage | undefined) =>
    readReservationsHero(page?.content, venue.data?.businessCategories);
  // Stays undefined until the pages are read. After that, a venue without a booking page still
  // gets a hero, because `readReservationsHero` accepts missing content.
  const storedHero = pages.data && heroOf(bookingPageOf(pages.data));
  const heroEdits = useEdits(
    storedHero,
    pages.dataUpdatedAt,
    useKeptEdits('booking-page-hero', storedHero !== undefined),
  );
  const [isSaved, markSaved] = useTimedFlag(savedForMs);

  async function saveHero(): Promise<void> {
    // The page is read again just before saving and the edits are laid over that copy. A hero
    // field changed elsewhere in the meantime, and not edited here, is therefore sent with its
    // newer value.
    const page = bookingPageOf(await client.fetchQuery(freshPagesQuery));
    // Without a booking page there is nothing to write to. The hero edits aren't marked as saved,
    // and the configuration is still saved.
    if (!page) return;
    const sent = heroEdits.applyTo(heroOf(page));
    const content = serializeReservationsHero(sent);
    await saveSitePage(page.id, { title: page.title?.trim() || 'Prenotazioni', content });
    heroEdits.saved(sent, true);
  }

  const settings = useRecordForm({
    ...telling,
    query: reservationConfigQuery,
    // The dialog with the times and the booking page keep separate edits.
    recordName: withPage ? 'page' : 'times',
    inPlace: true,
    toForm: (config) => config,
    async save(form): Promise<ReservationConfig> {
      // Check again if online payments are ready. If that fails, save nothing: a wrong guess would delete the deposit.
      const config = reservationPrepay(
        form,
        incassoOnlinePronto(await client.fetchQuery(freshRestaurantQuery)),
      );
      // The link is converted just for the request, and just when the page is edited. The dialog
      // with the times sends it as it stands.
      const body = withPage ? { ...config, bookingCtaHref: bookingCtaHrefValue(config) } : config;
      // Both requests run side by side, so this isn't a transaction: if one fails the save is
      // rejected, although the other may already have been stored.
      await Promise.all([saveReservationConfig(body), withPage && saveHero()]);
      return { ...config, bookingCtaExternal: isExternalSiteHref(config.bookingCtaHref) };
    },
  });

  const config = settings.form;
  const page = bookingPageOf(pages.data);
  const hero = heroEdits.form ?? DEFAULT_RESERVATIONS_HERO;
  const validate = withPage ? validateReservationMode : validateReservationSlots;
  const { errors, check } = useFieldErrors({ config: config && validate(config) });
  // The pages count as a required read just when they are edited. With `withPage` false their
  // query is disabled, and waiting for it could leave `data` undefined for good.
  const reads = withPage ? [settings.read, venue, pages] : [settings.read, venue];
  // This looks at the data and not at the errors, so a failed refetch leaves the form on screen
  // while `read.error` reports the failure.
  const data =
    config && venue.data && reads.every((read) => read.data)
      ? { config, hero, venue: venue.data }
      : undefined;
  // A validation message takes precedence over an error from loading or saving.
  const error = errors.config ?? settings.error;

  function reset(): void {
    settings.reset();
    heroEdits.reset();
  }

  return {
    /** For `AsyncView`. */
    read: {
      data,
      note: (settings.isResumed || heroEdits.isResumed) && <ResumedEdits onDrop={reset} />,
      error: reads.find((read) => read.error)?.error ?? null,
      refetch: () => reads.forEach((read) => void read.refetch()),
    },
    /** Accepts some fields or a whole record. Only values that differ count as edits. */
    changeConfig: (fields: Partial<ReservationConfig>) =>
      settings.change(withoutUnchanged(fields, config ?? {})),
    // A caller may pass a whole hero: if its title alone differs from the current one, the title
    // alone becomes an edit.
    changeHero: (fields: Partial<ReservationsHero>) => heroEdits.change(withoutUnchanged(fields, hero)),
    hasPage: page !== undefined,
    previewUrl:
      withPage && venue.data?.slug
        ? platformUrl(`/${venue.data.slug}/${page?.slug || 'prenotazioni'}`)
        : undefined,
    collectsOnline: incassoOnlineAttivo(venue.data, comingSoon),
    missingSteps: passiMancantiIncasso(venue.data, comingSoon),
    /** The form's error message. Undefined until a save was tried. */
    problem: errors.config,
    /** The names of the fields with unsaved changes. */
    unsaved: [...changedFields(storedHero, heroEdits.form), ...changedFields(settings.read.data, config)],
    reset,
    error,
    busy: settings.busy,
    isSaved: isSaved && !settings.busy && !error,
    // If `check` finds an error, `settings.save` isn't called, so neither the saved flag nor
    // `then` is reached.
    save: async (then?: () => void) =>
      check() &&
      settings.save(() => {
        markSaved();
        then?.();
      }),
  };
}

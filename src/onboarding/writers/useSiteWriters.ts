/*
 * Ties together the forms of the site's pages, one AI writer per page, a writer for all of them in
 * turn, and two actions that change several forms at once: sharing a photo and showing hidden
 * sections. Each bulk action first changes the forms and then saves the pages it touched, reading
 * both through one ref to the newest render's pages. Changes therefore have to be rendered before
 * the save starts, which is why they are wrapped in `flushSync`. Only pages visible for the
 * venue's categories take part in loading and bulk actions.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { flushSync } from 'react-dom';
import { useLatestRef } from '../../core/useLatestRef';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import type { BusinessCategory } from '../../venue/restaurant';
import type { StepRecords } from '../steps/useStepRecords';
import { isStepVisibleForCategories, SITE_PAGE_STEPS, type SitePageStep } from '../wizard/wizardSteps';
import { editedPages } from './editedPages';
import { hiddenSections, type HiddenSections } from './hiddenSections';
import { PAGE_WRITERS } from './pageWriters';
import { sharePhoto, type SharedPhoto } from './sharedPhotos';
import { useAllPagesWriter } from './useAllPagesWriter';
import { usePageWriter } from './usePageWriter';

/**
 * Used for a failed and for an unconfirmed save alike, since the forms already hold the photo in
 * both cases.
 */
const PHOTO_NOT_SAVED =
  'Immagine applicata alle pagine ma salvataggio non riuscito: riprova, oppure apri le singole pagine e salva da lì.';

/** Fills in the forms of the site's pages with the AI's texts and the shared photos. */
export function useSiteWriters(records: StepRecords, categories: readonly BusinessCategory[]) {
  const client = useQueryClient();
  const pages = editedPages(records, client);
  const offered = SITE_PAGE_STEPS.filter((step) => isStepVisibleForCategories(step, categories));
  // Callbacks that go on after an await or a `flushSync` would otherwise keep the pages of the
  // render they were created in, and save the forms as they were before the change.
  const latest = useLatestRef(pages);

  // Saves one page at a time, in the given order. The first failure rejects and leaves the
  // remaining pages unsaved, while those before it stay saved. An empty list resolves without
  // saving.
  async function save(steps: readonly SitePageStep[]): Promise<void> {
    for (const step of steps) await latest.current[step].save();
  }

  // All seven hooks run even for pages that aren't offered, because React needs the same hooks in
  // the same order on every render, and `offered` can change with the categories.
  const writers = {
    HOME_PAGE: usePageWriter(PAGE_WRITERS.HOME_PAGE, pages.HOME_PAGE),
    ABOUT_PAGE: usePageWriter(PAGE_WRITERS.ABOUT_PAGE, pages.ABOUT_PAGE),
    MENU_PAGE: usePageWriter(PAGE_WRITERS.MENU_PAGE, pages.MENU_PAGE),
    CONTACTS_PAGE: usePageWriter(PAGE_WRITERS.CONTACTS_PAGE, pages.CONTACTS_PAGE),
    RESERVATIONS_PAGE: usePageWriter(PAGE_WRITERS.RESERVATIONS_PAGE, pages.RESERVATIONS_PAGE),
    ROOMS_PAGE: usePageWriter(PAGE_WRITERS.ROOMS_PAGE, pages.ROOMS_PAGE),
    BEACH_PAGE: usePageWriter(PAGE_WRITERS.BEACH_PAGE, pages.BEACH_PAGE),
  };

  const sharing = useAction(
    (photo: SharedPhoto, url: string) => {
      // Filled inside the `flushSync` callback, which has run to its end by the time `save` reads
      // it. For 'panorama' it becomes ['HOME_PAGE'], so one page is saved.
      let changed: SitePageStep[] = [];
      // Update the forms synchronously: the pages are saved from there. If that fails, the photo stays in them.
      flushSync(() => {
        changed = sharePhoto(photo, url, latest.current, offered);
      });
      return save(changed);
    },
    { failed: PHOTO_NOT_SAVED, describe: alwaysFallback, ifUnconfirmed: PHOTO_NOT_SAVED, inPlace: true },
  );

  // Worked out again on every render from what the forms hold now. A page without content, or one
  // for which `hiddenSections` returns nothing, adds no entry.
  const hidden = offered.flatMap((step) => {
    const { content } = pages[step];
    return (content && hiddenSections(step, { ...content })) ?? [];
  });
  const showIn = ({ step, shown }: HiddenSections) => latest.current[step].change(shown);
  const showing = useAction(
    () => {
      flushSync(() => hidden.forEach(showIn));
      // `hidden` is still the list from before the change, so the pages saved are exactly those
      // changed above, even though the forms have been rendered anew since.
      return save(hidden.map(({ step }) => step));
    },
    { failed: 'Le sezioni non sono state mostrate: riprova, oppure apri le singole pagine e salva da lì.' },
  );

  // Remembers the last photo for `retry`. Nothing on screen depends on it, so a ref will do
  // without another render.
  const lastShared = useRef<[photo: SharedPhoto, url: string]>(undefined);

  const views = offered.map((step) => records[step].view);
  return {
    ...writers,
    /** For `AsyncView`. Only loaded pages can be written, so it waits for all that the venue has. */
    view: {
      data: views.every(({ data }) => data) || undefined,
      error: views.find(({ error }) => error)?.error ?? null,
      // Loads every offered page again, not just the one whose error is shown.
      refetch: () => views.forEach((view) => view.refetch()),
    },
    allPages: useAllPagesWriter(writers, offered, save),
    /** Sections that have texts but are hidden on the site. */
    hiddenSections: {
      of: hidden,
      /** Only changes the page's form, which is saved with its step. */
      showIn,
      showAll: () => void showing.run(),
      busy: showing.busy,
    },
    sharedPhotos: {
      share(photo: SharedPhoto, url: string): void {
        lastShared.current = [photo, url];
        void sharing.run(photo, url);
      },
      // Does nothing until a photo has been shared. After that it repeats the whole action,
      // changing the forms again before saving.
      retry: () => lastShared.current && void sharing.run(...lastShared.current),
      busy: sharing.busy,
      error: sharing.error,
    },
  };
}

/*
 * Runs a guided session in which each AI answer goes straight to the site. `write` checks the
 * input, `asking` fetches the draft, and its `onDone` passes the result to `saving`, which reads
 * the page again, merges the draft and stores it. The turn joins the dialogue only once the page
 * is saved, so a draft that was not stored doesn't count as said. Both actions share one busy
 * state and one error.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { parseAiApiError, WordedError } from '../../core/http/errors';
import { parseRecord } from '../../core/text/json';
import { useStepDialogue } from '../../ui/ai/useStepDialogue';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { freshRestaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { sitePagesQuery } from '../../venue/sitePagesApi';
import type { SiteAiMode } from '../editor/siteAiModel';
import { draftHomeContent, pageDrafter, saveSitePage } from '../editor/siteEditorApi';
import { UNREADABLE_DRAFT } from '../editor/useAiDialogue';
import { draftedPage, flagsOf } from './draftedPage';
import {
  PAGE_WRITERS,
  SITE_AI_WIZARD_PREFIXES,
  type SiteWizardStep,
  type WritingStep,
} from './siteWizardSteps';

interface Outcome {
  /** The phone uses both callbacks to vibrate. */
  onDone?: () => void;
  onFailed?: () => void;
}

/**
 * Carries everything that `saving` needs from the request. `sent` must be the page that the AI
 * saw, because the merge compares the answer with it to find what the AI changed.
 */
interface WrittenPage {
  step: WritingStep;
  text: string;
  said: string;
  sent: string | null | undefined;
  answer: string;
}

/** Lets the AI write a page, and saves it immediately. Shared by desktop and phone. */
export function useSiteWizard({ onDone, onFailed }: Outcome = {}) {
  const client = useQueryClient();
  const venue = useQuery(freshRestaurantQuery);
  const pages = useQuery({ ...sitePagesQuery, staleTime: 0 });
  const dialogue = useStepDialogue<SiteWizardStep>('welcome');
  const { turns } = dialogue;
  const [aiMode, setAiMode] = useState<SiteAiMode>('auto');
  // Stays true while the first answer is being saved, because the turn is only added in the
  // `onDone` of `saving`. Adding it earlier would turn off the rules for a first message in
  // `draftedPage`.
  const isFirst = turns.length === 0;
  const categories = venue.data?.businessCategories;

  /** Returns the page's current id and content from the server. */
  async function readNow(target: WritingStep) {
    // The home page's content is a field of the venue and has no page id. The other pages are
    // found by their type.
    if (target === 'home')
      return { id: undefined, content: (await fetchNow(client, freshRestaurantQuery)).homeContent };
    const page = (await fetchNow(client, sitePagesQuery)).find(({ pageType }) => pageType === target);
    return { id: page?.id, content: page?.content };
  }

  const saving = useAction(
    async ({ step: target, sent, answer }: WrittenPage): Promise<void> => {
      const { id, content: now } = await readNow(target);
      const content = draftedPage(target, { sent, answer, isFirst, categories }, now);
      // Thrown before either save, so an unreadable answer leaves the live page untouched.
      if (content === undefined) throw new WordedError(UNREADABLE_DRAFT);
      if (target === 'home') await saveVenue({ homeContent: content });
      else if (id !== undefined) await saveSitePage(id, { content });
    },
    {
      failed: 'La pagina non è stata salvata.',
      describe: parseAiApiError,
      // If the answer was stored, applying it to the page again changes nothing.
      async isDone(_client, { step: target, sent, answer }) {
        const { content: now } = await readNow(target);
        // Compares JSON as text, so it relies on an unchanged page being written with the same
        // characters.
        return draftedPage(target, { sent, answer, isFirst, categories }, now) === now;
      },
      inPlace: true,
      onFailed,
      onDone(_nothing, { step: target, text, said }) {
        dialogue.addAnswer(PAGE_WRITERS[target].label, text, said);
        onDone?.();
      },
    },
  );

  const asking = useAction(
    async (target: WritingStep, text: string): Promise<WrittenPage> => {
      const sent =
        target === 'home'
          ? venue.data?.homeContent
          : pages.data?.find(({ pageType }) => pageType === target)?.content;
      // The section flags and the prefix go along with each message, not just the first. Earlier
      // turns are sent as the conversation.
      const request = {
        ...flagsOf(target),
        instructions: SITE_AI_WIZARD_PREFIXES[target] + text,
        conversation: turns,
        aiMode,
      };
      // A home page that can't be read as a record is sent as an empty string. For the other
      // pages, only a blank content is replaced, by an empty object.
      const { homeContentJson, assistantMessage } =
        target === 'home'
          ? await draftHomeContent(request, parseRecord(sent) ? (sent ?? '') : '')
          : await pageDrafter(target)(request, sent?.trim() ? sent : '{}');
      return { step: target, text, said: assistantMessage ?? '', sent, answer: homeContentJson };
    },
    {
      failed: 'Richiesta AI non riuscita.',
      describe: parseAiApiError,
      ifUnconfirmed: false,
      inPlace: true,
      onFailed,
      onDone: (written) => void saving.run(written),
    },
  );
  const { busy, error, clearError } = combineActions(asking, saving);

  return {
    view: {
      data: venue.data && pages.data && venue.data,
      error: venue.error ?? pages.error,
      refetch: () => Promise.all([venue.refetch(), pages.refetch()]),
    },
    slug: venue.data?.slug,
    ...dialogue,
    // Must stand after `...dialogue` to replace its `goTo`. An error about one step would
    // otherwise still show on the next.
    goTo(next: SiteWizardStep): void {
      dialogue.goTo(next);
      clearError();
    },
    aiMode,
    setAiMode,
    busy,
    error,
    // Both checks come before the request, so a blank message or a page that doesn't exist costs
    // no AI call. The old error is cleared first, because `fail` may set a new one.
    write(target: WritingStep): void {
      const text = dialogue.message.trim();
      const page = pages.data?.find(({ pageType }) => pageType === target);
      clearError();
      if (!text) asking.fail(PAGE_WRITERS[target].ask);
      else if (target !== 'home' && page?.id === undefined)
        asking.fail(
          `Manca la pagina sito di tipo «${target}». Creala o assicurati che esista tra le pagine del locale.`,
        );
      else void asking.run(target, text);
    },
  };
}

export type SiteWizard = ReturnType<typeof useSiteWizard>;

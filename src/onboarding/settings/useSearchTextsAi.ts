/*
 * Holds the state and the two AI requests behind the search texts. Both go through `draft`, which
 * sends the current texts and returns a function that applies the answer. Applying is kept
 * separate so that it can compare the form at that moment with the form that was sent. The
 * one-click request asks for all the texts, the dialog's for the ticked ones.
 */
import { useState } from 'react';
import { parseAiApiError } from '../../core/http/errors';
import { useLatestRef } from '../../core/useLatestRef';
import { readSearchTexts, type SearchTexts } from '../../site/seo/searchTexts';
import { draftSearchTexts } from '../../site/seo/searchTextsApi';
import { useAiProposal } from '../../ui/ai/useAiProposal';
import { useAction } from '../../ui/writing/useAction';
import type { SettingsStepProps } from './settingsStepProps';

const UNREADABLE = 'Risposta AI non valida.';
const FILL_IN =
  'Compila o aggiorna titolo SEO (massimo 60 caratteri), meta descrizione (massimo 160 caratteri) e parole chiave in italiano, coerenti con nome attività, slug del sito pubblico e descrizione del profilo se presente. Tono professionale e invitante per i motori di ricerca; keywords separate da virgola.';

type TextName = keyof SearchTexts;
/**
 * Also sets the order of the ticked names, see `tick`.
 */
const ALL: readonly TextName[] = ['seoTitle', 'seoDescription', 'seoKeywords'];

export type SearchTextsAi = ReturnType<typeof useSearchTextsAi>;

/** Lets the AI write the texts for search engines: all with one click, or those selected in a dialog. */
export function useSearchTextsAi(form: SettingsStepProps['form'], change: SettingsStepProps['change']) {
  // Neither `open` nor `close` resets the ticks, so they are kept when the dialog is opened again.
  const [ticked, setTicked] = useState<readonly TextName[]>(ALL);
  const [isOpen, setOpen] = useState(false);
  // The answer arrives after later renders, when the `form` and `change` of the render that asked
  // may be outdated.
  const latest = useLatestRef({ form, change });

  /** Returns a function that puts the texts into the form, or undefined if the answer can't be read. */
  async function draft(instructions: string, names: readonly TextName[]) {
    // Taken before the request, as the baseline for finding texts edited while waiting.
    const sent = latest.current.form;
    const { homeContentJson } = await draftSearchTexts({
      sectionTitle: names.includes('seoTitle'),
      sectionDescription: names.includes('seoDescription'),
      sectionKeywords: names.includes('seoKeywords'),
      instructions,
      conversation: [],
      current: {
        seoTitle: sent.seoTitle,
        seoDescription: sent.seoDescription,
        seoKeywords: sent.seoKeywords,
      },
    });
    const texts = readSearchTexts(homeContentJson);
    if (!texts) return undefined;
    return () => {
      // If the title was "A" when sent and is "B" now, the user's "B" stays.
      const now = latest.current.form;
      // Skip texts that weren't requested, and those that the user has changed in the meantime.
      const wanted = names.filter((name) => name in texts && now[name] === sent[name]);
      // Passes only the wanted fields in a single change, so other fields of the form aren't
      // touched.
      latest.current.change(Object.fromEntries(wanted.map((name) => [name, texts[name]])));
    };
  }

  const filling = useAction(() => draft(FILL_IN, ALL), {
    failed: 'Richiesta AI non riuscita.',
    describe: parseAiApiError,
    ifUnconfirmed: false,
    inPlace: true,
    // `draft` gives undefined for an unreadable answer, which is a failure even though the request
    // itself succeeded.
    onDone(takeIn) {
      if (takeIn) takeIn();
      else filling.fail(UNREADABLE);
    },
  });

  // An answer is either the function that applies the texts or a string with the reason why there
  // is none.
  const proposal = useAiProposal<(() => void) | string>({
    async ask(prompt) {
      // Returns before `draft`, so no request is sent without a field.
      if (ticked.length === 0) return 'Seleziona almeno un campo SEO da aggiornare.';
      if (!prompt) return "Scrivi un messaggio per l'AI.";
      return (await draft(prompt, ticked)) ?? UNREADABLE;
    },
    // A function yields false, meaning no problem.
    problemWith: (answer) => typeof answer === 'string' && answer,
    onProposal(takeIn) {
      if (typeof takeIn === 'function') takeIn();
      proposal.setPrompt('');
      setOpen(false);
    },
  });

  return {
    filling,
    proposal,
    busy: filling.busy || proposal.asking,
    ticked,
    // Rebuilds the list from `ALL`, so it has no duplicates and keeps a fixed order. With title
    // and keywords ticked, ticking the description gives title, description, keywords.
    tick: (name: TextName, isTicked: boolean) =>
      setTicked((now) => ALL.filter((other) => (other === name ? isTicked : now.includes(other)))),
    isOpen,
    open(): void {
      proposal.discard();
      setOpen(true);
    },
    close: () => setOpen(false),
  };
}

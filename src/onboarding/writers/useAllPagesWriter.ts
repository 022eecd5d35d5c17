import { useState } from 'react';
import { flushSync } from 'react-dom';
import { useAiProposal } from '../../ui/ai/useAiProposal';
import { toast } from '../../ui/notices';
import type { SitePageStep } from '../wizard/wizardSteps';
import { PAGE_WRITERS } from './pageWriters';

const FITTING_TEXTS =
  'Proponi testi coerenti con il profilo del locale (nome, descrizione e menu inseriti nei passi precedenti).';
const NOT_SAVED =
  'I testi sono scritti ma non ancora salvati: riprova, oppure apri le singole pagine e salva da lì.';

type Writers = Record<SitePageStep, { draftAmongAll: (instructions: string) => Promise<() => void> }>;

/** Lets the AI write the venue's pages one after another, and saves them. If one fails, the earlier ones are kept. */
export function useAllPagesWriter(
  writers: Writers,
  offered: readonly SitePageStep[],
  save: (steps: readonly SitePageStep[]) => Promise<void>,
) {
  const [isOpen, setOpen] = useState(false);
  const [progress, setProgress] = useState('');
  const [hasWritten, setWritten] = useState(false);

  async function writeInTurn(instructions: string, written: SitePageStep[]): Promise<void> {
    for (const step of offered) {
      setProgress(`${PAGE_WRITERS[step].progress}… (${written.length + 1}/${offered.length})`);
      const takeIn = await writers[step].draftAmongAll(instructions);
      // Update the form synchronously, because the page is saved from there.
      flushSync(takeIn);
      written.push(step);
    }
  }

  /** Returns an error message if the texts were written but not saved, otherwise an empty string. */
  async function writeAndSave(instructions: string): Promise<string> {
    const written: SitePageStep[] = [];
    try {
      await writeInTurn(instructions, written);
    } catch (error) {
      await save(written).catch(() => undefined);
      throw error;
    }
    setProgress('Salvo tutte le pagine…');
    return save(written).then(
      () => '',
      () => NOT_SAVED,
    );
  }

  const ai = useAiProposal({
    ask: (prompt) => writeAndSave(prompt || FITTING_TEXTS).finally(() => setProgress('')),
    problemWith: (problem) => problem,
    onProposal() {
      ai.setPrompt('');
      setOpen(false);
      setWritten(true);
      toast.success('Testi generati e salvati su tutte le pagine del sito.');
    },
  });
  return {
    ai,
    progress,
    /** True if all pages were written during this visit. */
    hasWritten,
    isOpen,
    open(): void {
      ai.discard();
      setOpen(true);
    },
    close: () => setOpen(false),
  };
}

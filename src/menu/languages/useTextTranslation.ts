import { useState } from 'react';
import { useAction } from '../../ui/writing/useAction';
import { useLatest } from '../../ui/reading/useLatest';
import type { Translations } from '../categories/categoriesModel';
import type { MenuLocale } from './menuLanguages';
import { translateText, translationErrorText, type TranslatedFieldKind } from './menuLanguagesApi';

interface TextTranslationOptions {
  text: string;
  sourceLocale: string;
  fieldKind: TranslatedFieldKind;
  /** Called once, with all languages that succeeded. */
  onTranslated: (translations: Translations) => void;
  /** Called with the first error. */
  onFailed: (message: string) => void;
}

/** Translates a text into several languages at once. Answers that arrive after the screen was closed are dropped. */
export function useTextTranslation({ text, sourceLocale, fieldKind, ...told }: TextTranslationOptions) {
  const untilGone = useLatest();
  const [languages, setLanguages] = useState<MenuLocale[]>([]);

  const { run, busy } = useAction(
    (targets: MenuLocale[]) =>
      untilGone(
        Promise.allSettled(
          targets.map(({ code }) =>
            translateText({ text, targetLocale: code, sourceLocale: sourceLocale || undefined, fieldKind }),
          ),
        ),
      ),
    {
      failed: translationErrorText(undefined),
      onDone: (answers, targets) => {
        const translated: Translations = {};
        answers.forEach((answer, index) => {
          const code = targets[index]?.code;
          if (code && answer.status === 'fulfilled') translated[code] = answer.value;
        });
        if (Object.keys(translated).length > 0) told.onTranslated(translated);
        const failure = answers.find((answer) => answer.status === 'rejected');
        if (failure) told.onFailed(translationErrorText(failure.reason));
      },
    },
  );

  return {
    /** The languages into which the text is being translated. */
    translating: busy ? languages : [],
    translate: (targets: MenuLocale[]) => {
      setLanguages(targets);
      void run(targets);
    },
  };
}

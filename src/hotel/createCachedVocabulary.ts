import { useEffect, useState } from 'react';
import { readList } from '../core/http/apiClient';

/** One of the codes that records store, with the words that people read. */
export interface VocabularyOption {
  code: string;
  label: string;
  emoji?: string;
}

export interface Vocabulary<Option = VocabularyOption> {
  options: Option[];
  loading: boolean;
}

/** "🌊 Vista mare" */
export const optionText = ({ emoji, label }: Pick<VocabularyOption, 'emoji' | 'label'>) =>
  emoji ? `${emoji}\u00a0${label}` : label;

/**
 * A list that the platform publishes and that is the same for everybody, so it is read once for the whole
 * run. A failure gives an empty list, and the next screen asks again.
 */
export function createCachedVocabulary<Option extends VocabularyOption = VocabularyOption>(path: string) {
  let held: Option[] | undefined;
  let request: Promise<Option[]> | undefined;

  async function fetchList(): Promise<Option[]> {
    if (held) return held;
    request ??= readList<Option>(path)
      .then((options) => (held = options))
      .catch(() => [])
      .finally(() => (request = undefined));
    return request;
  }

  function useVocabulary(): Vocabulary<Option> {
    const [options, setOptions] = useState(held);
    useEffect(() => void fetchList().then(setOptions), []);
    return { options: options ?? [], loading: options === undefined };
  }

  return { fetchList, useVocabulary };
}

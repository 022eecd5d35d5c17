import { useEffect, useState } from 'react';
import { readList } from '../core/http/apiClient';

/** A code that records store, with the label that users see. */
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
 * Creates a vocabulary that is the same for everybody, so it is loaded only once. After a failure, the list is empty,
 * and the next screen tries again.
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

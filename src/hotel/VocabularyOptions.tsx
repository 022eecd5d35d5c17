import { optionText, type VocabularyOption } from './createCachedVocabulary';

/** Renders a select's options. A stored code that isn't in the list is added, otherwise the select would hide it. */
export function VocabularyOptions({ options, chosen }: { options: VocabularyOption[]; chosen: string }) {
  const isUnknown = chosen !== '' && options.every(({ code }) => code !== chosen);
  return [...options, ...(isUnknown ? [{ code: chosen, label: chosen }] : [])].map((option) => (
    <option key={option.code} value={option.code}>
      {optionText(option)}
    </option>
  ));
}

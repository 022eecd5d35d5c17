import { optionText, type VocabularyOption } from './createCachedVocabulary';

/**
 * The options of a select. A stored code that the list lacks is offered as it is, or the select would hide
 * it.
 */
export function VocabularyOptions({ options, chosen }: { options: VocabularyOption[]; chosen: string }) {
  const isUnknown = chosen !== '' && options.every(({ code }) => code !== chosen);
  return [...options, ...(isUnknown ? [{ code: chosen, label: chosen }] : [])].map((option) => (
    <option key={option.code} value={option.code}>
      {optionText(option)}
    </option>
  ));
}

import { useEffect, useMemo, useState } from 'react';
import { useLocation, useSearchParams } from 'react-router';
import { currentRoutePath } from '../../core/page/address';
import { readSearch, writeSearch, type Search } from './searchAddress';

export type ChangeSearch = (changes: Partial<Search>) => void;

/** Returns the search in the address, and a function that changes it without a new entry in the history. */
export function useSearch(): [Search, ChangeSearch] {
  const [searchParams, setSearchParams] = useSearchParams();
  const { pathname } = useLocation();
  // The address contains trimmed texts, but a field must keep the space before the next word.
  const [typed, setTyped] = useState({ text: '', placeText: '' });

  const search = useMemo(() => {
    const written = readSearch(searchParams);
    const asTyped = (key: keyof typeof typed) =>
      typed[key].trim() === written[key] ? typed[key] : written[key];
    return { ...written, text: asTyped('text'), placeText: asTyped('placeText') };
  }, [searchParams, typed]);

  useEffect(() => {
    // The app starts on this page, and the link that launched it may have led elsewhere before the first render.
    if (currentRoutePath() !== pathname) return;
    const tidy = writeSearch(searchParams, readSearch(searchParams));
    if (tidy.toString() !== searchParams.toString()) setSearchParams(tidy, { replace: true });
  }, [pathname, searchParams, setSearchParams]);

  function change(changes: Partial<Search>): void {
    const next = { ...search, ...changes };
    setTyped({ text: next.text, placeText: next.placeText });
    setSearchParams(writeSearch(searchParams, next), { replace: true });
  }

  return [search, change];
}

import { useState } from 'react';
import {
  contactInSegment,
  filterCrmContacts,
  isContactable,
  meanPositivePoints,
  type CrmContact,
  type CrmSegment,
} from './crmModel';

const idsOf = (contacts: readonly CrmContact[]) => contacts.filter(isContactable).map(({ id }) => id);

/**
 * Filters the contacts, and selects those who get the email. With `startsWithAll`, everybody is selected until the user
 * changes that, including contacts that only appear when the cached list is refreshed.
 */
export function useContactChoice(contacts: readonly CrmContact[], startsWithAll = false) {
  const [segment, setSegment] = useState<CrmSegment>('all');
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<ReadonlySet<number> | undefined>(
    startsWithAll ? undefined : new Set<number>(),
  );
  const reachable = idsOf(contacts);
  // Leaves out contacts who have withdrawn their consent in the meantime.
  const selection: ReadonlySet<number> = new Set(reachable.filter((id) => !chosen || chosen.has(id)));
  const shown = filterCrmContacts(contacts, segment, search);

  return {
    segment,
    setSegment,
    /** Shows a segment, and selects exactly its contacts. */
    takeSegment(next: CrmSegment): void {
      const mean = meanPositivePoints(contacts);
      setSegment(next);
      setChosen(new Set(idsOf(contacts.filter((contact) => contactInSegment(contact, next, mean)))));
    },
    setSearch,
    shown,
    /** Changes with the filters, so that the list starts at its first page again. */
    shownKey: `${segment} ${search}`,
    reachable,
    reachableShown: idsOf(shown),
    selection,
    choose(ids: readonly number[], isIn: boolean): void {
      const others = [...selection].filter((id) => !ids.includes(id));
      setChosen(new Set(isIn ? [...others, ...ids] : others));
    },
    /** Fixes the selection, so that no new contacts are added to it. */
    settle: () => setChosen(selection),
  };
}

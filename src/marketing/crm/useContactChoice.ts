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
 * Which contacts are on the screen, and who of them gets the mail. With `startsWithAll` everybody does until somebody
 * chooses, also who is only in the answer that follows the remembered one.
 */
export function useContactChoice(contacts: readonly CrmContact[], startsWithAll = false) {
  const [segment, setSegment] = useState<CrmSegment>('all');
  const [search, setSearch] = useState('');
  const [chosen, setChosen] = useState<ReadonlySet<number> | undefined>(
    startsWithAll ? undefined : new Set<number>(),
  );
  const reachable = idsOf(contacts);
  // Whoever has withdrawn since is no longer part of it.
  const selection: ReadonlySet<number> = new Set(reachable.filter((id) => !chosen || chosen.has(id)));
  const shown = filterCrmContacts(contacts, segment, search);

  return {
    segment,
    setSegment,
    /** Takes everybody of the segment, and nobody else. */
    takeSegment(next: CrmSegment): void {
      const mean = meanPositivePoints(contacts);
      setSegment(next);
      setChosen(new Set(idsOf(contacts.filter((contact) => contactInSegment(contact, next, mean)))));
    },
    setSearch,
    shown,
    /** Another list is read from its first page. */
    shownKey: `${segment} ${search}`,
    reachable,
    reachableShown: idsOf(shown),
    selection,
    choose(ids: readonly number[], isIn: boolean): void {
      const others = [...selection].filter((id) => !ids.includes(id));
      setChosen(new Set(isIn ? [...others, ...ids] : others));
    },
    /** From here on nobody joins by himself. */
    settle: () => setChosen(selection),
  };
}

import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useDraft } from '../../ui/forms/useDraft';
import { useToday } from '../../ui/reading/useToday';
import { beachDays } from '../booking/bookingDays';
import { freeUmbrellasQuery, readUmbrellas } from './beachBookingApi';
import type { PublicUmbrella } from './beachBookingModel';

const later = (one: string, other: string) => (one > other ? one : other);

/** Holds the period, its free umbrellas and the selected one. Changing the period resets the map and the selection. */
export function useUmbrellaSearch(slug: string) {
  const client = useQueryClient();
  const today = useToday();
  const [typed, setTyped] = useDraft(
    `umbrella-period:${slug}`,
    () => ({ start: today, end: today }),
    ({ start }) => !start || start >= today,
  );
  // A half-typed first day can be after the last one. The complete one must not find the last day moved.
  const [endBefore, setEndBefore] = useState(typed.end);
  const [searched, setSearched] = useState(false);
  const [selected, setSelected] = useState<PublicUmbrella>();
  const [lettini, setLettini] = useState(0);

  // Date fields go through empty and impossible values while the user is typing.
  const start = later(typed.start, today);
  const ahead = { start, end: later(typed.end, start) };
  // After a search, keep its period even if midnight passes: it is the one that is booked and shown.
  const period = searched ? typed : ahead;
  const read = useQuery({ ...freeUmbrellasQuery(slug, ahead), enabled: false });

  function changePeriod(changed: typeof typed): void {
    setTyped(changed);
    setSearched(false);
    setSelected(undefined);
  }

  return {
    today,
    typed,
    period,
    days: beachDays(period.start, period.end),
    /** Call this before the first day is edited. */
    rememberEnd: () => setEndBefore(typed.end),
    setStart: (day: string) => changePeriod({ start: day, end: later(endBefore, day) }),
    setEnd: (day: string) => changePeriod({ ...typed, end: day }),
    /** Undefined until this period was searched, and once its first day is over. */
    read: searched && typed.start === start ? read : undefined,
    search(): void {
      changePeriod(ahead);
      setSearched(true);
      void read.refetch();
    },
    selected,
    select(umbrella: PublicUmbrella): void {
      setSelected(umbrella);
      setLettini(umbrella.lettiniCount);
    },
    /** Returns the umbrella as it is now, and shows it to the guest. */
    async reread(umbrella: PublicUmbrella): Promise<PublicUmbrella> {
      // A normal search would hide the map and scroll to it, while the guest is at the button below.
      const umbrellas = await readUmbrellas(slug, ahead).catch(() => undefined);
      if (umbrellas) client.setQueryData(freeUmbrellasQuery(slug, ahead).queryKey, umbrellas);
      const now = umbrellas?.find(({ id }) => id === umbrella.id) ?? umbrella;
      setSelected(now);
      return now;
    },
    lettini,
    setLettini: (count = 0) => setLettini(Math.max(0, Math.min(count, selected?.lettiniCount ?? 0))),
  };
}

export type UmbrellaSearch = ReturnType<typeof useUmbrellaSearch>;

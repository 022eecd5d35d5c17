import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

interface ReadingPlace {
  search: string;
  top: number;
  pages: number;
}

/** A list that grows by pages, or one that is there at once. */
interface Results {
  data?: { pages: unknown[] };
  hasNextPage?: boolean;
  isFetching?: boolean;
  isError?: boolean;
  fetchNextPage?: () => unknown;
}

let leftAt: ReadingPlace | undefined;

/**
 * Who comes back to the list that he left goes on reading where he was. A sign-in empties the cache, so the
 * pages up to there may have to be read again first.
 */
export function useReadingPlace(search: string, results: Results): void {
  const { data, hasNextPage, isFetching, isError, fetchNextPage } = results;
  const pages = data?.pages.length ?? 0;
  const wanted = useRef<ReadingPlace>(undefined);
  const pagesRead = useEffectEvent(() => pages);

  useLayoutEffect(() => {
    wanted.current = leftAt?.search === search && leftAt.top > 0 ? leftAt : undefined;
    return () => {
      // Who leaves before he is back there still wants to go there.
      leftAt = wanted.current ?? { search, top: window.scrollY, pages: pagesRead() };
    };
  }, [search]);

  useEffect(() => {
    const place = wanted.current;
    if (!place || pages === 0) return undefined;
    if (pages < place.pages && hasNextPage && !isError) {
      if (!isFetching) void fetchNextPage?.();
      return undefined;
    }
    // A frame later, since the router begins every page at its top.
    const frame = requestAnimationFrame(() => {
      wanted.current = undefined;
      setTimeout(() => window.scrollTo(0, place.top));
    });
    return () => cancelAnimationFrame(frame);
  }, [search, pages, hasNextPage, isFetching, isError, fetchNextPage]);
}

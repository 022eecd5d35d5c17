import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

interface ReadingPlace {
  search: string;
  top: number;
  pages: number;
}

/** A list that loads page by page, or all at once. */
interface Results {
  data?: { pages: unknown[] };
  hasNextPage?: boolean;
  isFetching?: boolean;
  isError?: boolean;
  fetchNextPage?: () => unknown;
}

let leftAt: ReadingPlace | undefined;

/**
 * Restores the scroll position when the user returns to a list. A sign-in clears the cache, so the pages up to that
 * position may have to be loaded again first.
 */
export function useReadingPlace(search: string, results: Results): void {
  const { data, hasNextPage, isFetching, isError, fetchNextPage } = results;
  const pages = data?.pages.length ?? 0;
  const wanted = useRef<ReadingPlace>(undefined);
  const pagesRead = useEffectEvent(() => pages);

  useLayoutEffect(() => {
    wanted.current = leftAt?.search === search && leftAt.top > 0 ? leftAt : undefined;
    return () => {
      // If the position hasn't been restored yet, keep it for the next time.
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
    // Wait for the next frame, because the router starts every page at its top.
    const frame = requestAnimationFrame(() => {
      wanted.current = undefined;
      setTimeout(() => window.scrollTo(0, place.top));
    });
    return () => cancelAnimationFrame(frame);
  }, [search, pages, hasNextPage, isFetching, isError, fetchNextPage]);
}

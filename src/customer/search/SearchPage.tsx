import { queryClient } from '../../core/http/queryClient';
import { FonteDatiIstat } from '../../ui/geography/FonteDatiIstat';
import { placesQuery } from './clienteSearch';
import { readSearch } from './searchAddress';
import { SearchForm } from './SearchForm';
import { SearchHero } from './SearchHero';
import { SearchResults } from './SearchResults';
import { useSearch } from './useSearch';
import '../../styles/customer/search.css';

/** What the host page has read is in the cache before the page is first drawn, so that no card goes and comes back. */
if (window.firstPlaces) {
  const first = readSearch(new URLSearchParams());
  void queryClient.prefetchInfiniteQuery(placesQuery(first.vertical, first));
}

/** The first page that anybody sees: where to eat, sleep or lie in the sun. */
export default function SearchPage() {
  const [search, change] = useSearch();
  return (
    <div className="bk-search">
      <SearchHero vertical={search.vertical} />
      <SearchForm search={search} change={change} />
      <SearchResults search={search} />
      <FonteDatiIstat />
    </div>
  );
}

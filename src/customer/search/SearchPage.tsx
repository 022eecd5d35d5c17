import { queryClient } from '../../core/http/queryClient';
import { FonteDatiIstat } from '../../ui/geography/FonteDatiIstat';
import { placesQuery } from './clienteSearch';
import { readSearch } from './searchAddress';
import { SearchForm } from './SearchForm';
import { SearchHero } from './SearchHero';
import { SearchResults } from './SearchResults';
import { useSearch } from './useSearch';
import '../../styles/customer/search.css';

/** Cache the places that the host page has read before the first render, so that no card disappears for a moment. */
if (window.firstPlaces) {
  const first = readSearch(new URLSearchParams());
  void queryClient.prefetchInfiniteQuery(placesQuery(first.vertical, first));
}

/** The start page of the portal: places to eat, to sleep, or to lie in the sun. */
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

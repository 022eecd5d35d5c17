import { FonteDatiIstat } from '../../ui/geography/FonteDatiIstat';
import { SearchForm } from './SearchForm';
import { SearchHero } from './SearchHero';
import { SearchResults } from './SearchResults';
import { useSearch } from './useSearch';
import '../../styles/customer/search.css';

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

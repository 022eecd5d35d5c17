import { FonteDatiIstat } from '../../ui/geography/FonteDatiIstat';
import { CoastScene } from './CoastScene';
import { SearchForm } from './SearchForm';
import { SearchResults } from './SearchResults';
import { useSearch } from './useSearch';
import '../../styles/customer/search.css';

/** The first page that anybody sees: where to eat, sleep or lie in the sun. */
export default function SearchPage() {
  const [search, change] = useSearch();
  return (
    <div className="bk-search">
      <div className="bk-search__hero" data-vertical={search.vertical}>
        <CoastScene />
        <h1>
          Dove ti va <br />
          di andare?
        </h1>
      </div>
      <SearchForm search={search} change={change} />
      <SearchResults search={search} />
      <FonteDatiIstat />
    </div>
  );
}

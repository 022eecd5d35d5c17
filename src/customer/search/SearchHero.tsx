/*
 * Draws the scene and the heading without hooks, because firstSearch also uses it outside React.
 */
import { CoastScene } from './CoastScene';
import type { Search } from './searchAddress';

export const SearchHero = ({ vertical }: Pick<Search, 'vertical'>) => (
  <div className="bk-search__hero" data-vertical={vertical}>
    <CoastScene />
    <h1>
      Dove ti va <br />
      di andare?
    </h1>
  </div>
);

import { focusContent } from './focusContent';
import '../../styles/ui/skip-link.css';

/** The first tab stop if the navigation comes before the page. A button, because the URL's fragment is the router's. */
export function SkipLink() {
  return (
    <button type="button" className="button button--main skip-link" onClick={() => focusContent()}>
      Vai al contenuto
    </button>
  );
}

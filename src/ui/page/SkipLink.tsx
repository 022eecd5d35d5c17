import { focusContent } from './focusContent';
import '../../styles/ui/skip-link.css';

/** The first stop of a frame whose navigation comes before the page. A button: the router owns the fragment. */
export function SkipLink() {
  return (
    <button type="button" className="button button--main skip-link" onClick={() => focusContent()}>
      Vai al contenuto
    </button>
  );
}

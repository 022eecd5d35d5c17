/*
 * Keeps the page's h2 elements in state and renders a button for each. A mutation observer reads
 * them again when nodes are added or removed, and a click hands the heading itself to
 * scrollAndFocus.
 */
import { useEffect, useState, type RefObject } from 'react';
import { scrollAndFocus } from '../scrollAndFocus';
import '../../styles/ui/admin-page.css';

const headingsOf = (page: HTMLElement) => [...page.querySelectorAll<HTMLElement>('h2')];

const isSame = (left: HTMLElement[], right: HTMLElement[]) =>
  left.length === right.length && left.every((heading, place) => heading === right[place]);

/** Links to the headings of a long page. The list is updated when sections appear or disappear. */
export function PageIndex({ of }: { of: RefObject<HTMLElement | null> }) {
  const [headings, setHeadings] = useState<HTMLElement[]>([]);

  useEffect(() => {
    const page = of.current;
    if (!page) return;
    // Returning the known array lets React skip the render when a mutation left the headings as
    // they were.
    const read = () => setHeadings((known) => (isSame(known, headingsOf(page)) ? known : headingsOf(page)));
    read();
    const observer = new MutationObserver(read);
    observer.observe(page, { childList: true, subtree: true });
    return () => observer.disconnect();
  }, [of]);

  function jump(heading: HTMLElement): void {
    // A heading can take the focus only with a tabindex, and -1 keeps it out of the tab order.
    heading.tabIndex = -1;
    scrollAndFocus(heading);
  }

  return (
    <nav className="page-index" aria-label="In questa pagina">
      {headings.map((heading) => (
        <button key={heading.textContent} type="button" onClick={() => jump(heading)}>
          {heading.textContent}
        </button>
      ))}
    </nav>
  );
}

import { useEffect, useRef } from 'react';
import { takeFocus } from '../../ui/takeFocus';
import { useCurrentSection } from './useCurrentSection';
import type { TextLanguage } from './useTextLanguage';

interface CategoryStripProps {
  categories: readonly { id: number; name: string }[];
  languageOf?: TextLanguage;
}

export const categorySectionId = (id: number) => `categoria-${id}`;

/** Moves the focus, too, so that keyboard users continue at the category's first dish. */
function goTo(section: HTMLElement | null): void {
  section?.scrollIntoView();
  takeFocus(section?.querySelector('h2'));
}

/** The categories, always in view. A tap scrolls to a category, and the one being read is highlighted. */
export function CategoryStrip({ categories, languageOf }: CategoryStripProps) {
  const sections = categories.map(({ id }) => categorySectionId(id));
  const current = useCurrentSection(sections) ?? sections[0];
  const strip = useRef<HTMLElement>(null);

  useEffect(() => {
    const chip = strip.current?.querySelector<HTMLElement>('[aria-current]');
    if (chip) strip.current?.scrollTo({ left: chip.offsetLeft - 16 });
  }, [current]);

  return (
    <nav ref={strip} className="category-strip as-typed" aria-label="Categorie">
      {categories.map(({ id, name }) => {
        const section = categorySectionId(id);
        return (
          <button
            key={id}
            type="button"
            className="chip"
            lang={languageOf?.(name)}
            aria-current={section === current || undefined}
            onClick={() => goTo(document.getElementById(section))}
          >
            {name}
          </button>
        );
      })}
    </nav>
  );
}

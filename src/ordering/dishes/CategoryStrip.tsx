import { useEffect, useRef } from 'react';
import { useCurrentSection } from './useCurrentSection';

interface CategoryStripProps {
  categories: readonly { id: number; name: string }[];
}

export const categorySectionId = (id: number) => `categoria-${id}`;

/** The categories, always in reach: a tap leads to one, and the strip follows where the guest reads. */
export function CategoryStrip({ categories }: CategoryStripProps) {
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
            aria-current={section === current || undefined}
            onClick={() => document.getElementById(section)?.scrollIntoView()}
          >
            {name}
          </button>
        );
      })}
    </nav>
  );
}

/*
 * Renders a collapsible panel for each section, in the order of `sections`. The heading comes from
 * `meta` and `summarize`, and the body from calling `children` with the section's name.
 */
import type { ReactNode } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import type { SectionMeta } from './contentModel';

interface SectionPanelsProps<Section extends string> {
  sections: readonly Section[];
  meta: Record<Section, SectionMeta>;
  summarize: (section: Section) => string;
  /** The section that is open at first. Defaults to the hero. */
  openAtFirst?: Section;
  children: (section: Section) => ReactNode;
}

/**
 * Without `openAtFirst`, a list that lacks 'hero' starts with no panel open. The variant follows
 * the position: index 0 is 'categories', 1 is 'default', 2 is 'categories' again.
 */
export const SectionPanels = <Section extends string>({
  sections,
  meta,
  summarize,
  openAtFirst,
  children,
}: SectionPanelsProps<Section>) =>
  sections.map((section, index) => {
    const { title, fieldCount } = meta[section];
    return (
      <AdminCollapsiblePanel
        key={section}
        title={title}
        subtitle={summarize(section)}
        count={fieldCount}
        countAriaLabel={`${fieldCount} campi in ${title}`}
        variant={index % 2 === 0 ? 'categories' : 'default'}
        defaultOpen={section === (openAtFirst ?? 'hero')}
      >
        {children(section)}
      </AdminCollapsiblePanel>
    );
  });

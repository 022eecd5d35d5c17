import type { ComponentProps } from 'react';
import { Tabs } from './Tabs';

type FilterChipsProps<Id extends string | number> = Omit<
  ComponentProps<typeof Tabs<Id>>,
  'role' | 'tabClassName'
>;

/** The states or groups of one list, of which one is shown. The views of a page are `Tabs`. */
export const FilterChips = <Id extends string | number>({
  className = '',
  ...tabs
}: FilterChipsProps<Id>) => (
  <Tabs {...tabs} className={`filter-chips ${className}`.trimEnd()} tabClassName="chip" />
);

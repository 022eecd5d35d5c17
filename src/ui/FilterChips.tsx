import type { ComponentProps } from 'react';
import { Tabs } from './Tabs';

type FilterChipsProps<Id extends string | number> = Omit<
  ComponentProps<typeof Tabs<Id>>,
  'role' | 'tabClassName'
>;

/** Filters a list by status or group. For the views of a page, use `Tabs`. */
export const FilterChips = <Id extends string | number>({
  className = '',
  ...tabs
}: FilterChipsProps<Id>) => (
  <Tabs {...tabs} className={`filter-chips ${className}`.trimEnd()} tabClassName="chip" />
);

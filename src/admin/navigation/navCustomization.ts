import type { OvtIconName } from '../../ui/OvtIcon';
import { ADMIN_NAV_FOOTER_ITEMS, ADMIN_NAV_ITEMS, isDivider, isItem } from './adminNavigation';

/** Lets the owner shorten the menu: the entries of each section, and which of them are hidden. */

interface NavCustomizationItem {
  key: string;
  icon: OvtIconName;
  label: string;
  to?: string;
  alwaysVisible: boolean;
  motivoSempreVisibile?: string;
}

export interface NavCustomizationSection {
  key: string;
  label: string;
  alwaysVisible: boolean;
  items: NavCustomizationItem[];
}

const GENERAL_KEY = 'sec-generale';
const FOOTER_KEY = 'sec-footer';

/** Returns true for sections that the menu itself lacks: the entries above the first section, and those at the end. */
export const isSyntheticNavSection = (key: string) => key === GENERAL_KEY || key === FOOTER_KEY;

const toItem = (entry: Omit<NavCustomizationItem, 'alwaysVisible'> & { alwaysVisible?: boolean }) => ({
  key: entry.key,
  icon: entry.icon,
  label: entry.label,
  to: entry.to,
  alwaysVisible: entry.alwaysVisible === true,
  motivoSempreVisibile: entry.motivoSempreVisibile,
});

export function buildNavCustomizationSections(): NavCustomizationSection[] {
  const closing: NavCustomizationItem[] = [];
  let current: NavCustomizationSection = {
    key: GENERAL_KEY,
    label: 'GENERALE',
    alwaysVisible: false,
    items: [],
  };
  const sections = [current];

  for (const entry of ADMIN_NAV_ITEMS) {
    if (isItem(entry)) current.items.push(toItem(entry));
    else if (!isDivider(entry)) closing.push(toItem(entry));
    else if (!entry.lineOnly) {
      const { key, label, alwaysVisible = false } = entry;
      current = { key, label, alwaysVisible, items: [] };
      sections.push(current);
    }
  }
  sections.push({
    key: FOOTER_KEY,
    label: 'IN FONDO AL MENU',
    alwaysVisible: true,
    items: [...ADMIN_NAV_FOOTER_ITEMS.map(toItem), ...closing],
  });
  return sections.filter(({ items }) => items.length > 0);
}

export function getAlwaysVisibleNavKeys(): Set<string> {
  const sections = buildNavCustomizationSections();
  const entries = [...sections, ...sections.flatMap(({ items }) => items)];
  return new Set(entries.filter(({ alwaysVisible }) => alwaysVisible).map(({ key }) => key));
}

/** If a section's header is hidden, this also hides the entries that were added after the list was stored. */
export function withLaterEntries(hidden: readonly string[]): string[] {
  const sections = buildNavCustomizationSections().filter(
    ({ key, alwaysVisible }) => !alwaysVisible && hidden.includes(key),
  );
  return [...new Set([...hidden, ...sections.flatMap(hideableKeys)])];
}

/** Returns the stored keys, without those of entries that can't be hidden. */
export function sanitizeHiddenNavKeys(stored: unknown): Set<string> {
  const always = getAlwaysVisibleNavKeys();
  const keys: unknown[] = Array.isArray(stored) ? stored : [];
  return new Set(keys.filter((key): key is string => typeof key === 'string' && !always.has(key)));
}

const hideableKeys = ({ items }: NavCustomizationSection) =>
  items.filter(({ alwaysVisible }) => !alwaysVisible).map(({ key }) => key);

export function setNavSectionHidden(
  hidden: ReadonlySet<string>,
  section: NavCustomizationSection,
  hide: boolean,
): Set<string> {
  const next = new Set(hidden);
  if (!hide) {
    for (const { key } of [section, ...section.items]) next.delete(key);
  } else if (!section.alwaysVisible) {
    for (const key of hideableKeys(section)) next.add(key);
    if (!isSyntheticNavSection(section.key)) next.add(section.key);
  }
  return next;
}

/** A section's header is hidden exactly while all its entries are. */
export function setNavItemHidden(
  hidden: ReadonlySet<string>,
  section: NavCustomizationSection,
  item: NavCustomizationItem,
  hide: boolean,
): Set<string> {
  const next = new Set(hidden);
  if (!hide) {
    next.delete(item.key);
    next.delete(section.key);
  } else if (!item.alwaysVisible) {
    next.add(item.key);
    const empty = hideableKeys(section).every((key) => next.has(key));
    if (empty && !section.alwaysVisible && !isSyntheticNavSection(section.key)) next.add(section.key);
  }
  return next;
}

import type { ReactNode } from 'react';
import { hapticTap } from '../core/native/haptics';
import { Tabs } from '../ui/Tabs';

interface MobileTabsProps<Id> {
  /** What is chosen here, for those who don't see it. */
  label: string;
  options: readonly { id: Id; label: ReactNode }[];
  value: Id;
  onChange: (id: Id) => void;
  /** A tab list swaps the view below it. */
  role?: 'group' | 'tablist';
  /** A few that share the width, or any number in a strip that scrolls. */
  look?: 'shared' | 'strip';
}

const LOOKS = {
  shared: { className: 'tabs tabs--shared' },
  strip: { className: 'm-strip', tabClassName: 'chip' },
};

/** One of several views or filters. */
export function MobileTabs<Id extends string | number>(props: MobileTabsProps<Id>) {
  const { look = 'shared', ...tabs } = props;
  return <Tabs {...tabs} {...LOOKS[look]} onPress={feelAndCentre} />;
}

function feelAndCentre(tab: HTMLElement): void {
  hapticTap();
  tab.scrollIntoView({ block: 'nearest', inline: 'center' });
}

import type { ReactNode } from 'react';
import { hapticTap } from '../core/native/haptics';
import { Tabs } from '../ui/Tabs';

interface MobileTabsProps<Id> {
  /** Tells screen readers what is chosen here. */
  label: string;
  options: readonly { id: Id; label: ReactNode }[];
  value: Id;
  onChange: (id: Id) => void;
  /** Use "tablist" if the choice switches the view below. */
  role?: 'group' | 'tablist';
  /** "shared" is for a few options that share the width, "strip" for any number in a scrolling strip. */
  look?: 'shared' | 'strip';
}

const LOOKS = {
  shared: { className: 'tabs tabs--shared' },
  strip: { className: 'm-strip', tabClassName: 'chip' },
};

/** Chooses one of several views or filters. */
export function MobileTabs<Id extends string | number>(props: MobileTabsProps<Id>) {
  const { look = 'shared', ...tabs } = props;
  return <Tabs {...tabs} {...LOOKS[look]} onPress={feelAndCentre} />;
}

function feelAndCentre(tab: HTMLElement): void {
  hapticTap();
  tab.scrollIntoView({ block: 'nearest', inline: 'center' });
}

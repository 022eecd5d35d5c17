import { expect, test } from 'vitest';
import { HOME_CONTENT_DEFAULTS } from '../pages/homeContent';
import { keepAskedFields } from './askedFields';

const sent = { ...HOME_CONTENT_DEFAULTS, heroImageUrl: '/faro.jpg' };
const drafted = {
  ...sent,
  heroTitle: 'Nuovo',
  heroImageUrl: '',
  introText: 'Nuovo',
  closingTitle: 'Nuovo',
  closingOverlay: 'navy',
};
const changed = (scope: Parameters<typeof keepAskedFields>[2]) =>
  Object.entries(keepAskedFields(sent, drafted, scope))
    .filter(([name, value]) => value !== sent[name as keyof typeof sent])
    .map(([name]) => name);

test('an answer changes only what was asked for, and never takes a photo away', () => {
  expect(changed({ sectionIntro: true })).toEqual(['heroTitle', 'introText']);
  expect(changed({ includeHero: false, sectionClosing: true })).toEqual(['closingOverlay', 'closingTitle']);
  expect(changed({ includeHero: false, sectionClosing: true, closingCopyOnly: true })).toEqual([
    'closingTitle',
  ]);
});

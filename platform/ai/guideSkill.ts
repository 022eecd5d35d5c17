import { guideFor } from '../../src/guide/guideContent';
import { articleMatchesCategories, type GuideArticle } from '../../src/guide/guideModel';
import { folded } from '../venue/geography';
import { restaurants } from '../venue/venues';
import { phrase, type Skill } from './skill';
import { NOT_UNDERSTOOD } from './talkSkills';

/** "Come invito un cameriere?": the staff's manual knows, and the assistant reads it out. */
export const guideSkill: Skill = {
  words: phrase("(?:come|com'è che|dove|perch[eé]|a cosa serve|che cos'è) (?<question>.+)"),
  *answer({ platform, venue }, { question = '' }) {
    const shown = restaurants(platform).get(venue.id);
    // The assistant stands beside the desk's pages only.
    const { articles } = guideFor({
      payments: shown.platformPaymentsEnabled && shown.platformFiscalEnabled,
      delivery: shown.deliveryFeatureEnabled === true,
      ranking: shown.platformRankEnabled,
      phone: false,
    });
    const asked = stems(question);
    const [best] = articles
      .filter((article) => articleMatchesCategories(article, shown.businessCategories ?? []))
      .map((article) => ({ article, score: relevance(article, asked) }))
      .toSorted((one, other) => other.score - one.score);
    yield best && best.score > 1 ? readOut(best.article) : NOT_UNDERSTOOD;
  },
};

/** "cameriere" and "camerieri" begin alike. Short words say little. */
const stems = (text: string) => [
  ...new Set((folded(text).match(/[a-z]{2,}/g) ?? []).filter(isTelling).map((word) => word.slice(0, 5))),
];
const isTelling = (word: string) => word.length > 3 || ['qr', 'pin', 'iva'].includes(word);

function relevance({ title, subtitle, contentHtml }: GuideArticle, asked: string[]): number {
  const places = [
    title,
    `${subtitle} ${leadOf(contentHtml)}`,
    stepsOf(contentHtml).join(' '),
    plain(contentHtml),
  ].map(stems);
  const weights = [3, 2, 1.5, 0.5];
  return asked.reduce(
    (sum, stem) => sum + (weights[places.findIndex((place) => place.includes(stem))] ?? 0),
    0,
  );
}

const plain = (html: string) =>
  html
    .replace(/<[^>]+>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();

const leadOf = (html: string) => plain(/<p class="guide-lead">(.*?)<\/p>/s.exec(html)?.[1] ?? '');

function stepsOf(html: string): string[] {
  const list = /<ol class="guide-steps">(.*?)<\/ol>/s.exec(html)?.[1] ?? '';
  return [...list.matchAll(/<li>(.*?)<\/li>/gs)].map(([, step = '']) => plain(step));
}

function readOut({ title, contentHtml }: GuideArticle): string {
  const where = /<p class="guide-where">(.*?)<\/p>/s.exec(contentHtml)?.[1];
  const steps = stepsOf(contentHtml).map((step, index) => `${index + 1}. ${step}`);
  return [
    where && `📍 ${plain(where)}`,
    steps.join('\n') || leadOf(contentHtml),
    `Il resto è nella Guida, alla voce «${title}».`,
  ]
    .filter(Boolean)
    .join('\n\n');
}

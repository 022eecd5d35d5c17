import { guideFor } from '../../src/guide/guideContent';
import { articleMatchesCategories, type GuideArticle } from '../../src/guide/guideModel';
import { plainText } from '../kit/plainText';
import { folded } from '../venue/geography';
import { restaurants } from '../venue/venues';
import { phrase, type Skill } from './skill';
import { NOT_UNDERSTOOD } from './talkSkills';

/** "Come invito un cameriere?": answers with an article from the staff's manual. */
export const guideSkill: Skill = {
  words: phrase("(?:come|com'è che|dove|perch[eé]|a cosa serve|che cos'è) (?<question>.+)"),
  *answer({ platform, venue }, { question = '' }) {
    const shown = restaurants(platform).get(venue.id);
    // The assistant is only available on the desktop pages.
    const { articles } = guideFor({
      payments: shown.platformPaymentsEnabled && shown.platformFiscalEnabled,
      delivery: shown.deliveryFeatureEnabled === true,
      ranking: shown.platformRankEnabled,
      phone: false,
    });
    const places = articles
      .filter((article) => articleMatchesCategories(article, shown.businessCategories ?? []))
      .map((article) => ({ article, stems: stemsOf(article) }));
    // A word that is in every article doesn't help to find the right one.
    const asked = stems(question).map((stem) => {
      const { length } = places.filter((place) => place.stems.some((texts) => texts.includes(stem)));
      return { stem, rarity: length && Math.log(places.length / length) };
    });
    const [best] = places
      .map((place) => ({ article: place.article, score: relevance(place.stems, asked) }))
      .toSorted((one, other) => other.score - one.score);
    yield best && best.score > 1 ? readOut(best.article) : NOT_UNDERSTOOD;
  },
};

/** Returns the first letters of each word, so that "camerieri" matches "cameriere". Short words are mostly ignored. */
const stems = (text: string) => [
  ...new Set(
    (folded(text).match(/[a-z]{2,}/g) ?? [])
      .filter(isTelling)
      .map((word) => word.slice(0, Math.min(5, Math.max(3, word.length - 1)))),
  ),
];
const isTelling = (word: string) =>
  (word.length > 3 || ['qr', 'pin', 'iva'].includes(word)) && !ANYTHING.test(word);
/** Generic verbs ("add", "change") that don't help to find the right article. */
const ANYTHING = /^(?:aggiun|cambi|modific|regist|trov|vedo|faccio|metto|creo)/;

/** Returns the words of each part of an article, most relevant first. `WEIGHTS` has the same order. */
const stemsOf = ({ title, subtitle, contentHtml }: GuideArticle) =>
  [
    title.split(' ')[0] ?? '',
    title,
    [...contentHtml.matchAll(/<li><strong>(.*?)<\/strong>/gs)]
      .map(([, term = '']) => plainText(term))
      .join(' '),
    `${subtitle} ${leadOf(contentHtml)}`,
    stepsOf(contentHtml).join(' '),
    plainText(contentHtml),
  ].map(stems);
const WEIGHTS = [3.5, 3, 2.1, 2, 1.5, 0.5];

const relevance = (places: string[][], asked: { stem: string; rarity: number }[]) =>
  asked.reduce(
    (sum, { stem, rarity }) =>
      sum + rarity * (WEIGHTS[places.findIndex((place) => place.includes(stem))] ?? 0),
    0,
  );

const leadOf = (html: string) => plainText(/<p class="guide-lead">(.*?)<\/p>/s.exec(html)?.[1] ?? '');

function stepsOf(html: string): string[] {
  const list = /<ol class="guide-steps">(.*?)<\/ol>/s.exec(html)?.[1] ?? '';
  return [...list.matchAll(/<li>(.*?)<\/li>/gs)].map(([, step = '']) => plainText(step));
}

function readOut({ title, contentHtml }: GuideArticle): string {
  const where = /<p class="guide-where">(.*?)<\/p>/s.exec(contentHtml)?.[1];
  const steps = stepsOf(contentHtml).map((step, index) => `${index + 1}. ${step}`);
  return [
    where && `📍 ${plainText(where)}`,
    steps.join('\n') || leadOf(contentHtml),
    `Il resto è nella Guida, alla voce «${title}».`,
  ]
    .filter(Boolean)
    .join('\n\n');
}

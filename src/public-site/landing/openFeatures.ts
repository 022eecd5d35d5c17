/*
 * Keeps features that aren't available yet out of the public pages, by flag or by wording, and
 * links some of the others to their own page.
 */
import { LANDING_FEATURES } from '../landingFeatures';

/**
 * Without the g flag, test() keeps no position between calls, so one shared expression is enough.
 */
const COMING_SOON = /in arrivo/i;

/** The features that are already available. */
export const OPEN_FEATURES = LANDING_FEATURES.filter(
  ({ title, inDevelopment }) => !inDevelopment && !COMING_SOON.test(title),
);

/**
 * Splits after '.', '!' or '?' followed by a space, so an abbreviation also ends a sentence. Text
 * without a match keeps its words, but its line breaks become spaces.
 */
export const dropComingSoonSentences = (text: string) =>
  text
    .replace(/([.!?])\s+/g, '$1\n')
    .split('\n')
    .filter((sentence) => !COMING_SOON.test(sentence))
    .join(' ');

/** Pages with more information, by the feature's exact title. */
export const FEATURE_PAGE_LINKS: Readonly<Record<string, string>> = {
  'Importa il menu dalla foto in 1 click': '/importazione-menu-da-foto',
  'QR code col tuo logo per ogni tavolo': '/qr-code-ristorante',
  'Ordini al tavolo in tempo reale': '/ordini-dal-tavolo',
  'Prenotazioni online': '/prenotazioni-ristorante',
  'Allergeni e ingredienti con AI': '/allergeni-ingredienti-menu',
  'Sito vetrina SEO incluso': '/sito-web-ristorante',
};

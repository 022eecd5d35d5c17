import { useEffect } from 'react';
import { withoutPictograms } from '../jsx/ownTexts';

/** Names the window after the page's main heading, unless the page sets a title of its own. */

let claims: { title: string }[] = [];
let hostTitle: string | undefined;

const withBrand = (name: string) => (name.includes('Orvetta') ? name : `${name} · Orvetta`);

function showTitle(): void {
  hostTitle ??= document.title;
  const heading = withoutPictograms(document.querySelector('#root h1')?.textContent ?? '').trim();
  const title = claims.at(-1)?.title ?? (heading ? withBrand(heading) : hostTitle);
  if (document.title !== title) document.title = title;
}

/** Gives the window exactly this title. Returns a function that removes it again. */
export function claimTitle(title: string): () => void {
  const claim = { title };
  claims = [...claims, claim];
  showTitle();
  return () => {
    claims = claims.filter((other) => other !== claim);
    showTitle();
  };
}

/** For pages without a heading, or with one that would be a poor window title. */
export function usePageTitle(name: string | undefined): void {
  useEffect(() => (name ? claimTitle(withBrand(name)) : undefined), [name]);
}

/** Keeps the title in line with the heading, which may come late or change. Returns a function that stops this. */
export function followHeading(): () => void {
  const observer = new MutationObserver(showTitle);
  observer.observe(document.body, { childList: true, characterData: true, subtree: true });
  showTitle();
  return () => observer.disconnect();
}

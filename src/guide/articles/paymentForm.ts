import { article, details, lead, list, steps, tip, where, type Html } from '../articleMarkup';
import { comingSoonBox } from '../comingSoon';
import type { DescribedFeatures, GuideArticle } from '../guideModel';

interface PaymentArticle extends Pick<GuideArticle, 'title' | 'subtitle' | 'categories'> {
  describes: DescribedFeatures;
  lead: string;
  /** Says what works and what doesn't until online payments are available. */
  comingSoon: string;
  where: string;
  /** Instructions by title: how to switch it on, and optionally what guests see. */
  steps: Readonly<Record<string, readonly string[]>>;
  preview?: Html;
  tip: string;
  /** Each text starts with a bold keyword. */
  details: readonly string[];
}

/** Creates an article on payments. Eight of them have the same structure. */
export const paymentArticle = (id: string, about: PaymentArticle): GuideArticle =>
  article(
    id,
    {
      describes: about.describes,
      title: about.title,
      subtitle: about.subtitle,
      categories: about.categories,
    },
    [
      lead(about.lead),
      comingSoonBox(about.comingSoon),
      where(about.where, `Dal computer: ${about.where}`),
      ...Object.entries(about.steps).map(([name, texts]) => steps(name, texts)),
      about.preview ?? '',
      tip(about.tip),
      details('Vuoi sapere tutto?', [list(about.details)]),
    ],
  );

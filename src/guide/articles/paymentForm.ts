import { article, details, lead, list, steps, tip, where, type Html } from '../articleMarkup';
import { comingSoonBox } from '../comingSoon';
import type { DescribedFeatures, GuideArticle } from '../guideModel';

interface PaymentArticle extends Pick<GuideArticle, 'title' | 'subtitle' | 'categories'> {
  describes: DescribedFeatures;
  lead: string;
  /** What works and what doesn't while online payments are closed. */
  comingSoon: string;
  where: string;
  /** How it is switched on, then perhaps what the guest sees. */
  steps: Readonly<Record<string, readonly string[]>>;
  preview?: Html;
  tip: string;
  /** Each begins with its bold keyword. */
  details: readonly string[];
}

/** Eight articles on payments have one form. */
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

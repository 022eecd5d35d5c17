import { platformUrl } from '../../core/page/platformAddresses';
import type { FaqItem } from '../platformFaqs';

/** The records of schema.org by which search engines read the landing pages. */
export type SchemaRecord = { '@type': string } & Record<string, unknown>;

interface Software {
  name: string;
  description: string;
  /** What is not active yet carries "(in arrivo)". */
  featureList?: readonly string[];
  /** "Android, Web" for work done on the staff's own phones. */
  operatingSystem?: string;
  areaServed?: SchemaRecord;
}

export const softwareApplication = ({ name, operatingSystem = 'Web', ...more }: Software): SchemaRecord => ({
  '@type': 'SoftwareApplication',
  name,
  applicationCategory: 'BusinessApplication',
  operatingSystem,
  ...more,
});

export const questionsPage = (questions: readonly FaqItem[]): SchemaRecord => ({
  '@type': 'FAQPage',
  mainEntity: questions.map(({ q, a }) => ({
    '@type': 'Question',
    name: q,
    acceptedAnswer: { '@type': 'Answer', text: a },
  })),
});

export const breadcrumbs = (path: string, name: string): SchemaRecord => ({
  '@type': 'BreadcrumbList',
  itemListElement: [
    { '@type': 'ListItem', position: 1, name: 'Home', item: platformUrl('/') },
    { '@type': 'ListItem', position: 2, name, item: platformUrl(path) },
  ],
});

interface Instructions {
  name: string;
  description: string;
  steps: readonly { name: string; text: string }[];
}

export const howTo = ({ name, description, steps }: Instructions): SchemaRecord => ({
  '@type': 'HowTo',
  name,
  description,
  step: steps.map((step, index) => ({ '@type': 'HowToStep', position: index + 1, ...step })),
});

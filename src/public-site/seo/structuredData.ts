import { platformUrl } from '../../core/page/platformAddresses';
import type { FaqItem } from '../platformFaqs';

/** A schema.org record, which describes a landing page to search engines. */
export type SchemaRecord = { '@type': string } & Record<string, unknown>;

interface Software {
  name: string;
  description: string;
  /** Mark features that aren't available yet with "(in arrivo)". */
  featureList?: readonly string[];
  /** "Android, Web" for features that staff use on their own phones. */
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

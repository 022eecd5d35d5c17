/*
 * Shows the frequently asked questions as a list in which at most one answer is open. `useFaqs`
 * supplies the same list to the page and to its structured data, so search engines get what
 * visitors see. `FaqPage` keeps the open question, and `Faq` just displays its state and reports
 * clicks.
 */
import { useQuery } from '@tanstack/react-query';
import { useId, useMemo, useState } from 'react';
import { readList } from '../../core/http/apiClient';
import { usePageMeta } from '../../core/page/pageMeta';
import { OvtIcon } from '../../ui/OvtIcon';
import { OvtMarketingShell } from '../frame/OvtMarketingShell';
import { LANDING_COPY } from '../landingCopy';
import { PLATFORM_FAQS, type FaqItem } from '../platformFaqs';
import { getPageMeta } from '../seo/routeMeta';
import { questionsPage } from '../seo/structuredData';
import '../../styles/public-site/faq.css';

/**
 * Skips null entries and those whose question or answer is missing or empty: `flatMap` drops the
 * empty arrays and unwraps the others.
 */
const fetchPublicFaqs = async (): Promise<FaqItem[]> =>
  (await readList<{ question?: string; answer?: string } | null>('/api/public/faqs')).flatMap((faq) =>
    faq?.question && faq.answer ? { q: faq.question, a: faq.answer } : [],
  );

/** Returns the platform's questions. Until they are loaded, or if there are none, returns the app's own. */
function useFaqs(): readonly FaqItem[] {
  // `data` is also undefined if the first request fails, so the page then keeps the app's own
  // questions.
  const { data } = useQuery({ queryKey: ['platform-faqs'], queryFn: fetchPublicFaqs });
  return data?.length ? data : PLATFORM_FAQS;
}

export default function FaqPage() {
  const faqs = useFaqs();
  /** The open question. Not its position, which may belong to another question once the platform's list is loaded. */
  const [open, setOpen] = useState<string>();
  // Memoized, so that opening a question doesn't create new metadata; only another list does.
  usePageMeta(
    useMemo(
      () => ({
        ...getPageMeta('/faq'),
        jsonLd: { '@context': 'https://schema.org', ...questionsPage(faqs) },
      }),
      [faqs],
    ),
  );
  // The question's text serves as the key and as the mark of the open entry. Two equal questions
  // would therefore open together. Clicking the open one sets undefined, which closes it.
  return (
    <OvtMarketingShell pageClassName="ovt-faq-page">
      <h1>{LANDING_COPY.faqTitle}</h1>
      <p className="ovt-faq-page__lead">Le risposte alle domande più comuni su Orvetta.</p>
      {faqs.map((faq) => (
        <Faq
          key={faq.q}
          faq={faq}
          isOpen={faq.q === open}
          onToggle={() => setOpen(faq.q === open ? undefined : faq.q)}
        />
      ))}
    </OvtMarketingShell>
  );
}

/**
 * The closed answer stays in the DOM with `hidden`, so the ID in `aria-controls` always has a
 * target.
 */
function Faq({ faq, isOpen, onToggle }: { faq: FaqItem; isOpen: boolean; onToggle: () => void }) {
  const answerId = useId();
  return (
    <div className="ovt-faq">
      <h2>
        <button type="button" aria-expanded={isOpen} aria-controls={answerId} onClick={onToggle}>
          {faq.q}
          <span className="ovt-faq__toggle">
            <OvtIcon name="plus" size={14} />
          </span>
        </button>
      </h2>
      <p id={answerId} hidden={!isOpen}>
        {faq.a}
      </p>
    </div>
  );
}

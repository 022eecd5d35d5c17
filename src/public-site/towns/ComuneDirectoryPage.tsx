/*
 * Turns a kind of venue and the town slug in the address into a page of venue cards. The content
 * is either what readComuneSsr delivers or the result of the query, and both end up in one
 * query-shaped object that the metadata, the not-found check and the view read from. In that
 * object, null means that the town has no page, while undefined means that there is no answer yet.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useParams } from 'react-router';
import { usePageMeta } from '../../core/page/pageMeta';
import { platformUrl, publicRestaurantUrl } from '../../core/page/platformAddresses';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import NotFoundPage from '../../ui/page/NotFoundPage';
import { Breadcrumb } from '../blocks/Breadcrumb';
import { OvtMarketingShell } from '../frame/OvtMarketingShell';
import { readComuneSsr } from '../seo/ssrData';
import {
  COMUNE_DIRECTORY_SEGMENTS,
  comuneDirectoryQuery,
  type ComuneCard,
  type ComuneDirectoryData,
  type ComuneSegment,
} from './comuneDirectory';

/** Creates the component that lists one kind of venue in a town. */
export const comuneDirectoryPage = (segment: ComuneSegment) => () => (
  <ComuneDirectoryPage segment={segment} />
);

export function ComuneDirectoryPage({ segment }: { segment: ComuneSegment }) {
  const { comune: slug = '' } = useParams();
  // Kept until the segment or the slug changes, so moving on to another town looks for delivered
  // data again.
  const delivered = useMemo(() => readComuneSsr(segment, slug), [segment, slug]);
  // With delivered data, the query stays disabled, so the browser doesn't load the same venues a
  // second time. The hook itself still has to run on each render.
  const read = useQuery({ ...comuneDirectoryQuery(segment, slug), enabled: !delivered });
  const query = delivered ? { ...read, data: delivered, error: null } : read;
  const copy = query.data?.copy;
  const url = platformUrl(`/${segment}/${slug}`);
  // Must stay above the early return below, because React needs the same hooks in the same order
  // on each render. Until the copy is there, the fallback texts are used.
  usePageMeta({
    title: copy?.title ?? 'Orvetta',
    description: copy?.description ?? '',
    canonicalUrl: url,
    ogUrl: url,
  });

  // Compares strictly with null. A looser check would also catch undefined, and show the not-found
  // page while the venues are still loading.
  if (query.data === null) return <NotFoundPage />;
  return (
    <OvtMarketingShell pageClassName="seo-public-page">
      <AsyncView query={query} what="i locali">
        {(directory) => directory && <Directory directory={directory} segment={segment} />}
      </AsyncView>
    </OvtMarketingShell>
  );
}

function Directory({ directory, segment }: { directory: ComuneDirectoryData; segment: ComuneSegment }) {
  const { copy, dirH1, cards } = directory;
  const { directoryPath, listLabel } = COMUNE_DIRECTORY_SEGMENTS[segment];
  return (
    <div className="seo-page seo-page--directory seo-page--comune">
      <Breadcrumb
        steps={[
          { label: 'Home', to: '/' },
          { label: dirH1, to: directoryPath },
        ]}
        current={copy.h1}
      />
      <header className="seo-hero">
        <h1 className="seo-h1 seo-h1--display">{copy.h1}</h1>
        {copy.intro.map((paragraph) => (
          <p key={paragraph} className="seo-lead seo-lead--center">
            {paragraph}
          </p>
        ))}
      </header>
      <section aria-labelledby="comune-locali">
        <h2 id="comune-locali">{listLabel}</h2>
        <div className="seo-places">
          {cards.map((card) => (
            <ComunePlaceCard key={card.slug} card={card} />
          ))}
        </div>
      </section>
      <section className="seo-more">
        <Link className="button button--line" to={directoryPath}>
          Cerca in tutta Italia →
        </Link>
      </section>
    </div>
  );
}

/** Links to the venue's website. That isn't a page of the app, so the links are plain ones. */
function ComunePlaceCard({ card: { slug, name, city, description, details } }: { card: ComuneCard }) {
  // The slug becomes part of an address, so it is encoded: "bar&co" turns into "bar%26co".
  const site = publicRestaurantUrl(encodeURIComponent(slug));
  return (
    <article className="seo-place">
      <h2>
        <a href={site}>{name}</a>
      </h2>
      {[city, description, details].map((text) => text && <p key={text}>{text}</p>)}
      <a className="seo-link seo-link--bold" href={site}>
        Vai al sito di {name} →
      </a>
    </article>
  );
}

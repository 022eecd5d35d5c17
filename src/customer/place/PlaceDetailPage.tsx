/*
 * Shows one venue, first from the search result carried in the navigation state, then from the
 * details fetched for the slug in the address. Both sources go down to the introduction and the
 * actions, which prefer a field of the details and fall back on the summary. The sections below
 * need the details, so a skeleton stands in for them while they load. A failure without details
 * replaces the actions and the skeleton with a note, while a failure after details were loaded
 * leaves them on screen under a stale notice.
 */
import { useQuery } from '@tanstack/react-query';
import { useLocation, useParams } from 'react-router';
import { isMissing } from '../../core/http/errors';
import { erroreDiRete } from '../../core/text/loadFailure';
import { formatPrice } from '../../core/text/money';
import { HTTP_URL_PATTERN } from '../../core/text/webAddress';
import { Link } from '../../ui/Link';
import { StaleNotice } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { DescrizioneRicca } from '../../ui/rich-text/DescrizioneRicca';
import { useStepBack } from '../../ui/useStepBack';
import { ShareVenueButton } from '../../venue/ShareVenueButton';
import type { AFTER_SIGN_IN } from '../entry/afterSignIn';
import { useLinkCerca } from '../frame/lastSearch';
import { ErrorNote, RetryNote, SkeletonList } from '../portalNotes';
import { clientePlaceQuery, type PlaceDetail } from './clientePlace';
import { FavoriteOutcome, PlaceHeart } from './FavoriteButton';
import { PhotoGallery } from './PhotoGallery';
import { BadgeChips, VenueLogo, VenueSiteLink } from './placeMarks';
import { PlaceSections } from './PlaceSections';
import { placeDetailChips, type PlaceSummary } from './placeSummary';
import { PulsantePrenota } from './PulsantePrenota';
import { usePreferiti } from './usePreferiti';
import '../../styles/customer/place.css';

interface KnownPlace {
  detail: PlaceDetail | undefined;
  /** The search result that led here, shown until the details are loaded. */
  summary: PlaceSummary | undefined;
}

export default function PlaceDetailPage() {
  const { slug = '' } = useParams();
  // The state is null if the page was opened straight from its address, so the summary is
  // optional. The cast checks nothing at run time.
  const summary = (useLocation().state as { place?: PlaceSummary } | null)?.place;
  const { data: detail, error, isFetching, refetch } = useQuery(clientePlaceQuery(slug));
  const known = { detail, summary };
  /** The summary is still shown after a failure, because it is still true. */
  const hasFailed = error !== null && !isFetching && !detail;

  // The slug as key remounts the whole page when another venue is opened, so that state kept
  // below, such as the hearts and their messages, doesn't carry over. During a retry without
  // details, hasFailed is false and the skeleton comes back in place of the note.
  return (
    <article key={slug} className="bk-place">
      <BackToResults />
      {error && detail && <StaleNotice what="questo locale" onRetry={() => void refetch()} />}
      {hasFailed &&
        (isMissing(error) ? (
          <ErrorNote>Questo locale non è più disponibile.</ErrorNote>
        ) : (
          <RetryNote onRetry={() => void refetch()}>{erroreDiRete(error, 'questo locale')}</RetryNote>
        ))}
      <Introduction {...known} />
      {!hasFailed && (detail || summary) && <Actions slug={slug} {...known} />}
      {detail && <PlaceSections place={detail} />}
      {!detail && !hasFailed && <SkeletonList rows={2} />}
    </article>
  );
}

function BackToResults() {
  const stepBack = useStepBack();
  const { key, pathname, search, state } = useLocation();
  const lastSearch = useLinkCerca(pathname, search);
  // React Router gives the key 'default' to the location on which the app was opened, where there
  // is no earlier page of the app to step back to.
  const isFirstPage = key === 'default';
  // After a sign-in, one step back leads to the page that required it, which is this one.
  const followsSignIn = (state as typeof AFTER_SIGN_IN.state | null)?.afterSignIn;
  const className = 'button button--quiet bk-place__back';
  // A visitor who comes from a shared link gets a link to the last search, and so does one who
  // returns from the sign-in. After an ordinary navigation, the button goes back through the
  // history instead.
  return isFirstPage || followsSignIn ? (
    <Link className={className} to={lastSearch}>
      ← Torna ai risultati
    </Link>
  ) : (
    <button type="button" className={className} onClick={stepBack}>
      ← Torna ai risultati
    </button>
  );
}

function Introduction({ detail, summary }: KnownPlace) {
  if (!detail && !summary) return null;
  // The first fallback applies only to null or undefined, so the name in the details wins as soon
  // as they are loaded.
  const name = detail?.name ?? summary?.name ?? '';
  const city = detail?.city ?? summary?.city;
  // A summary has no photos, so an empty cover stands in until the details bring the gallery. The
  // badges are replaced as a whole rather than merged, because both sources can contain the same
  // labels. The price test accepts 0 but not null.
  return (
    <>
      {detail ? (
        <PhotoGallery photos={detail.photos} fallbackCoverUrl={detail.coverImageUrl} venueName={name} />
      ) : (
        <div className="bk-cover" />
      )}
      <header className="bk-place__head">
        <VenueLogo name={name} logoUrl={detail?.logoUrl ?? summary?.logoUrl} />
        <div>
          <h1>{name}</h1>
          {city && <p className="soft">{city}</p>}
        </div>
      </header>
      <BadgeChips badges={detail ? placeDetailChips(detail) : (summary?.badges ?? [])} />
      {detail?.ayceEnabled && typeof detail.aycePriceCents === 'number' && (
        <p className="bk-place__offer">All you can eat a {formatPrice(detail.aycePriceCents)} a persona</p>
      )}
      <DescrizioneRicca testo={detail?.description ?? summary?.description} />
    </>
  );
}

function Actions({ slug, detail, summary }: KnownPlace & { slug: string }) {
  // Called once here, so that the heart and the message below it read the same state. A second
  // call would load its own hearts and miss the outcome of the tap.
  const preferiti = usePreferiti();
  const name = detail?.name ?? summary?.name;
  // An empty name also gets the generic wording, because this text ends up inside sentences and
  // labels.
  const sentenceName = name || 'questo locale';
  const reviewUrl = detail?.googleReviewUrl ?? '';
  // The vertical of the search travels on to the booking page: 'dormire' adds "?m=dormire" to its
  // address. Without a summary nothing is added. The review link appears only if its address
  // matches the web address pattern.
  return (
    <div className="bk-place__actions">
      {detail ? (
        <PulsantePrenota
          className="button button--main button--large"
          booking={detail.booking}
          slug={slug}
          nomeLocale={sentenceName}
          query={summary ? `?m=${summary.vertical}` : ''}
        />
      ) : (
        // Reserves the button's space, so that "Condividi" doesn't move while somebody taps it.
        <span className="skeleton bk-place__awaited" />
      )}
      <div className="bk-place__row">
        {detail?.takeawayOrderingAvailable && (
          <Link className="button button--line" to={`/cliente/asporto/${encodeURIComponent(slug)}`}>
            🥡 Ordina d'asporto
          </Link>
        )}
        <ShareVenueButton
          className="button button--line"
          slug={slug}
          customDomain={detail?.customDomain ?? undefined}
          venueName={name || undefined}
        />
      </div>
      <div className="bk-place__row">
        <VenueSiteLink className="button button--line" slug={slug} name={sentenceName} />
        <PlaceHeart slug={slug} nome={sentenceName} variante="testo" preferiti={preferiti} />
      </div>
      <FavoriteOutcome esito={preferiti.esito(slug)} />
      {HTTP_URL_PATTERN.test(reviewUrl) && (
        <ExternalLink className="button button--quiet" href={reviewUrl}>
          ★ Lascia una recensione
        </ExternalLink>
      )}
    </div>
  );
}

import type { MapEmbedResolution } from '../../src/site/maps/mapsApi';
import { extractGoogleMapsEmbedUrl } from '../../src/site/maps/googleMapsEmbed';
import type { Server } from '../kit/server';
import { staff } from '../venue/staff';

const MAP_LINK =
  /^https?:\/\/((www\.)?google\.com\/maps|maps\.app\.goo\.gl|goo\.gl\/maps|maps\.google\.(com|it))(\/|\?|$)\S*$/i;

/** The stand-in doesn't call outside services, so it can't turn the link to a place into an embedded map. */
function resolve(link: string): MapEmbedResolution {
  if (!MAP_LINK.test(link)) return { error: 'Questo non è un indirizzo di Google Maps.' };
  const secure = link.replace(/^http:/i, 'https:');
  const embedUrl = extractGoogleMapsEmbedUrl(secure);
  return embedUrl ? { embedUrl } : { openUrl: secure };
}

export function mapRoutes(server: Server): void {
  server.get('/api/maps/resolve-embed', staff('SITE_BUILDER'), ({ query }) => resolve(query.url ?? ''));
}

import { platformFile } from '../../core/page/platformFile';
import { DEFAULT_OG_IMAGE_URL } from '../../core/page/platformAddresses';
import { shareHostLabel, truncateWithEllipsis, type SharePreview } from './searchTexts';

const TITLE_LENGTH = 88;
const DESCRIPTION_LENGTH = 120;

/**
 * The card that messengers and social networks make of a link: light in either colour scheme. The platform's own
 * picture comes with the app.
 */
export const SocialSharePreview = ({
  imageUrl,
  title,
  description,
  address,
}: Omit<SharePreview, 'source'> & { address: string }) => (
  <div className="share-preview light" role="group" aria-label="Anteprima del link condiviso">
    <img
      src={imageUrl === DEFAULT_OG_IMAGE_URL ? '/og-default.png' : platformFile(imageUrl)}
      alt="Immagine che accompagnerà il link condiviso"
      loading="lazy"
    />
    <p className="share-preview__host">{shareHostLabel(address)}</p>
    <p className="share-preview__title">{truncateWithEllipsis(title || 'Il tuo ristorante', TITLE_LENGTH)}</p>
    {description.trim() && (
      <p className="small soft">{truncateWithEllipsis(description, DESCRIPTION_LENGTH)}</p>
    )}
  </div>
);

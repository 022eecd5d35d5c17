import { platformFile } from '../../core/page/platformFile';
import { DEFAULT_OG_IMAGE_URL } from '../../core/page/platformAddresses';
import { shareHostLabel, truncateWithEllipsis, type SharePreview } from './searchTexts';

const TITLE_LENGTH = 88;
const DESCRIPTION_LENGTH = 120;

/**
 * Shows a shared link as messengers and social networks do: light even in dark mode. The platform's default image comes
 * with the app.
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

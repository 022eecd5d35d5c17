/*
 * Shows a venue's photos according to their number: the fallback cover or nothing for none, a
 * plain cover for one, and a large photo with a row of thumbnails for more. The fallback is
 * ignored as soon as there is one photo.
 */
import { useState } from 'react';
import { asArray } from '../../core/text/values';
import { Photo } from '../../ui/images/Photo';
import '../../styles/customer/place.css';

interface PhotoGalleryProps {
  photos: string[] | null | undefined;
  fallbackCoverUrl?: string | null;
  venueName: string;
}

export function PhotoGallery({ photos: given, fallbackCoverUrl, venueName }: PhotoGalleryProps) {
  const photos = asArray<string>(given);
  // This must stay above the early returns, because the number of photos may change between
  // renders.
  const [chosen, setChosen] = useState(0);
  const count = photos.length;
  if (count === 0) return fallbackCoverUrl ? <Photo className="bk-cover" src={fallbackCoverUrl} /> : null;
  if (count === 1)
    return <Photo className="bk-cover" src={photos[0]} alt={`${venueName} — foto del locale`} />;

  // The remainder keeps the index valid if the list gets shorter: with 4 chosen and 3 photos left,
  // index 1 is shown.
  const shown = chosen % count;
  return (
    <div className="bk-gallery">
      <Photo className="bk-cover" src={photos[shown]} alt={`${venueName} — foto ${shown + 1} di ${count}`}>
        <div className="bk-cover" />
      </Photo>
      <div className="bk-gallery__thumbs" role="group" aria-label="Foto del locale">
        {photos.map((photo, index) => (
          <button
            key={index}
            type="button"
            aria-label={`Mostra la foto ${index + 1} di ${count}`}
            aria-pressed={index === shown}
            onClick={() => setChosen(index)}
          >
            <Photo src={photo} loading="lazy" />
          </button>
        ))}
      </div>
    </div>
  );
}

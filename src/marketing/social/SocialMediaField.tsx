/*
 * Draws the media part of the composer and turns clicks into changes of the composer's form. It
 * keeps no copy of the media: the list comes from `composer.form`, and edits go back as a new
 * array through `change`, or through `upload` and `addImage`. The chosen kind decides whether the
 * image strip or the single video is shown, and switching kind empties the list. The only state
 * held here is whether the image library is open.
 */
import { useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FieldError } from '../../ui/fields/FieldError';
import { FileButton } from '../../ui/fields/FileButton';
import { ImagePickerModal } from '../../ui/images/ImagePickerModal';
import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { moveItem } from '../../ui/sortable/sorting';
import { Tabs } from '../../ui/Tabs';
import { countImageMedia, countVideoMedia, isCarouselMedia, SOCIAL_MAX_IMAGES } from './socialModel';
import type { SocialComposerState, SocialForm } from './useSocialComposer';

/**
 * Text for the help line alone. Nothing in this component compares a file with it.
 */
const SOCIAL_VIDEO_MAX_LABEL = '100 MB';

/** Edits the media of a post: up to ten images in their order, or one video. */
export function SocialMediaField({ composer }: { composer: SocialComposerState }) {
  const { form, change, isUploading, upload } = composer;
  const { kind, media } = form;
  const confirm = useConfirm();
  // The kind tabs and the video buttons wait for both a running action and a running upload.
  // `Images` reads the two flags apart, because it allows some edits while a file is on its way.
  const isHeld = composer.busy || isUploading;

  // The tabs show `kind` from the form, so they stay on the old kind while the question is open,
  // and also when the user declines it.
  function chooseKind(next: SocialForm['kind']): void {
    // Without this stop, a click on the tab that is already active would offer to remove the
    // media, and confirming would empty the list.
    if (next === kind || isHeld) return;
    // Kind and media change in one call, so the form doesn't pass through a state with images
    // under "video". `Video` takes the address of the first item without looking at its type, so a
    // leftover image would end up in the player.
    const swap = () => change({ kind: next, media: [] });
    // With an empty list nothing can be lost, so the swap happens without a question.
    if (media.length === 0) swap();
    else
      confirm(
        {
          title: 'Cambiare tipo di contenuto rimuove i media già aggiunti. Continuare?',
          confirm: 'Cambia',
        },
        swap,
      );
  }

  return (
    <div className="field" role="group" aria-label="Contenuto" data-invalid={composer.errors.media && true}>
      <span className="field__label">Contenuto</span>
      <div className="cluster">
        <Tabs
          label="Tipo di contenuto"
          options={[
            { id: 'images', label: '🖼️ Immagini' },
            { id: 'video', label: '🎬 Video' },
          ]}
          value={kind}
          onChange={chooseKind}
        />
        <span className="soft">
          {kind === 'images'
            ? `${countImageMedia(media)}/${SOCIAL_MAX_IMAGES}`
            : `${countVideoMedia(media)}/1`}
        </span>
      </div>
      {kind === 'images' ? (
        <Images composer={composer} />
      ) : (
        <Video
          url={media[0]?.url}
          disabled={isHeld}
          percent={composer.percent}
          onFile={upload}
          onRemove={() => change({ media: [] })}
        />
      )}
      <FieldError>{composer.errors.media}</FieldError>
    </div>
  );
}

/** During an upload, other images can still be added from the library, and moved. */
function Images({ composer }: { composer: SocialComposerState }) {
  // The place of a running upload is reserved. With nine images and one on its way, `isFull` is
  // already true (9 + 1 >= 10), which locks the library button too. Otherwise the library could
  // fill the tenth place before the upload arrives.
  const { change, busy: disabled, isUploading, upload, addImage } = composer;
  const { media } = composer.form;
  const [isLibraryOpen, setIsLibraryOpen] = useState(false);
  // The image that is being uploaded counts, too.
  const isFull = countImageMedia(media) + Number(isUploading) >= SOCIAL_MAX_IMAGES;

  return (
    <>
      <div className="cluster">
        <FileButton
          accept="image/*"
          disabled={disabled || isUploading || isFull}
          onPick={([file]) => file && upload(file)}
        >
          {isUploading ? 'Caricamento…' : '📁 Carica'}
        </FileButton>
        <button
          type="button"
          className="button button--line"
          disabled={disabled || isFull}
          onClick={() => setIsLibraryOpen(true)}
        >
          🖼️ Dalle tue immagini
        </button>
      </div>
      {media.length > 0 && (
        <>
          <ol className="social-strip" aria-label="Immagini del post, in ordine">
            {media.map(({ url }, index) => {
              // People see numbers from 1, while `moveItem` and `toSpliced` work with the index
              // from 0.
              const n = index + 1;
              // The key joins address and number because the same picture may be in the list
              // twice, and the address alone would then give two equal keys. `change` gets new
              // arrays: `toSpliced` copies, so the form's current list isn't altered in place.
              return (
                <li key={`${url} ${n}`}>
                  <img src={platformFile(url)} alt={`Immagine ${n} di ${media.length}`} />
                  <span className="social-strip__number">{n}</span>
                  <span className="social-strip__tools">
                    <MoveButtons
                      name="Immagine"
                      place={index}
                      count={media.length}
                      up={`Sposta su l'immagine ${n}`}
                      down={`Sposta giù l'immagine ${n}`}
                      held={disabled}
                      onMove={(step) => change({ media: moveItem(media, index, index + step) })}
                    />
                    <button
                      type="button"
                      className="button button--quiet button--icon"
                      aria-label={`Rimuovi l'immagine ${n}`}
                      disabled={disabled}
                      onClick={() => change({ media: media.toSpliced(index, 1) })}
                    >
                      ✕
                    </button>
                  </span>
                </li>
              );
            })}
          </ol>
          <p className="help">
            {isCarouselMedia(media) && <span className="state">🎠 Carosello</span>} Da 2 immagini in su il
            post esce come carosello, nell’ordine mostrato.
          </p>
        </>
      )}
      <ImagePickerModal
        isOpen={isLibraryOpen}
        onClose={() => setIsLibraryOpen(false)}
        onSelect={(url) => {
          // A picture from the library already has an address, so it goes to `addImage` and needs
          // no upload. When a picture is deleted from the library, the filter below drops each
          // entry with that address, so the post doesn't keep pointing to it.
          setIsLibraryOpen(false);
          addImage(url);
        }}
        onDeleted={(url) => change({ media: media.filter((item) => item.url !== url) })}
      />
    </>
  );
}

interface VideoProps {
  /**
   * Undefined as long as the post has no video. This alone decides between the player and the
   * upload button.
   */
  url: string | undefined;
  disabled: boolean;
  /**
   * Undefined when there is no progress to show. Zero is a real value.
   */
  percent: number | undefined;
  onFile: (file: File) => void;
  onRemove: () => void;
}

/**
 * Shows one of two states: the player with a remove button, or the upload button with its
 * progress. There is no replace button: the user removes the video first, which brings the upload
 * button back.
 */
function Video({ url, disabled, percent, onFile, onRemove }: VideoProps) {
  if (url)
    return (
      <>
        {/* The venue's own video has no captions. */}
        {/* oxlint-disable-next-line jsx-a11y/media-has-caption */}
        <video className="social-film" src={platformFile(url)} controls />
        <button type="button" className="button button--quiet" disabled={disabled} onClick={onRemove}>
          Rimuovi video
        </button>
      </>
    );
  // `percent` is compared with undefined and not tested for truth, so an upload that has just
  // begun shows "Caricamento… 0%" and an empty bar. `onPick` hands over a list, of which the first
  // file is used; an empty pick does nothing.
  return (
    <>
      <FileButton
        accept="video/mp4,video/quicktime,.mp4,.mov"
        disabled={disabled}
        onPick={([file]) => file && onFile(file)}
      >
        {percent === undefined ? '🎬 Carica video' : `Caricamento… ${percent}%`}
      </FileButton>
      {percent !== undefined && (
        <progress max={100} value={percent} aria-label="Avanzamento caricamento video" />
      )}
      <p className="help">
        Un solo video per post (.mp4 o .mov), massimo {SOCIAL_VIDEO_MAX_LABEL}.
        <br />
        Su Instagram esce come Reel.
      </p>
    </>
  );
}

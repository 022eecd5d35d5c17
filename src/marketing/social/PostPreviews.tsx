/*
 * Draws an approximate Facebook and Instagram view of the post while it is being written. The text
 * is shortened once and shared, each enabled network gets its own card, and both cards show the
 * media through the same component. Nothing is stored here: the previews follow the form passed
 * in.
 */
import { platformFile } from '../../core/page/platformFile';
import { countImageMedia, isCarouselMedia, nameInitials, truncateAtWord } from './socialModel';
import type { SocialForm } from './useSocialComposer';

interface PostPreviewsProps {
  form: SocialForm;
  pageName: string | undefined;
  handle: string | undefined;
}

export function PostPreviews({ form, pageName, handle }: PostPreviewsProps) {
  // The text is trimmed first, so a post of spaces only shows '…' like an empty one.
  const text = truncateAtWord(form.text.trim()) || '…';
  return (
    <aside className="social-previews" aria-label="Anteprima">
      <p>
        <b>Anteprima</b> <span className="soft">Indicativa: l’aspetto finale lo decide la piattaforma.</span>
      </p>
      {form.fbEnabled && <FacebookPreview form={form} text={text} name={pageName || 'La tua pagina'} />}
      {form.igEnabled && (
        <InstagramPreview form={form} text={text} name={handle?.replace(/^@/, '') || 'iltuolocale'} />
      )}
    </aside>
  );
}

interface PreviewProps {
  form: SocialForm;
  text: string;
  name: string;
}

/**
 * Upper limit for the dots below a carousel: 3 images give 3 dots, 8 images give 5.
 */
const DOTS = 5;

const FacebookPreview = ({ form, text, name }: PreviewProps) => (
  <article className="social-preview">
    <header>
      <span className="social-avatar" aria-hidden="true">
        {nameInitials(name)}
      </span>
      <div>
        <b>{name}</b>
        <p>
          Adesso <span aria-hidden="true">· 🌐</span>
        </p>
      </div>
    </header>
    <p className="social-preview__text">{text}</p>
    <Media form={form} />
    {isCarouselMedia(form.media) && (
      <p className="social-preview__dots" aria-hidden="true">
        {'•'.repeat(Math.min(DOTS, countImageMedia(form.media)))}
      </p>
    )}
  </article>
);

/**
 * Unlike the Facebook card, this puts the media above the text and repeats the name in front of
 * it.
 */
const InstagramPreview = ({ form, text, name }: PreviewProps) => (
  <article className="social-preview">
    <header>
      <span className="social-avatar social-avatar--ring" aria-hidden="true">
        {nameInitials(name)}
      </span>
      <b>{name}</b>
    </header>
    <Media form={form} />
    <p aria-hidden="true">♡ 💬 🔖</p>
    <p className="social-preview__text">
      <b>{name}</b> {text}
    </p>
  </article>
);

/**
 * Shows only the first item, since a preview needs no paging. The badge of a carousel therefore
 * stays at 1, for example 1/4 with four images.
 */
function Media({ form: { media } }: { form: SocialForm }) {
  const [first] = media;
  // With no media, `first` is undefined and the card has text only.
  if (!first) return null;
  if (first.type === 'VIDEO')
    return (
      // oxlint-disable-next-line jsx-a11y/media-has-caption
      <video className="social-preview__media" src={platformFile(first.url)} controls preload="metadata" />
    );
  return (
    <div className="social-preview__media">
      <img src={platformFile(first.url)} alt="" />
      {isCarouselMedia(media) && <span>🎠 1/{countImageMedia(media)}</span>}
    </div>
  );
}

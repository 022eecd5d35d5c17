/*
 * Draws a row of links that share an article, and a button that copies its address. Each service
 * is one entry of a table, with a function that builds its link. The component encodes the address
 * and the title before it calls these functions, so they only join texts. Another service
 * therefore needs only another entry, with a label that isn't used yet, because labels are the
 * keys.
 */
import { copyToClipboard } from '../../core/page/clipboard';
import { ExternalLink } from '../../ui/ExternalLink';
import { useTimedFlag } from '../../ui/useTimedFlag';

/**
 * The services for sharing an article, each with its brand colour and a 16 × 16 px icon. Some colours are darker than
 * the original, because white text would be hard to read on them.
 */
const SERVICES = [
  {
    label: 'Facebook',
    colour: '#1467d3',
    mark: 'M9.2 15V8.9h2l.4-2.5H9.2V4.9c0-.8.3-1.3 1.3-1.3h1.2V1.3C11.3 1.2 10.7 1.1 10 1.1 8 1.1 6.7 2.3 6.7 4.5v1.9H4.6v2.5h2.1V15z',
    // The address arrives encoded, with each slash as %2F. Encoding it again here would turn that
    // into %252F. The title is passed too, but a function may ignore it.
    link: (url: string) => `https://www.facebook.com/sharer/sharer.php?u=${url}`,
  },
  {
    label: 'X',
    colour: '#000000',
    mark: 'M2 2h3.3l3 4.1L11.8 2h1.7L9.1 7.2 14 14h-3.3L7.4 9.4 3.5 14H1.8l4.8-5.7zm2.3 1.2 7 9.6h.7l-7-9.6z',
    // An "&" in the title can't start a new parameter, because "A & B" arrives as A%20%26%20B.
    link: (url: string, title: string) => `https://twitter.com/intent/tweet?url=${url}&text=${title}`,
  },
  {
    label: 'LinkedIn',
    colour: '#0a66c2',
    mark: 'M2 6h2.6v8H2zM3.3 2a1.5 1.5 0 1 1 0 3 1.5 1.5 0 0 1 0-3M6.3 6h2.5v1.1C9.2 6.4 10 5.8 11.2 5.8c2.3 0 2.8 1.5 2.8 3.5V14h-2.6V9.8c0-1 0-2-1.2-2s-1.3 1-1.3 2V14H6.3z',
    link: (url: string) => `https://www.linkedin.com/sharing/share-offsite/?url=${url}`,
  },
  {
    label: 'WhatsApp',
    colour: '#12803d',
    mark: 'M8 1.5a6.5 6.5 0 0 0-5.6 9.8L1.5 14.5l3.3-.9A6.5 6.5 0 1 0 8 1.5M5.8 4.6l.9 1.7-.6.8c.6 1.1 1.3 1.8 2.5 2.4l.8-.7 1.7.9c0 1-.8 1.7-1.8 1.6C7 11 4.8 8.6 4.6 6.3c0-.9.5-1.5 1.2-1.7',
    // There is a single text field, so the title and the address share it. The space between them
    // is written as %20 because the rest is already encoded.
    link: (url: string, title: string) => `https://wa.me/?text=${title}%20${url}`,
  },
  {
    label: 'Telegram',
    colour: '#14749e',
    mark: 'M1.5 7.4 14.5 2.3l-2.2 11.2-3.9-2.9-2 2-.4-3.4 5-4.6-6.3 3.9z',
    link: (url: string, title: string) => `https://t.me/share/url?url=${url}&text=${title}`,
  },
  {
    label: 'Pinterest',
    colour: '#d6001f',
    mark: 'M6.5 15 8 8.7c-.5-1.3 0-2.7 1-2.7s1 1 .7 2c-.3 1.2-.4 2 .6 2 1.5 0 2.2-1.7 2.2-3.4C12.5 4.4 11 3 8.6 3 6 3 4.3 4.9 4.3 7c0 .8.3 1.4.6 1.8L4.5 10.2C3.3 9.6 2.6 8.4 2.6 6.9 2.6 3.7 5.2 1.4 8.7 1.4c3.3 0 5.6 2.2 5.6 5.1 0 3-1.8 5.2-4.2 5.2-.9 0-1.6-.4-1.9-.9L7.6 13.5z',
    link: (url: string, title: string) =>
      `https://www.pinterest.com/pin/create/button/?url=${url}&description=${title}`,
  },
  {
    label: 'Reddit',
    colour: '#c73600',
    mark: 'M8 5.5c3.6 0 6.5 1.9 6.5 4.3S11.6 14 8 14s-6.5-1.9-6.5-4.2S4.4 5.5 8 5.5M5.6 8.3a1 1 0 1 0 0 2 1 1 0 0 0 0-2m4.8 0a1 1 0 1 0 0 2 1 1 0 0 0 0-2M8.3 5.3l.8-3.3 2.6.6a1.2 1.2 0 1 1-.2 1L9.8 3.2l-.5 2.1z',
    link: (url: string, title: string) => `https://www.reddit.com/submit?url=${url}&title=${title}`,
  },
  {
    label: 'Email',
    colour: '#555555',
    mark: 'M1.5 3.5h13L8 8.3zm0 1.7L8 10l6.5-4.8v7.3h-13z',
    // Mail programs show a "+" as it is, so spaces must be %20 here. That is what
    // encodeURIComponent produces, unlike URLSearchParams.
    link: (url: string, title: string) => `mailto:?subject=${title}&body=${url}`,
  },
];
/**
 * Kept out of the table because copying is an action of a button and has no link.
 */
const COPY_MARK = 'M5 1.5h9v9h-2V3.5H5zM2 5h8.5v9.5H2z';

/**
 * Paths must be drawn for a 16 × 16 box. They take the colour of the button's text, and the
 * even-odd rule turns inner outlines into holes, such as the two small circles in the Reddit icon.
 */
const Mark = ({ path }: { path: string }) => (
  <svg width="16" height="16" viewBox="0 0 16 16" fill="currentColor" fillRule="evenodd" aria-hidden="true">
    <path d={path} />
  </svg>
);

export function BlogShareButtons({ url, title }: { url: string; title: string }) {
  const [copied, showCopied] = useTimedFlag(2_000);
  const copy = async () => {
    // The label changes only after the copy has succeeded. A click while it still says "Copiato!"
    // copies again, but doesn't set the flag a second time.
    if ((await copyToClipboard(url)) && !copied) showCopied();
  };
  return (
    <section className="blog-share" aria-label="Condividi">
      <p className="blog-share__lead">Condividi questo articolo:</p>
      <div className="blog-share__row">
        {SERVICES.map(({ label, colour, mark, link }) => (
          <ExternalLink
            key={label}
            className="blog-share__button"
            style={{ background: colour }}
            href={link(encodeURIComponent(url), encodeURIComponent(title))}
          >
            <Mark path={mark} />
            {label}
          </ExternalLink>
        ))}
        <button
          type="button"
          className="blog-share__button blog-share__button--copy"
          onClick={() => void copy()}
        >
          <Mark path={COPY_MARK} />
          {copied ? 'Copiato!' : 'Copia link'}
        </button>
      </div>
      <p className="blog-share__hint">
        Su Instagram e TikTok puoi condividere copiando il link e incollandolo nelle Stories o nel tuo post.
      </p>
    </section>
  );
}

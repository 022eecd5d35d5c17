/*
 * Lets the owner upload three photos once and hands each to the shared photo writer, which applies
 * it to the pages. The panel keeps no state of its own: the previews come from the home page's
 * record, and the progress, the error and the retry come from the writer. A new photo therefore
 * appears once the home page's form holds it.
 */
import { FailureLine } from '../../ui/reading/FailureLine';
import { IMAGE_CROP_SPECS } from '../../ui/images/imageCropSlots';
import { ImageUploadField } from '../../ui/images/ImageUploadField';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { joinItalianList } from '../../venue/businessVerticals';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';
import { SITE_PAGE_SHORT_LABELS, type SitePageStep } from '../wizard/wizardSteps';
import type { SharedPhoto } from '../writers/sharedPhotos';

interface SharedPhotosPanelProps {
  /**
   * Just the steps are needed, to name the pages in the hints.
   */
  cards: readonly { step: SitePageStep }[];
  /** The names of the pages, for use in a sentence. */
  names: string;
  /**
   * Locks the fields and the retry button. The hub includes the photo writer's own `busy` in it,
   * so a second upload cannot start while one is being applied.
   */
  busy: boolean;
  wizard: OnboardingWizard;
}

/** Three photos that all pages share, until a page gets its own. */
export function SharedPhotosPanel({ cards, names, busy, wizard }: SharedPhotosPanelProps) {
  // `isSaving` controls just the progress line. The fields follow the wider `busy` prop.
  const { share, retry, busy: isSaving, error } = wizard.writers.sharedPhotos;
  // The home page stands for all pages in the previews. Until its form is there, the fields below
  // get an empty string instead of undefined.
  const home = wizard.records.HOME_PAGE.form?.content;
  // Names the pages a photo reaches, leaving out the one it does not. With cards for home, about,
  // menu and contacts, `pagesBut('MENU_PAGE')` joins the labels of home, about and contacts. If
  // the venue has no card for the page left out, the filter removes nothing and all names stay.
  const pagesBut = (left: SitePageStep) =>
    joinItalianList(
      cards.filter(({ step }) => step !== left).map(({ step }) => SITE_PAGE_SHORT_LABELS[step]),
    );
  // The props that the three upload fields have in common. They are spread first, and each field
  // then adds its own label, crop and value.
  const photo = (kind: SharedPhoto) => ({
    disabled: busy,
    // The upload field knows just the URL. The kind is fixed here and tells the writer which photo
    // to replace.
    onChange: (url: string) => share(kind, url),
  });
  return (
    <AdminCollapsiblePanel
      title="Foto del sito — 3 immagini per tutte le pagine"
      subtitle={`Hero e chiusure di ${names}`}
      count={3}
      countAriaLabel="3 immagini condivise per le pagine del sito"
      variant="categories"
      headingLevel={3}
      defaultOpen
    >
      <div className="stack">
        <p className="help">
          Carica queste 3 foto una volta sola: si collegano automaticamente a tutte le hero e a tutte le
          sezioni di chiusura delle pagine. Potrai sostituirle in seguito pagina per pagina.
        </p>
        <ImageUploadField
          {...photo('hero')}
          label="1 · Foto principale (hero) — orizzontale 16:9"
          hint={`Copertina di ${pagesBut('MENU_PAGE')} (consigliati 1920×1080 px).`}
          cropSpec={IMAGE_CROP_SPECS.hero16x9}
          value={home?.heroImageUrl ?? ''}
        />
        <ImageUploadField
          {...photo('footer')}
          label="2 · Foto di chiusura (footer) — orizzontale 16:9"
          hint={`Sfondo della sezione finale di ${pagesBut('RESERVATIONS_PAGE')} (consigliati 1600×900 px).`}
          cropSpec={IMAGE_CROP_SPECS.banner16x9}
          value={home?.closingImageUrl ?? ''}
        />
        <ImageUploadField
          {...photo('panorama')}
          label="3 · Foto panoramica — larga 21:9"
          hint="Fascia a tutta larghezza «Eleganza/Atmosfera» della Home (consigliati 2400×1029 px)."
          cropSpec={IMAGE_CROP_SPECS.parallaxWide}
          value={home?.eleganceImageUrl ?? ''}
        />
        {isSaving && <output>⏳ Applico l'immagine a tutte le pagine…</output>}
        <FailureLine>{error}</FailureLine>
        {error && (
          <div>
            <button type="button" className="button button--line" disabled={busy} onClick={retry}>
              Riprova
            </button>
          </div>
        )}
      </div>
    </AdminCollapsiblePanel>
  );
}

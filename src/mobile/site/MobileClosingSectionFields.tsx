import { bindFields } from '../../site/editor/bindFields';
import type { ClosingContent } from '../../site/editor/contentModel';
import { PageSlugField } from '../../site/editor/PageSlugField';
import { OptionalSection } from '../../site/editor/OptionalSection';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { MobileSiteDesktopHint } from './MobileHeroFields';

type ClosingTexts = Omit<ClosingContent, 'closingImageUrl' | 'closingOverlay'>;

export function MobileClosingSectionFields({
  content,
  onChange,
}: {
  content: ClosingTexts;
  onChange: (fields: ClosingTexts) => void;
}) {
  const { text, toggle } = bindFields(content, onChange);
  return (
    <OptionalSection label="Mostra sezione di chiusura" {...toggle('closingEnabled')}>
      <TextField label="Titolo" {...text('closingTitle')} />
      <TextAreaField label="Testo" rows={4} {...text('closingText')} />
      <TextField label="Pulsante 1 — testo" {...text('closingCta1Text')} />
      <PageSlugField
        label="Pulsante 1 — pagina di destinazione"
        placeholder="es. prenotazioni"
        {...text('closingCta1Link')}
      />
      <TextField label="Pulsante 2 — testo (facoltativo)" {...text('closingCta2Text')} />
      <PageSlugField
        label="Pulsante 2 — pagina di destinazione"
        placeholder="es. menu"
        {...text('closingCta2Link')}
      />
      <MobileSiteDesktopHint />
    </OptionalSection>
  );
}

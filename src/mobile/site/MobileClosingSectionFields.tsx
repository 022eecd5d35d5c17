/*
 * Edits the texts and two buttons of a page's closing section, inside a switch that shows or hides
 * it. Values come in through content, and edits go out through onChange; nothing is stored here.
 */
import { bindFields } from '../../site/editor/bindFields';
import type { ClosingContent } from '../../site/editor/contentModel';
import { OptionalSection } from '../../site/editor/OptionalSection';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { MobileSiteDesktopHint } from './MobileHeroFields';
import { MobilePageButton } from './MobilePageButton';

/**
 * Without the image and its overlay, this form can neither read nor change them.
 */
type ClosingTexts = Omit<ClosingContent, 'closingImageUrl' | 'closingOverlay'>;

export function MobileClosingSectionFields({
  content,
  onChange,
}: {
  content: ClosingTexts;
  onChange: (fields: ClosingTexts) => void;
}) {
  // Binds each control to its field by name.
  const { text, toggle } = bindFields(content, onChange);
  return (
    <OptionalSection label="Mostra sezione di chiusura" {...toggle('closingEnabled')}>
      <TextField label="Titolo" {...text('closingTitle')} />
      <TextAreaField label="Testo" rows={4} {...text('closingText')} />
      <MobilePageButton number={1} text={text('closingCta1Text')} link={text('closingCta1Link')} />
      <MobilePageButton number={2} text={text('closingCta2Text')} link={text('closingCta2Link')} />
      <MobileSiteDesktopHint />
    </OptionalSection>
  );
}

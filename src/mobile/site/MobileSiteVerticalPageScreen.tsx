/*
 * Edits the hero, introduction, information and closing sections of one page, chosen by `variant`.
 * The beach, rooms and takeaway screens do nothing but pass their variant, so a change here
 * affects all three. Content goes from the page editor to the sheets, either whole or through
 * `bindFields`, and edits come back through `change`.
 */
import { bindFields } from '../../site/editor/bindFields';
import { OptionalSection } from '../../site/editor/OptionalSection';
import { usePageEditor } from '../../site/editor/usePageEditor';
import {
  summarizeVerticalSection,
  VERTICAL_PAGE_SECTION_META,
  VERTICAL_PAGE_SECTIONS,
  VERTICAL_PAGE_VARIANTS,
  type VerticalVariant,
} from '../../site/pages/verticalContent';
import { TextAreaField } from '../../ui/fields/Field';
import { MobileClosingSectionFields } from './MobileClosingSectionFields';
import { MobileContentEditor, ON_THE_PHONE } from './MobileContentEditor';
import { MobilePageHeroFields } from './MobilePageHeroFields';
import { MobileTextBlock } from './MobileTextBlock';

export function MobileSiteVerticalPageScreen({ variant }: { variant: VerticalVariant }) {
  // The editor, the title and the save label take their data from this one record, so they can't
  // end up belonging to different pages.
  const page = VERTICAL_PAGE_VARIANTS[variant];
  const editor = usePageEditor(page, ON_THE_PHONE);
  const { content, change } = editor;
  const { text, toggle } = bindFields(content, change);

  // Looked up by section name below, so each entry of VERTICAL_PAGE_SECTIONS needs its key here,
  // while the order on screen follows that list.
  const sheets = {
    hero: <MobilePageHeroFields content={content} onChange={change} />,
    intro: (
      <MobileTextBlock shown={toggle('introEnabled')} title={text('introTitle')} text={text('introText')} />
    ),
    info: (
      <OptionalSection label="Mostra sezione" {...toggle('infoEnabled')}>
        <TextAreaField label="Informazioni e servizi" rows={6} {...text('infoText')} />
      </OptionalSection>
    ),
    closing: <MobileClosingSectionFields content={content} onChange={change} />,
  };

  return (
    <MobileContentEditor
      title={page.title}
      saveLabel={`Salva ${page.pageLabel}`}
      editor={editor}
      sections={VERTICAL_PAGE_SECTIONS.map((section) => ({
        title: VERTICAL_PAGE_SECTION_META[section].title,
        owns: [section],
        summary: summarizeVerticalSection(section, content),
        fields: sheets[section],
      }))}
    />
  );
}

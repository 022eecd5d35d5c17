/*
 * Edits the about page on the phone, one sheet per section. The page editor holds the content and
 * the saving state; this screen turns its sections into rows and forms, and passes both to the
 * shared editor frame. Edits from each form go back through the same change function.
 */
import { bindFields } from '../../site/editor/bindFields';
import { usePageEditor } from '../../site/editor/usePageEditor';
import {
  ABOUT_PAGE,
  ABOUT_PAGE_SECTION_META,
  ABOUT_PAGE_SECTIONS,
  ABOUT_TEXT_PLACEHOLDERS,
  summarizeAboutSection,
  type AboutSection,
} from '../../site/pages/aboutContent';
import { MobileClosingSectionFields } from './MobileClosingSectionFields';
import { MobileContentEditor, ON_THE_PHONE } from './MobileContentEditor';
import { MobilePageHeroFields } from './MobilePageHeroFields';
import { MobileTextBlock } from './MobileTextBlock';

export default function MobileSiteAboutScreen() {
  const editor = usePageEditor(ABOUT_PAGE, ON_THE_PHONE);
  const { content, change } = editor;
  const { text, toggle } = bindFields(content, change);

  // Hero and closing have buttons, so they get their own forms; the others share one text block. A
  // section's name is also the prefix of its fields: 'closing' owns closingCta1Text, which is how
  // an unsaved edit marks the right row.
  function sheetOf(section: AboutSection) {
    if (section === 'hero') return <MobilePageHeroFields content={content} onChange={change} />;
    if (section === 'closing') return <MobileClosingSectionFields content={content} onChange={change} />;
    return (
      <MobileTextBlock
        shown={toggle(`${section}Enabled`)}
        title={text(`${section}Title`)}
        text={{ ...text(`${section}Text`), placeholder: ABOUT_TEXT_PLACEHOLDERS[section] }}
      />
    );
  }

  return (
    <MobileContentEditor
      title="Chi siamo"
      saveLabel="Salva chi siamo"
      editor={editor}
      sections={ABOUT_PAGE_SECTIONS.map((section) => ({
        title: ABOUT_PAGE_SECTION_META[section].title,
        owns: [section],
        summary: summarizeAboutSection(section, content),
        fields: sheetOf(section),
      }))}
    />
  );
}

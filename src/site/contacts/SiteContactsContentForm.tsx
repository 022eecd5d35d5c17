/*
 * Draws the fields of the contacts page as one fieldset per visible section, and passes the
 * content and its change handler through to ContactRows.
 */
import type { ContentFormProps } from '../editor/sectionFields';
import { ProfileDatumLine } from './contactNotices';
import { ContactRows } from './contactRows';
import { CONTACTS_PAGE_SECTIONS, type ContactsPageContent, type ContactsSection } from './contactsContent';
import { DESKTOP_ROWS } from './desktopRows';
import type { SiteContactsProfileData } from './profileData';

interface SiteContactsContentFormProps extends ContentFormProps<ContactsPageContent, ContactsSection> {
  profile: SiteContactsProfileData;
}

export function SiteContactsContentForm({
  profile,
  disabled,
  visibleSections = CONTACTS_PAGE_SECTIONS,
  ...form
}: SiteContactsContentFormProps) {
  // Filters the full list instead of mapping visibleSections, so the page's order holds and a
  // repeated name adds nothing. A disabled fieldset also disables the form controls inside it.
  return CONTACTS_PAGE_SECTIONS.filter((section) => visibleSections.includes(section)).map((section) => (
    <fieldset key={section} className="stack site-editor__section" disabled={disabled}>
      <ContactRows
        {...form}
        rows={DESKTOP_ROWS[section]}
        datumLine={(datum) => <ProfileDatumLine datum={datum} profile={profile} />}
      />
    </fieldset>
  ));
}

/*
 * Adapts the contacts page to the shared page step. Besides the content held in the wizard's form,
 * the sections depend on the venue's profile data, which comes from a hook and is not edited
 * through `change`.
 */
import {
  CONTACTS_PAGE_SECTION_META,
  CONTACTS_PAGE_SECTIONS,
  summarizeContactsSection,
} from '../../site/contacts/contactsContent';
import { CONTACTS_REWORKS } from '../../site/contacts/contactsReworks';
import { hasPinIn, useSiteContactsProfileData } from '../../site/contacts/profileData';
import { SiteContactsContentForm } from '../../site/contacts/SiteContactsContentForm';
import { pageFormProps, SitePageStep } from './SitePageStep';
import type { StepProps } from '../steps/stepProps';

export default function ContactsPageStepForm({ form, change, wizard }: StepProps<'CONTACTS_PAGE'>) {
  const content = form.content;
  // Read once here and used twice: the summary needs to know whether the profile has a pin, and
  // the section form gets the whole profile. With one source, a closed panel's summary and its
  // open form cannot disagree about the pin.
  const profile = useSiteContactsProfileData();
  return (
    <SitePageStep
      step="CONTACTS_PAGE"
      wizard={wizard}
      sections={CONTACTS_PAGE_SECTIONS}
      meta={CONTACTS_PAGE_SECTION_META}
      summarize={(section) => summarizeContactsSection(section, content, hasPinIn(profile))}
    >
      {(section) => (
        <SiteContactsContentForm
          {...pageFormProps(wizard)}
          visibleSections={[section]}
          value={content}
          onChange={(content) => change({ content })}
          profile={profile}
          reworks={wizard.writers.CONTACTS_PAGE.reworks.bindAll(CONTACTS_REWORKS)}
        />
      )}
    </SitePageStep>
  );
}

/*
 * Renders nothing for the `CONTACTS_PAGE` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function ContactsPageStepForm(_props: StepProps<'CONTACTS_PAGE'>) {
  return null;
}

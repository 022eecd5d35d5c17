/*
 * Renders the editing form shared by the rooms, beach and takeaway pages. The three variants have
 * the same sections and the same fields, and the variant changes just the hints under the two main
 * texts. Values and edits pass through the props, and FormSections gets the sections together with
 * their order and the names to show.
 */
import { TextField } from '../../ui/fields/Field';
import { bindFields } from '../editor/bindFields';
import { OptionalSection } from '../editor/OptionalSection';
import {
  FormSections,
  PageClosingFields,
  PageHeroFields,
  ReworkedText,
  type ContentFormProps,
} from '../editor/sectionFields';
import {
  VERTICAL_PAGE_SECTIONS,
  type VerticalPageContent,
  type VerticalSection,
  type VerticalVariant,
} from './verticalContent';

/**
 * The record is keyed by variant, so a new variant won't compile until it has both hints.
 */
const HINTS: Record<VerticalVariant, { intro: string; info: string }> = {
  rooms: {
    intro: 'Presenta le camere e l’atmosfera della struttura.',
    info: 'Dettagli utili per l’ospite: colazione, orari check-in/out, servizi inclusi, come prenotare.',
  },
  beach: {
    intro: 'Presenta lo stabilimento, gli spazi e i servizi spiaggia.',
    info: 'Dettagli utili: ombrelloni, lettini, servizi, orari, come prenotare o abbonarsi.',
  },
  takeaway: {
    intro: 'Spiega come funziona il ritiro: si sceglie dal menu del giorno e si indica l’ora.',
    info: 'Dettagli utili: dove si ritira, in quanto tempo è pronto, se il menu cambia ogni giorno.',
  },
};

/**
 * The reworks are taken out of the props, so the spread into the hero and closing fields carries
 * just the value, its handler and the theme. The closing part then gets its single rework
 * explicitly, and the hero gets none.
 */
export function SiteVerticalContentForm({
  variant,
  visibleSections,
  disabled,
  reworks,
  ...form
}: ContentFormProps<VerticalPageContent, VerticalSection> & { variant: VerticalVariant }) {
  // The intro and info sections are bound here, while the hero and closing components receive the
  // whole value and bind their own fields. Intro and info each have their own switch; info has a
  // text but no title.
  const { text, toggle } = bindFields(form.value, form.onChange);
  return (
    <FormSections
      order={VERTICAL_PAGE_SECTIONS}
      visibleSections={visibleSections}
      disabled={disabled}
      sections={{
        hero: (
          <PageHeroFields
            {...form}
            imageHint="Usa una foto orizzontale ampia (circa 16:9 o 3:2), almeno ~1920 px di larghezza. Lascia respiro in alto e al centro per titolo e pulsanti."
          />
        ),
        intro: (
          <OptionalSection {...toggle('introEnabled')}>
            <TextField label="Titolo" {...text('introTitle')} />
            <ReworkedText
              rows={5}
              hint={HINTS[variant].intro}
              rework={reworks?.intro}
              {...text('introText')}
            />
          </OptionalSection>
        ),
        info: (
          <OptionalSection {...toggle('infoEnabled')}>
            <ReworkedText rows={5} hint={HINTS[variant].info} rework={reworks?.info} {...text('infoText')} />
          </OptionalSection>
        ),
        closing: (
          <PageClosingFields
            {...form}
            rework={reworks?.closing}
            imageHint="Foto orizzontale molto larga (16:9 o più panoramica). Il testo bianco sta sopra con overlay scuro: scegli zone non troppo chiare."
          />
        ),
      }}
    />
  );
}

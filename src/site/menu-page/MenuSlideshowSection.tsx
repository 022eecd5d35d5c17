/*
 * Edits the slideshow at the top of the menu: a switch, the image slots, the transition effect and
 * the time for each image. The switch decides whether the other controls are rendered or a note
 * takes their place. Each control passes a changed copy of the content to onChange, so the parts
 * stay in step without state of their own.
 */
import { CheckField, Field, DropdownField } from '../../ui/fields/Field';
import { bindFields } from '../editor/bindFields';
import { SectionImageField } from '../editor/contentFields';
import type { MenuSectionProps } from './StyleFields';

export function MenuSlideshowSection(form: MenuSectionProps) {
  // One binding supplies both the checkbox's props and the test below it, so the visible controls
  // can't disagree with the tick. Hiding them doesn't clear the images or the timing.
  const enabled = bindFields(form.value, form.onChange).toggle('slideshowEnabled');
  return (
    <>
      <CheckField label={<strong>Abilita slideshow</strong>} {...enabled} />
      {enabled.checked ? (
        <>
          <Slides {...form} />
          <Transition {...form} />
        </>
      ) : (
        <p className="help">
          Lo slideshow è disabilitato. Il menu mostrerà direttamente le categorie senza immagini in cima.
        </p>
      )}
    </>
  );
}

/**
 * The number of slots is the length of value.images, and no slot is added or removed here. with()
 * returns a new array and leaves the old one untouched: putting "b" in slot 1 of ["a", "", "c"]
 * gives ["a", "b", "c"]. It throws for an index out of range, which can't happen because slot
 * comes from the same array. Keys are positions, since a slot keeps its place whatever image it
 * holds.
 */
const Slides = ({ value, onChange }: MenuSectionProps) => (
  <>
    <p className="help">
      Ogni immagine ha un effetto Ken Burns (zoom lento). Lo slideshow appare solo se è presente almeno 1
      immagine. Le foto sono mostrate a tutta larghezza in cima al menu (spesso come una fascia ampia su
      desktop e quasi a schermo intero in altezza su mobile): usa <strong>immagini orizzontali</strong> (circa
      16:9 o più panoramiche), possibilmente <strong>1920 px o più</strong> in larghezza. Piatti, sala,
      bancone o ingredienti; tieni il soggetto importante <strong>verso il centro</strong>, perché zoom e
      ritaglio possono mangiare i bordi. Stesso stile luminoso tra le slide aiuta la continuità.
    </p>
    <div className="menu-page__slides">
      {value.images.map((image, slot) => (
        <SectionImageField
          key={slot}
          label={slot === 0 ? 'Immagine 1' : `Immagine ${slot + 1} — opzionale`}
          hint={
            slot === 0
              ? 'Orizzontale ampia (≥ 16:9), alta risoluzione, soggetto centrato.'
              : 'Stesso formato della prima. Vuoto = ignorata.'
          }
          cropSpec="slideshowWide"
          value={image}
          onChange={(url) => onChange({ ...value, images: value.images.with(slot, url) })}
        />
      ))}
    </div>
  </>
);

/**
 * The duration is stored in milliseconds and shown in seconds. The slider hands over a string, so
 * "3500" is converted to the number 3500 and appears as 3.5s. Once another effect replaces a
 * stored zoom, its option disappears and can't be picked again here.
 */
const Transition = ({ value, onChange }: MenuSectionProps) => (
  <fieldset className="site-editor__group">
    <legend>⚙️ Impostazioni</legend>
    <div className="form-grid">
      <DropdownField label="Effetto transizione" {...bindFields(value, onChange).text('effect')}>
        <option value="fade">Dissolvenza + Ken Burns (zoom lento)</option>
        <option value="slide">Scorrimento laterale</option>
        {/* Only the phone offers this effect. Without an option, the select would show the first one. */}
        {value.effect === 'zoom' && <option value="zoom">Zoom</option>}
      </DropdownField>
      <Field label="Durata per immagine">
        {(attributes) => (
          <div className="menu-page__duration">
            <input
              {...attributes}
              type="range"
              min={2000}
              max={10_000}
              step={500}
              aria-valuetext={`${value.duration / 1000} secondi`}
              value={value.duration}
              onChange={({ target }) => onChange({ ...value, duration: Number(target.value) })}
            />
            <b className="num">{value.duration / 1000}s</b>
          </div>
        )}
      </Field>
    </div>
  </fieldset>
);

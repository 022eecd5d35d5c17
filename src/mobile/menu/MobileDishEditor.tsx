/*
 * Edits one dish from the phone through four separate writes. The menu switch, the availability
 * switch and the photo are stored at once, while name, price and section collect in local state
 * until they are saved together. The fields show the typed values on top of the stored dish, so a
 * refreshed dish still shows through wherever nothing was typed. Busy state and errors of the four
 * writes are merged, so that one lock and one error line serve the whole form.
 */
import { useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { hapticFeedback } from '../../core/native/haptics';
import { useNativeCamera } from '../../core/native/useNativeCamera';
import { stripHtml } from '../../core/text/withoutMarkup';
import { DishAllergenState } from '../../menu/dishes/DishAllergenState';
import { FREE_DISH_NOTE, type Dish } from '../../menu/dishes/dishesModel';
import { DishSectionFields } from '../../menu/dishes/DishSectionFields';
import type { DishEdits } from '../../menu/dishes/dishUpdate';
import type { DishCatalogue } from '../../menu/dishes/useDishCatalogue';
import { useDishSwitch, useDishUpdate } from '../../menu/dishes/useDishActions';
import { isTranslated } from '../../menu/languages/translatableText';
import { takeDialogTextAsSaved } from '../../ui/dialogs/typedText';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { MAX_IMAGE_UPLOAD_BYTES, uploadAdminImage } from '../../ui/images/uploadImage';
import { combineActions } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { MobileStepper } from '../MobileStepper';

/**
 * Only the two section lists are taken from the catalogue, to fill the category fields. The dish
 * comes separately.
 */
interface MobileDishEditorProps extends Pick<DishCatalogue, 'categories' | 'subCategories'> {
  dish: Dish;
}

/** Edits what changes during service. The switches apply at once, and don't affect what was typed. */
export function MobileDishEditor({ dish, categories, subCategories }: MobileDishEditorProps) {
  const { active, available, imageUrl } = dish;
  // Contains only the fields that were touched. An empty object means that the form shows the
  // stored dish.
  const [typed, setTyped] = useState<DishEdits>({});
  const switching = useDishSwitch(dish, hapticOutcome('Stato non aggiornato.'));
  // Kept apart from the saving action, although both use the same hook. Selling out a dish must
  // not drop the typed text, and the save button must not claim to be saving.
  const selling = useDishUpdate(dish, hapticOutcome('Stato non aggiornato.'));
  const photo = useDishPhoto(dish);
  const saving = useDishUpdate(
    dish,
    hapticOutcome('Modifiche non salvate.', () => {
      takeDialogTextAsSaved();
      // With nothing typed, the fields fall back to the dish itself, and the save button is
      // disabled once the dish holds the new values.
      setTyped({});
    }),
  );
  // Any of the four writes locks the form, so two of them can't be started from here at the same
  // time.
  const { busy, error } = combineActions(switching, selling, photo, saving);

  // Fields that change together, such as category and subcategory, must come in one call. The
  // merge starts from the values of this render, so a second call before the next render would
  // undo the first.
  const change = (fields: DishEdits) => setTyped({ ...typed, ...fields });
  // Typed values win over stored ones. With a stored price of 8 and only a price of 9.5 typed,
  // this gives 9.5 along with the stored name and section.
  const { name, price, categoryId, subcategoryId } = { ...dish, ...typed };
  // Compares values instead of checking whether something was typed. Changing a price from 8 to 9
  // and back to 8 therefore disables saving again, and so does adding just a space after the name.
  const isChanged =
    name.trim() !== dish.name ||
    price !== dish.price ||
    categoryId !== dish.categoryId ||
    subcategoryId !== dish.subcategoryId;

  // Trimmed first, so a name made of spaces counts as empty too.
  const { errors, check } = useFieldErrors({ name: !name.trim() && 'Il nome non può essere vuoto.' });

  // With an empty name nothing is sent: the field shows its error and the phone gives the error
  // feedback. A name that wasn't touched stays undefined, so the name on screen isn't sent as if
  // it had been edited.
  function save(): void {
    // Send only what was typed, because a colleague may have renamed the dish in the meantime.
    if (check()) void saving.run({ ...typed, name: typed.name?.trim() });
    else hapticFeedback('error');
  }

  // A disabled fieldset disables the native controls inside it, so the buttons and fields need no
  // busy check of their own.
  return (
    <fieldset className="dialog__lock" disabled={busy}>
      {error && (
        <p className="dialog__error" role="alert">
          {error}
        </p>
      )}
      <MobileButton block variant={active ? 'secondary' : 'primary'} onClick={() => void switching.run()}>
        {active ? 'Disattiva nel menu' : 'Riattiva nel menu'}
      </MobileButton>
      <MobileButton
        block
        variant={available ? 'secondary' : 'primary'}
        onClick={() => void selling.run({ available: !available })}
      >
        {available ? 'Segna esaurito' : 'Torna disponibile'}
      </MobileButton>

      {imageUrl && <img className="m-dish-photo" src={platformFile(imageUrl)} alt={dish.name} />}
      {photo.available && (
        <MobileButton block variant="secondary" onClick={() => void photo.take()}>
          {photo.capturing && 'Fotocamera aperta…'}
          {!photo.capturing && (imageUrl ? '📷 Rifai la foto' : '📷 Scatta la foto del piatto')}
        </MobileButton>
      )}

      <TextField
        label="Nome"
        // Today's special is often yesterday's dish with a new name, but guests filter by the old one's allergens.
        hint={
          name.trim() !== dish.name &&
          `Descrizione${isTranslated(dish.nameTranslations) ? ', nome nelle altre lingue' : ''} e allergeni restano quelli di prima: si cambiano dal gestionale.`
        }
        error={errors.name}
        value={name}
        onChange={(text) => change({ name: text })}
      />
      <div className="field">
        <span className="field__label">Prezzo</span>
        <MobileStepper
          label={`Prezzo di ${dish.name}`}
          typed
          value={price}
          // A dish from the web administration may cost more, and must keep its price here.
          max={Math.max(999.99, dish.price)}
          step={0.5}
          decimals={2}
          unit="€"
          onChange={(euros) => change({ price: euros })}
        />
        {/* Depends on the stored price: the buttons must not move while the thumb sets a new one. */}
        {dish.price === 0 && <p className="field__hint">{FREE_DISH_NOTE}</p>}
      </div>
      {categories.length > 0 && (
        <DishSectionFields
          categories={categories}
          subCategories={subCategories}
          place={{ categoryId, subcategoryId }}
          onChange={change}
          none="— Nessuna —"
        />
      )}

      <p>
        <DishAllergenState dish={dish} />
      </p>
      <DishTexts dish={dish} />
      <div className="m-dish-save">
        <MobileButton block size="hot" disabled={!isChanged} onClick={save}>
          {saving.busy ? 'Salvataggio…' : 'Salva modifiche'}
        </MobileButton>
      </div>
    </fieldset>
  );
}

/** Takes a photo of the dish, and puts it on the menu at once. */
function useDishPhoto(dish: Dish) {
  // The camera gets the same size limit as the upload, so that a photo isn't taken only to be
  // refused for its size.
  const camera = useNativeCamera('piatto', { maxBytes: MAX_IMAGE_UPLOAD_BYTES });
  const saving = useDishUpdate(dish, hapticOutcome('Foto non salvata.'));

  async function take(): Promise<void> {
    // The catch turns a camera failure into an undefined photo, which skips the upload below.
    const photo = await camera.takePhoto().catch((error: Error) => {
      hapticFeedback('error');
      // The saving action hasn't started at this point and can't notice the failure itself.
      // Reporting it here puts the message in the form's usual error line.
      saving.fail(error.message);
    });
    // Hands over the pending upload instead of waiting for it first. The action then covers both
    // the upload and the dish update, so the form stays locked throughout and either failure is
    // reported the same way.
    if (photo) await saving.run(uploadAdminImage(photo).then((imageUrl) => ({ imageUrl })));
  }
  // The order matters: busy comes last to replace the value from the spreads, so that an open
  // camera locks the form as well as a running save.
  return { ...saving, ...camera, take, busy: saving.busy || camera.capturing };
}

/** Shows the texts for guests. They are written in the web administration. */
function DishTexts({ dish }: { dish: Dish }) {
  // The markup is removed before the check below, so a text that consists only of tags doesn't
  // leave a label with nothing after it.
  const description = stripHtml(dish.description);
  const allergens = stripHtml(dish.allergens);
  if (!description && !allergens) return null;
  return (
    <div className="m-dish-texts">
      {description && (
        <p>
          <b>Descrizione:</b> {description}
        </p>
      )}
      {allergens && (
        <p>
          <b>Allergeni:</b> {allergens}
        </p>
      )}
      <p className="small soft">
        Descrizione, ingredienti e allergeni si modificano dal gestionale, in «Voci menu».
      </p>
    </div>
  );
}

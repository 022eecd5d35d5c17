/*
 * Edits the title and logo of the panel and previews the result. Both values live in the parent's
 * form, and this card reports changes through `onChange`. A picked file is uploaded at once, but
 * only its URL enters the form, so the panel keeps its old logo until the form is saved.
 */
import { platformFile } from '../../core/page/platformFile';
import { TextField } from '../../ui/fields/Field';
import { FileButton } from '../../ui/fields/FileButton';
import { useAction } from '../../ui/writing/useAction';
import { LOGO_SQUARE_64_URL } from '../frame/Sidebar';
import { uploadAdminCustomizationLogo } from '../navigation/adminCustomizationApi';
import type { AppearanceForm } from './appearanceModel';

/**
 * The limit applies to what is typed, before the title is trimmed for saving, so outer spaces
 * count towards the 80.
 */
const MAX_TITLE_LENGTH = 80;

interface BrandCardProps {
  form: AppearanceForm;
  /**
   * Takes just the fields that changed. An upload that ends while the title is being edited
   * therefore brings no outdated title with it.
   */
  onChange: (fields: Partial<AppearanceForm>) => void;
}

export function BrandCard({ form, onChange }: BrandCardProps) {
  // `onDone` receives the uploaded logo's URL and puts it into the draft.
  const upload = useAction(uploadAdminCustomizationLogo, {
    failed: 'Caricamento del logo non riuscito.',
    ifUnconfirmed: false,
    done: 'Logo caricato. Premi «Salva» per applicarlo al pannello.',
    onDone: (logoUrl) => onChange({ logoUrl }),
  });
  // The picker hands over a list and the first file is used; the check covers an empty list.
  // Removing the logo sets null, which brings the default image back in the preview. A title of
  // spaces previews as the default name, in line with the saved form, where it becomes null.
  return (
    <section className="card appearance-card">
      <h2>Marchio del pannello</h2>
      <p className="help">
        È quello che si vede in alto a sinistra, sopra il menu. Vale <strong>solo per il pannello</strong>:
        email, PDF, scontrini e documenti restano col marchio di Orvetta.
      </p>
      <div className="appearance-columns">
        <TextField
          label="Titolo"
          placeholder="Orvetta"
          maxLength={MAX_TITLE_LENGTH}
          hint={`Vuoto = Orvetta. Massimo ${MAX_TITLE_LENGTH} caratteri.`}
          value={form.title}
          onChange={(title) => onChange({ title })}
        />
        <div className="field">
          <span className="field__label">Logo</span>
          <FileButton
            accept="image/*"
            disabled={upload.busy}
            onPick={([file]) => file && void upload.run(file)}
          >
            Scegli il logo
          </FileButton>
          <p className="field__hint">
            {upload.busy ? 'Carico l’immagine…' : 'Un’immagine quadrata rende meglio.'}
          </p>
          {form.logoUrl && (
            <button
              type="button"
              className="button button--plain"
              onClick={() => onChange({ logoUrl: null })}
            >
              Togli il logo e rimetti quello di Orvetta
            </button>
          )}
        </div>
        <div className="field">
          <span className="field__label">Anteprima</span>
          <p className="appearance-brand">
            <img
              src={form.logoUrl ? platformFile(form.logoUrl) : LOGO_SQUARE_64_URL}
              alt=""
              width="32"
              height="32"
            />
            {form.title.trim() || 'Orvetta'}
          </p>
        </div>
      </div>
    </section>
  );
}

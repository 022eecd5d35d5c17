/*
 * Renders the cards for the venue's pictures and for its links. Both are controlled by the profile
 * form: they display its values and pass each edit to change. The pictures card also reports
 * events that aren't form values, namely a finished logo upload and the gallery's uploading state,
 * which the parent uses for its announcement and its save button. The links card leaves the social
 * networks to SocialFields and adds the Google Business address itself.
 */
import { WebAddressField } from '../../ui/fields/WebAddressField';
import { AdminPhotoGalleryField } from '../../ui/images/AdminPhotoGalleryField';
import { ImageUploadField } from '../../ui/images/ImageUploadField';
import { toast } from '../../ui/notices';
import { MAX_PROFILE_PHOTOS, type ProfileFields } from './profileModel';
import { SocialFields } from './SocialFields';

interface PicturesSectionProps extends ProfileFields {
  /**
   * Called in addition to change, which is what brings the new logo address into the form.
   */
  onLogoUploaded: () => void;
  /**
   * Wired to the gallery alone. The logo field has no such callback here, so a logo upload doesn't
   * disable the parent's save button.
   */
  onUploadingChange: (uploading: boolean) => void;
}

export function PicturesSection({ form, change, onLogoUploaded, onUploadingChange }: PicturesSectionProps) {
  // The order of form.photos carries meaning, because the first photo is the cover. Code that
  // handles this list must keep its order. A failed logo upload is reported as a toast and doesn't
  // go through the form's errors, which hold problems with links.
  return (
    <section className="card form-section">
      <h2>Logo e foto</h2>
      <ImageUploadField
        logo
        label="Logo"
        hint="Carica un file o scegli dalla libreria: l'immagine viene salvata sul server."
        uploadLabel="📁 Carica logo"
        libraryLabel="🖼️ DB"
        previewAlt="Logo ristorante"
        value={form.logoUrl}
        onChange={(logoUrl) => change({ logoUrl })}
        onUploaded={onLogoUploaded}
        onUploadError={(description) => toast.error('Errore nel caricamento logo', { description })}
      />
      <AdminPhotoGalleryField
        label="Foto del locale"
        subject="del locale"
        capScope="per locale"
        max={MAX_PROFILE_PHOTOS}
        hint={
          <>
            Le foto che i clienti vedono sulla scheda del locale nell'app. La prima è la copertina:{' '}
            <strong>trascinare o usare le frecce cambia la copertina</strong>. Massimo {MAX_PROFILE_PHOTOS}{' '}
            foto. Se non ne carichi nessuna, sulla scheda resta l'immagine grande della home del tuo sito,
            come adesso.
          </>
        }
        value={form.photos}
        onChange={(photos) => change({ photos })}
        onUploadingChange={onUploadingChange}
      />
    </section>
  );
}

/**
 * errors is optional in ProfileFields, hence the optional access below. An entry can also be
 * false, which means that the address has no problem. The same object goes to SocialFields, which
 * picks the entries of its own networks. The Google Business address stays outside that component
 * because SocialFields works on the short profile, which lacks this field.
 */
export function LinksSection({ form, change, errors }: ProfileFields) {
  return (
    <section className="card form-section">
      <h2>Social</h2>
      <p className="help">
        Collega le pagine del locale. Puoi mostrarle nell'header del mini-sito su tutte le pagine pubbliche.
      </p>
      <SocialFields
        form={form}
        change={change}
        errors={errors}
        iconsHint="Visibili solo per i link compilati. Puoi tenerle nella barra di navigazione — che compare su home, menu, contatti e tutte le pagine del locale — oppure metterle in un angolo dell'immagine di copertina."
      />
      <WebAddressField
        label="Scheda Google Business"
        error={errors?.googleBusinessUrl}
        placeholder="https://maps.app.goo.gl/…"
        hint={
          <>
            L'indirizzo della tua scheda su Google Maps: finisce nei dati strutturati del sito e dice a Google
            che la scheda e il sito sono la stessa attività. Aprila come la vede un cliente e usa{' '}
            <strong>Condividi</strong> per copiare il link. Non è il link «lascia una recensione» (quello si
            imposta nelle Richieste recensioni) e non è l'indirizzo della console con cui la gestisci.
          </>
        }
        value={form.googleBusinessUrl}
        onChange={(googleBusinessUrl) => change({ googleBusinessUrl })}
      />
    </section>
  );
}

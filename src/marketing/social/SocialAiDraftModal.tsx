/*
 * Collects a topic, an optional hint and the wish for an image, and asks the server for a draft
 * post. The answer goes to the parent through `onDraft`, and the dialog then closes itself.
 * Nothing is written into the post here; the dialog only warns which parts of it the draft will
 * replace. The parent keeps this component mounted and switches `isOpen`, so the choices survive
 * closing.
 */
import { useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { CheckField, DropdownField, TextField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import { Options } from '../../ui/fields/Options';
import { requestSocialAiDraft, type SocialAiDraft, type SocialTopic } from './socialApi';

const SOCIAL_AI_TOPICS: { value: SocialTopic; label: string }[] = [
  { value: 'EVENT', label: 'Evento in arrivo' },
  { value: 'DISH', label: 'Piatto del menu' },
  { value: 'PROMO', label: 'Promozione' },
  { value: 'FREE', label: 'Libero' },
];

interface SocialAiDraftModalProps {
  isOpen: boolean;
  /** The current content of the post. */
  written: { text: string; media: readonly unknown[] };
  onClose: () => void;
  onDraft: (draft: SocialAiDraft) => void;
}

/** Asks the AI for a draft. The request is kept while the dialog is closed. */
export function SocialAiDraftModal({ isOpen, written, onClose, onDraft }: SocialAiDraftModalProps) {
  const [form, setForm] = useState({ topic: 'EVENT' as SocialTopic, hint: '', includeImage: false });
  // The trimmed hint comes after the spread so that it overrides the raw one. A hint of spaces
  // only is sent as undefined.
  const asking = useAction(() => requestSocialAiDraft({ ...form, hint: form.hint.trim() || undefined }), {
    failed: 'Generazione non riuscita. Riprova fra poco.',
    ifUnconfirmed: false,
    inPlace: true,
    // Hands over the draft before closing. If the request fails, neither happens, so the dialog
    // stays open with its choices and can be submitted again.
    onDone(draft) {
      onDraft(draft);
      onClose();
    },
  });
  // This has to stay below the hooks, because React needs the same hooks on each render, open or
  // closed.
  if (!isOpen) return null;
  // The conditions give '' or false when they don't apply, and the filter drops those. With text
  // and one photo in the post, only 'il testo' is listed until the image is ticked, then both are.
  const replaced = [
    written.text.trim() && 'il testo',
    form.includeImage && written.media.length > 0 && 'le foto o il video',
  ].filter(Boolean);

  return (
    <Dialog
      title="Fatti proporre un post"
      busy={asking.busy}
      error={asking.error}
      onSubmit={() => void asking.run()}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Annulla
          </button>
          <button type="submit" className="button button--main">
            {asking.busy ? 'Generazione…' : 'Genera bozza'}
          </button>
        </>
      }
    >
      <p className="soft">✨ Assistente AI</p>
      <p>
        L’AI prepara una bozza: la rivedi, la modifichi e decidi tu se e quando pubblicarla. Non esce nulla da
        solo.
      </p>
      <DropdownField
        label="Di cosa parliamo?"
        value={form.topic}
        onChange={(topic) => setForm({ ...form, topic })}
      >
        <Options of={SOCIAL_AI_TOPICS} />
      </DropdownField>
      <TextField
        label="Indicazioni (facoltative)"
        placeholder="Es. la serata di sabato, il nuovo antipasto…"
        value={form.hint}
        onChange={(hint) => setForm({ ...form, hint })}
      />
      <CheckField
        label="Genera anche un’immagine"
        checked={form.includeImage}
        onChange={(includeImage) => setForm({ ...form, includeImage })}
      />
      {replaced.length > 0 && (
        <p className="notice">
          La bozza prende il posto di quello che c’è già nel post: {replaced.join(' e ')}.
        </p>
      )}
    </Dialog>
  );
}

/*
 * Composes a social post in a sheet and stores it as a draft or with a publication time. The form
 * lives in session state, and two separate actions work on it: one uploads the photo and writes
 * its address into the form, the other checks and stores the whole post. Their busy flags and
 * errors are merged for the save button and the failure line. A successful save empties the
 * written parts of the form and then closes the sheet.
 */
import { toIsoTimestamp } from '../../core/text/dates';
import { platformFile } from '../../core/page/platformFile';
import { PostMomentField } from '../../marketing/social/PostMomentField';
import { SOCIAL_READS } from '../../marketing/social/socialApi';
import { validateSocialPostDraft } from '../../marketing/social/socialModel';
import { useStoreNewPost } from '../../marketing/social/useStoreNewPost';
import { FailureLine } from '../../ui/reading/FailureLine';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { CheckField, TextAreaField } from '../../ui/fields/Field';
import { FileButton } from '../../ui/fields/FileButton';
import { useSessionState } from '../../ui/forms/useSessionState';
import { uploadAdminImage } from '../../ui/images/uploadImage';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';

/**
 * The starting form. An empty photo means that none is attached, and scheduledAtLocal holds the
 * field's local time, which is converted just before sending.
 */
const EMPTY = {
  text: '',
  fbEnabled: true,
  igEnabled: false,
  photo: '',
  mode: 'draft' as 'draft' | 'schedule',
  scheduledAtLocal: '',
};

/** Writes a post with at most one photo. The draft is kept when the sheet is closed or another page is opened. */
export function MobileSocialComposer({ open, onClose }: { open: boolean; onClose: () => void }) {
  const [form, setForm] = useSessionState('social-post-phone', EMPTY);
  // Merges into the latest form, not the one of this render. An upload may end after more text was
  // typed, and spreading an older form would undo that typing.
  const change = (fields: Partial<typeof EMPTY>) => setForm((known) => ({ ...known, ...fields }));
  const { photo, ...draft } = form;
  // The form stores a bare address, while validation and storage take a list: no photo gives an
  // empty list, a photo gives one IMAGE entry.
  const media = photo ? [{ type: 'IMAGE' as const, url: photo }] : [];
  const storeNewPost = useStoreNewPost();

  const uploading = useAction(uploadAdminImage, {
    ...hapticOutcome('Caricamento foto non riuscito.'),
    ifUnconfirmed: false,
    // Picking another photo replaces the address, so the post never holds more than one. A failed
    // upload leaves the earlier photo attached.
    onDone: (url) => change({ photo: url }),
  });
  // The time is sent in schedule mode only. If the user picks a time and then returns to "Bozza",
  // the time stays in the form but scheduledAt is left out of the request.
  const saving = useAction(
    () =>
      storeNewPost({
        text: form.text,
        media,
        fbEnabled: form.fbEnabled,
        igEnabled: form.igEnabled,
        ...(form.mode === 'schedule' && { scheduledAt: toIsoTimestamp(form.scheduledAtLocal) }),
      }),
    {
      ...hapticOutcome('Salvataggio non riuscito.', () => {
        // The two network ticks are not reset, so the next post starts with the same choice of
        // Facebook and Instagram.
        change({ text: '', photo: '', mode: 'draft', scheduledAtLocal: '' });
        onClose();
      }),
      ifUnconfirmed: unknownWhether('il post è stato salvato'),
      refresh: SOCIAL_READS,
    },
  );
  // Saving is blocked during an upload too, otherwise the post could be stored without the photo
  // just picked. The text and the other fields look at saving.busy instead, so writing can go on
  // while the photo uploads.
  const { busy, error } = combineActions(uploading, saving);

  function save(): void {
    // The draft is checked with the media list in place of the photo address. A problem is
    // reported through the saving action, so it appears in the same line as a failed request, and
    // nothing is sent.
    const problem = validateSocialPostDraft({ ...draft, media });
    if (problem) saving.fail(problem);
    else void saving.run();
  }

  return (
    <MobileSheet
      keepsText
      open={open}
      title="Nuovo post"
      busy={saving.busy}
      onClose={onClose}
      footer={
        <MobileButton block disabled={busy} onClick={save}>
          {saving.busy ? 'Salvataggio…' : form.mode === 'schedule' ? 'Programma' : 'Salva bozza'}
        </MobileButton>
      }
    >
      <TextAreaField
        label="Testo"
        rows={5}
        disabled={saving.busy}
        value={form.text}
        onChange={(text) => change({ text })}
      />
      <CheckField
        label="📘 Facebook"
        disabled={saving.busy}
        checked={form.fbEnabled}
        onChange={(fbEnabled) => change({ fbEnabled })}
      />
      <CheckField
        label="📸 Instagram"
        disabled={saving.busy}
        checked={form.igEnabled}
        onChange={(igEnabled) => change({ igEnabled })}
      />
      <FileButton accept="image/*" disabled={busy} onPick={([file]) => file && void uploading.run(file)}>
        {uploading.busy ? 'Caricamento…' : photo ? 'Cambia foto' : '📷 Aggiungi foto'}
      </FileButton>
      {photo && <img className="m-social__photo" src={platformFile(photo)} alt="Foto del post" />}
      <ChoiceGroup
        label="Quando"
        options={[
          { value: 'draft', label: 'Bozza' },
          { value: 'schedule', label: 'Programma' },
        ]}
        value={form.mode}
        disabled={saving.busy}
        onChange={(mode) => change({ mode })}
      />
      {form.mode === 'schedule' && (
        <PostMomentField
          disabled={saving.busy}
          value={form.scheduledAtLocal}
          onChange={(scheduledAtLocal) => change({ scheduledAtLocal })}
        />
      )}
      <FailureLine>{error}</FailureLine>
    </MobileSheet>
  );
}

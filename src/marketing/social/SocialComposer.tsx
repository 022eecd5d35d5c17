/*
 * Lays out the form for writing a post, with its previews beside it and the AI dialog on top. The
 * form belongs to the composer passed in: fields report their edits through `change`, and the
 * three buttons call `send` with 'draft', 'publish' or 'schedule'. The values then come back down
 * to the fields, the counter and the previews. The only state kept here is whether the AI dialog
 * is open. A draft from that dialog goes through `change` like typed text, so it is never sent by
 * itself.
 */
import { useState } from 'react';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { CheckField, TextAreaField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { PostMomentField, scheduleNoteText } from './PostMomentField';
import { PostPreviews } from './PostPreviews';
import { ProviderLogo } from './ProviderLogo';
import { SocialAiDraftModal } from './SocialAiDraftModal';
import { SocialMediaField } from './SocialMediaField';
import {
  INSTAGRAM_TEXT_MAX,
  PROVIDER_NAMES,
  SOCIAL_TEXT_MAX,
  type SocialAccount,
  type SocialProvider,
} from './socialModel';
import type { SocialComposerState, SocialForm } from './useSocialComposer';

interface SocialComposerProps {
  /**
   * Also passed whole to the media field, so uploads and the buttons here share one state.
   */
  composer: SocialComposerState;
  /**
   * Used just for display names. A network without an account can still be ticked, which allows
   * drafts before anything is connected.
   */
  accounts: readonly SocialAccount[];
  /**
   * Blocks only immediate publishing. Saving a draft and scheduling don't depend on it.
   */
  isConnected: boolean;
}

/**
 * The buttons have different conditions. All three wait for a running write or upload; publishing
 * also needs a connection, and scheduling needs the 'schedule' mode. The text field is locked only
 * by `busy`, so writing can go on during an upload.
 */
export function SocialComposer({ composer, accounts, isConnected }: SocialComposerProps) {
  // `post` is set while an existing post is being edited. It drives the notice with the way out of
  // editing, while the fields show `form` in both cases.
  const { form, change, post, busy, isUploading } = composer;
  // The dialog is rendered even when this is false, because unmounting it would lose its choices.
  const [asksAi, setAsksAi] = useState(false);
  // Instagram's limit applies as soon as Instagram is ticked, even together with Facebook, since
  // one text serves both. The counter only changes its look above the limit; it neither cuts the
  // text nor disables a button. It counts UTF-16 units, so '🍕' adds 2.
  const limit = form.igEnabled ? INSTAGRAM_TEXT_MAX : SOCIAL_TEXT_MAX;
  // Gives undefined for a network without an account. The checkbox then shows no name, and the
  // preview uses its placeholder.
  const nameOf = (provider: SocialProvider) =>
    accounts.find((account) => account.provider === provider)?.displayName;
  // True during an upload, too, because the post would be sent without its picture.
  const isHeld = busy || isUploading;

  // At the end of this tree, a draft replaces the text and marks it as made by AI. With an image
  // address it also sets `kind` and `media` together, leaving that one image as the only item.
  // Without one the spread adds nothing, so the media already in the post stay.
  return (
    <div className="social-composer">
      <section className="card form-section" aria-label="Nuovo post">
        <div className="tools">
          <div>
            <h2>Nuovo post</h2>
            <p className="help">Scrivi una volta, esce su entrambe le piattaforme.</p>
          </div>
          <button
            type="button"
            className="button button--line tools__end"
            disabled={isHeld}
            onClick={() => setAsksAi(true)}
          >
            ✨ Genera con AI
          </button>
        </div>
        {post && (
          <div className="notice" role="status">
            <p>
              Stai modificando un post <b>{post.status === 'SCHEDULED' ? 'programmato' : 'in bozza'}</b>.
            </p>
            <button
              type="button"
              className="button button--quiet"
              disabled={busy}
              onClick={composer.stopEditing}
            >
              Annulla modifica
            </button>
          </div>
        )}
        <TextAreaField
          label={
            <>
              Testo del post{' '}
              {form.byAi && (
                <span className="state state--violet" title="Bozza proposta dall’AI: rivedi e approva">
                  ✨ Bozza AI
                </span>
              )}
            </>
          }
          rows={6}
          placeholder="Racconta la serata, il piatto, la promozione…"
          hint={
            <>
              Consiglio: testi brevi rendono di più sui social.{' '}
              <span className={form.text.length > limit ? 'social-count social-count--over' : 'social-count'}>
                {form.text.length}/{limit}
              </span>
            </>
          }
          disabled={busy}
          error={composer.errors.text}
          value={form.text}
          onChange={(text) => change({ text })}
        />
        <fieldset className="choices" disabled={busy} data-invalid={composer.errors.networks && true}>
          <legend className="choices__question">Dove pubblicare</legend>
          {(['FACEBOOK', 'INSTAGRAM'] as const).map((provider) => {
            // Translates the provider into its field of the form, so one handler serves both
            // checkboxes: ticking Instagram calls `change` with `igEnabled` set to true.
            const field = provider === 'FACEBOOK' ? 'fbEnabled' : 'igEnabled';
            return (
              <CheckField
                key={provider}
                label={
                  <>
                    <ProviderLogo provider={provider} /> {PROVIDER_NAMES[provider]}{' '}
                    <span className="soft">{nameOf(provider)}</span>
                  </>
                }
                checked={form[field]}
                onChange={(isOn) => change({ [field]: isOn })}
              />
            );
          })}
          {form.igEnabled && form.media.length === 0 && (
            <p className="help">Su Instagram serve almeno una foto o un video.</p>
          )}
          <FieldError>{composer.errors.networks}</FieldError>
        </fieldset>
        <SocialMediaField composer={composer} />
        <SocialWhenField form={form} change={change} disabled={busy} error={composer.errors.moment} />
        <div className="cluster">
          <button
            type="button"
            className="button button--line"
            disabled={isHeld}
            onClick={() => composer.send('draft')}
          >
            Salva bozza
          </button>
          <button
            type="button"
            className="button button--line"
            disabled={isHeld || !isConnected}
            title={isConnected ? undefined : 'Collega un account per pubblicare subito'}
            onClick={() => composer.send('publish')}
          >
            Pubblica ora
          </button>
          <button
            type="button"
            className="button button--main"
            disabled={isHeld || form.mode !== 'schedule'}
            title={form.mode === 'schedule' ? undefined : 'Scegli «Programma» e una data'}
            onClick={() => composer.send('schedule')}
          >
            Programma
          </button>
        </div>
        {!isConnected && (
          <p className="help">
            «Pubblica ora» si attiva quando un account è collegato. Le bozze restano sempre disponibili.
          </p>
        )}
      </section>
      <PostPreviews form={form} pageName={nameOf('FACEBOOK')} handle={nameOf('INSTAGRAM')} />
      <SocialAiDraftModal
        isOpen={asksAi}
        written={form}
        onClose={() => setAsksAi(false)}
        onDraft={({ text, imageUrl }) =>
          change({
            text,
            byAi: true,
            ...(imageUrl && { kind: 'images', media: [{ type: 'IMAGE', url: imageUrl }] }),
          })
        }
      />
    </div>
  );
}

interface WhenFieldProps {
  form: SocialForm;
  /**
   * Takes only the fields that changed, so the mode and the time can be reported separately.
   */
  change: (fields: Partial<SocialForm>) => void;
  disabled: boolean;
  /**
   * Not optional, so the caller has to pass the error even when it is undefined. It is shown only
   * while the time field is.
   */
  error: string | undefined;
}

/**
 * The time field exists only in the 'schedule' mode. Its value lives in the form, so removing the
 * field doesn't discard it, and mounting it again works out the earliest time afresh.
 */
function SocialWhenField({ form, change, disabled, error }: WhenFieldProps) {
  return (
    <>
      <ChoiceGroup
        label="Quando"
        options={[
          { value: 'draft', label: '📝 Bozza' },
          { value: 'schedule', label: '⏰ Programma' },
        ]}
        value={form.mode}
        disabled={disabled}
        onChange={(mode) => change({ mode })}
      />
      {form.mode === 'schedule' && (
        <PostMomentField
          hint={scheduleNoteText(form.scheduledAtLocal)}
          error={error}
          disabled={disabled}
          value={form.scheduledAtLocal}
          onChange={(scheduledAtLocal) => change({ scheduledAtLocal })}
        />
      )}
    </>
  );
}

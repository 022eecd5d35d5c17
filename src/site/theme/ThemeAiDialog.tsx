/*
 * Asks the AI for a site theme, with an optional wish typed by the user, and passes the answer to
 * the parent. Submitting runs `ai.ask()`, and the submit button stays disabled while `ai.asking`
 * is true. Nothing is saved here: the proposal only leaves through `onProposal`.
 */
import { useAiProposal } from '../../ui/ai/useAiProposal';
import { Dialog } from '../../ui/dialogs/Dialog';
import { TextAreaField } from '../../ui/fields/Field';
import { SaveOrCancel } from '../../ui/forms/SaveOrCancel';
import type { SiteTheme } from './siteTheme';
import { proposeSiteTheme } from './themeApi';

/** Closing the dialog discards an answer that is still pending. */
export function ThemeAiDialog({
  onProposal,
  onClose,
}: {
  onProposal: (theme: SiteTheme) => void;
  onClose: () => void;
}) {
  const ai = useAiProposal({
    ask: proposeSiteTheme,
    failed: 'Errore AI. Riprova tra poco.',
    // The call inside reaches the prop, not this method, because a shorthand method doesn't bind
    // its own name in its body.
    onProposal(theme) {
      onProposal(theme);
      onClose();
    },
  });
  return (
    <Dialog
      title="✨ Tema con AI"
      error={ai.error}
      onClose={onClose}
      onSubmit={() => void ai.ask()}
      actions={
        <SaveOrCancel
          label={ai.asking ? '⏳ Generazione…' : 'Applica al modulo'}
          disabled={ai.asking}
          onCancel={onClose}
        />
      }
    >
      <TextAreaField
        label="L'AI propone una palette; controlla l'anteprima in alto e regola le sezioni manuali prima di salvare."
        rows={3}
        placeholder="Stile desiderato (opzionale)"
        value={ai.prompt}
        onChange={ai.setPrompt}
      />
    </Dialog>
  );
}

/*
 * Two confirmations that come before leaving the set-up or skipping a step. The parent decides
 * which one is mounted and closes it through onClose. Confirming the exit only navigates, while
 * confirming a skip hands over to the wizard.
 */
import { useNavigate } from 'react-router';
import { Dialog } from '../../ui/dialogs/Dialog';
import type { OnboardingWizard } from './useOnboardingWizard';
import { nameSteps } from './stepTexts';

interface WizardDialogProps {
  wizard: OnboardingWizard;
  /**
   * Must make the parent stop rendering the dialog, which has no open flag of its own.
   */
  onClose: () => void;
}

/**
 * Leaving saves nothing, so the warning names the steps with unsaved changes and quotes the
 * current label of the continue button. Without such changes, only the general text is shown.
 */
export function ExitDialog({ wizard, onClose }: WizardDialogProps) {
  const navigate = useNavigate();
  return (
    <Dialog
      title="⏸️ Uscire dalla configurazione?"
      onClose={onClose}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Rimani qui
          </button>
          <button
            type="button"
            className="button button--main"
            onClick={() => void navigate('/admin/profile')}
          >
            Esci al pannello
          </button>
        </>
      }
    >
      {wizard.unsaved.length > 0 && (
        <p className="notice notice--warning">
          Se esci si perde quello che hai scritto e non ancora salvato in {nameSteps(wizard.unsaved)}. Per
          tenerlo, resta e premi «{wizard.continueLabel}».
        </p>
      )}
      <p>
        I tuoi progressi vengono salvati automaticamente. Puoi tornare alla configurazione guidata in
        qualsiasi momento dalla voce «Configurazione guidata» nel menu del pannello di amministrazione (sul
        telefono in «Altro»), oppure navigando su <strong>/admin/onboarding</strong>.
      </p>
    </Dialog>
  );
}

/**
 * The title uses the open step's name from the wizard, so it follows the wizard if the step
 * changes while the dialog is open.
 */
export const SkipStepDialog = ({ wizard, onClose }: WizardDialogProps) => (
  <Dialog
    title={`⏭️ Saltare il passaggio «${wizard.wizardWindowTitle}»?`}
    onClose={onClose}
    actions={
      <>
        <button type="button" className="button" onClick={onClose}>
          Continua lo step
        </button>
        <button
          type="button"
          className="button button--main"
          onClick={() => {
            // Closing first takes the dialog away before the skip runs. Otherwise it would stay up
            // during the call, and its title could change to the next step. The skip isn't
            // awaited.
            onClose();
            void wizard.handleSkipStep();
          }}
        >
          Salta e vai avanti
        </button>
      </>
    }
  >
    <p>
      Tutti i passaggi della configurazione sono <strong>fortemente consigliati</strong>: in pratica quasi
      indispensabili per un miglior funzionamento di Orvetta (menu pubblico, ordini, prenotazioni, sito web
      del locale). Se salti, potrai comunque completare o modificare tutto in seguito dal pannello di
      amministrazione.
    </p>
    <p className="notice notice--warning">
      Consigliamo di non saltare i passaggi salvo necessità: il software funziona meglio quando profilo, menu,
      tavoli e sito sono configurati.
    </p>
  </Dialog>
);

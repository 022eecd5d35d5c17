import { useNavigate } from 'react-router';
import { Dialog } from '../../ui/dialogs/Dialog';
import type { OnboardingWizard } from './useOnboardingWizard';

interface WizardDialogProps {
  wizard: OnboardingWizard;
  onClose: () => void;
}

export function ExitDialog({ wizard, onClose }: WizardDialogProps) {
  const navigate = useNavigate();
  const hasUnsaved = wizard.records[wizard.currentStep].dirty;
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
      {hasUnsaved && (
        <p className="notice notice--warning">
          Quello che hai scritto in questo passaggio non è ancora salvato: se esci si perde. Per tenerlo,
          resta e premi «Salva e continua».
        </p>
      )}
      <p>
        I tuoi progressi vengono salvati automaticamente. Puoi tornare alla configurazione guidata in
        qualsiasi momento dall'icona AI in basso a destra nel pannello di amministrazione, oppure navigando su{' '}
        <strong>/admin/onboarding</strong>.
      </p>
    </Dialog>
  );
}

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

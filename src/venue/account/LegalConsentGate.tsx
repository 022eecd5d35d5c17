/*
 * Replaces the panel with a dialog while the server requires consent to the legal texts, and
 * otherwise renders the gates that follow, with a notice if new versions are announced for a later
 * day. `useLegalConsent` supplies the state. The same dialog serves both cases: `status.required`
 * decides its texts, its plain button and whether it offers the data box. Accepting required texts
 * reloads the page, while accepting early just forgets the status.
 */
import { useState, type PropsWithChildren } from 'react';
import { platformUrl } from '../../core/page/platformAddresses';
import { useAuth } from '../../core/session/staffSession';
import { formatItalianLongDateLower } from '../../core/text/calendarNames';
import { Dialog } from '../../ui/dialogs/Dialog';
import { ExternalLink } from '../../ui/ExternalLink';
import { CheckField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { focusContent } from '../../ui/page/focusContent';
import { useAction } from '../../ui/writing/useAction';
import { watchSize } from '../../ui/watchSize';
import { InformativaPrivacyLink } from '../privacy/InformativaPrivacyLink';
import { legalNoticeTitle, type LegalConsentStatus } from './accountModel';
import { acceptLegalTexts } from './gdprApi';
import { GdprDataBox } from './GdprDataBox';
import { useLegalConsent } from './useLegalConsent';
import '../../styles/venue/account.css';

/** Shows a notice when new terms are announced, and a dialog once they apply. `children` are the gates that follow. */
export function LegalConsentGate({ children }: PropsWithChildren) {
  const { status, isAnnounced, putOff, forget } = useLegalConsent();
  const [reading, setReading] = useState(false);

  // Nothing was blocked yet, so no reload is needed. Forgetting the status removes the notice and
  // ends the periodic check, since no announced day is left. A refused request can still cause a
  // new read.
  function accepted(): void {
    setReading(false);
    forget();
  }

  // All reads behind the dialog were refused, so reload the page.
  if (status?.required) return <LegalDialog status={status} onAccepted={() => window.location.reload()} />;
  // `status` is undefined during the first read and after a failed one. The following gates are
  // rendered all the same, and a request refused for lack of consent makes the hook ask again.
  return (
    <>
      {status && isAnnounced && (
        <LegalNotice status={status} hidden={reading} onRead={() => setReading(true)} onLater={putOff} />
      )}
      {status && isAnnounced && reading && (
        <LegalDialog status={status} onAccepted={accepted} onClose={() => setReading(false)} />
      )}
      {children}
    </>
  );
}

/** Passes the notice's height to the CSS: it may stay for days, and save buttons must float above it. */
const makeRoomAtFoot = (notice: HTMLElement) => watchSize(notice, document.documentElement, '--legal-notice');

interface LegalNoticeProps {
  status: LegalConsentStatus;
  /** True while the dialog is open. The notice stays mounted, so that its button gets the focus back. */
  hidden: boolean;
  onRead: () => void;
  onLater: () => void;
}

function LegalNotice({ status, hidden, onRead, onLater }: LegalNoticeProps) {
  // The pressed button vanishes together with the notice, so the focus is moved to the content
  // instead of being lost. `preventScroll` is there to keep the page where the member was reading.
  function leave(): void {
    onLater();
    focusContent({ preventScroll: true });
  }

  // `makeRoomAtFoot` is defined outside the component so that it stays the same function. React
  // would detach and attach a new ref callback at each render.
  return (
    <section
      ref={makeRoomAtFoot}
      className="legal-gate__notice"
      aria-label="Nuovi testi legali"
      hidden={hidden}
    >
      <p>
        <strong>{legalNoticeTitle(status)}.</strong> Fino ad allora il pannello funziona come prima. Da quel
        giorno, per continuare a usarlo, ti chiederemo di accettare le nuove versioni. Se il locale non vuole
        accettarle, il titolare può recedere dal contratto prima di quella data: trovi come nella{' '}
        <ExternalLink href={platformUrl('/terms#modifiche-ai-termini')}>sezione 15 dei Termini</ExternalLink>.
      </p>
      <button type="button" className="button button--line button--small" onClick={onRead}>
        Leggi e accetta
      </button>
      <button type="button" className="button button--plain button--small" onClick={leave}>
        Più tardi
      </button>
    </section>
  );
}

interface LegalDialogProps {
  status: LegalConsentStatus;
  onAccepted: () => void;
  /**
   * Left out when consent is required. The plain button then logs out instead of closing the
   * dialog.
   */
  onClose?: () => void;
}

function LegalDialog({ status, onAccepted, onClose }: LegalDialogProps) {
  const { required } = status;
  const { logout } = useAuth();
  // A text that was already accepted in its current version starts ticked. Comparing with `true`
  // leaves the box empty both for `false` and for a missing value. With `termsCurrent` true and
  // `privacyCurrent` false, only the privacy box is left to tick. These are starting values: a
  // later status doesn't change the ticks.
  const [terms, setTerms] = useState(status.termsCurrent === true);
  const [privacy, setPrivacy] = useState(status.privacyCurrent === true);
  // `acceptLegalTexts` takes no arguments and reports both texts as accepted, whatever the boxes
  // say. It must run only after `check()` has passed.
  const accepting = useAction(acceptLegalTexts, {
    failed: 'Non è stato possibile registrare i consensi. Riprova.',
    inPlace: true,
    onDone: onAccepted,
  });
  // A ticked box gives `false`, which means no message. The accept button calls `check()` first
  // and sends nothing unless it returns true, so a missing tick shows its message instead.
  const { errors, check } = useFieldErrors({
    terms: !terms && 'Per continuare servono i Termini: leggili e metti la spunta.',
    privacy: !privacy && "Per continuare serve l'informativa: leggila e metti la spunta.",
  });
  const acceptLabel = required ? 'Accetto e continuo' : 'Accetto';

  // When consent is required, this dialog is rendered instead of the panel, so the data box has to
  // be inside it. Without the box, a member who refuses the texts could only log out, with no way
  // to the export or the deletion.
  return (
    <Dialog
      title={required ? 'Prima di continuare' : 'Termini e Informativa aggiornati'}
      onClose={onClose}
      busy={accepting.busy}
      error={accepting.error}
      actions={
        <>
          <button type="button" className="button button--plain" onClick={required ? logout : onClose}>
            {required ? 'Esci' : 'Non ora'}
          </button>
          <button
            type="button"
            className="button button--main"
            onClick={() => check() && void accepting.run()}
          >
            {accepting.busy ? 'Salvataggio…' : acceptLabel}
          </button>
        </>
      }
    >
      {required ? (
        <p className="legal-gate__lead">
          I nostri Termini e la nostra Informativa privacy sono stati aggiornati. Per usare il pannello devi
          leggerli e accettarli.
        </p>
      ) : (
        <p>
          Le nuove versioni si applicano dal {formatItalianLongDateLower(status.effectiveFrom ?? '')}: fino ad
          allora il pannello funziona come prima, e puoi accettarle adesso o più avanti.
        </p>
      )}
      <div>
        <CheckField
          label={
            <>
              Ho letto e accetto i{' '}
              <ExternalLink href={platformUrl('/terms')}>Termini e condizioni</ExternalLink>
            </>
          }
          error={errors.terms}
          checked={terms}
          onChange={setTerms}
        />
        <CheckField
          label={
            <>
              Ho letto e accetto l'
              <InformativaPrivacyLink />
            </>
          }
          error={errors.privacy}
          checked={privacy}
          onChange={setPrivacy}
        />
      </div>
      {required && <GdprDataBox gate="consenso" />}
    </Dialog>
  );
}

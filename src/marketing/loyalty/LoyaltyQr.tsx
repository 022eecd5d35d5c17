/*
 * Shows the QR code of a loyalty card in a section, and again full screen after a tap. One boolean
 * in the section decides whether the modal is open: the small code sets it, and the full-screen
 * view clears it through `onClose`.
 */
import { useRef, useState } from 'react';
import { ModalPortal } from '../../ui/dialogs/ModalPortal';
import { useDialogFocus } from '../../ui/dialogs/useDialogFocus';
import { QrCodeSvg } from '../../ui/qr/QrCodeSvg';
import { CardSection } from './consentSections';

/** Shows the card's number as a QR code. Generated here, so that no external service gets the number. */
export function LoyaltyQr({ cardId }: { cardId: number }) {
  const [enlarged, setEnlarged] = useState(false);
  return (
    <CardSection title="Il tuo QR Code">
      <p className="small">Mostralo al personale per accumulare punti</p>
      <button type="button" className="loyalty-qr" onClick={() => setEnlarged(true)}>
        <QrCodeSvg testo={String(cardId)} etichetta="QR carta fedeltà" />
        <span className="button button--line">🔆 Massima luminosità</span>
      </button>
      <p className="small soft loyalty-public__centre">ID carta: #{cardId}</p>
      <ModalPortal open={enlarged}>
        <LoyaltyQrFullScreen cardId={cardId} onClose={() => setEnlarged(false)} />
      </ModalPortal>
    </CardSection>
  );
}

/**
 * Encodes the same text as the small code, the bare id, so card 42 gives "42" in both. The content
 * is one large button, so that a tap on the code itself closes the view.
 */
function LoyaltyQrFullScreen({ cardId, onClose }: { cardId: number; onClose: () => void }) {
  const dialog = useRef<HTMLDivElement>(null);
  // The hook works on the element behind the ref. Its `tabIndex` of -1 lets a script focus it
  // without adding it to the Tab order.
  useDialogFocus(dialog, onClose);
  return (
    <div
      ref={dialog}
      className="light loyalty-qr-full"
      role="dialog"
      aria-modal="true"
      aria-label="QR a luminosità massima"
      tabIndex={-1}
    >
      <button type="button" className="loyalty-qr" onClick={onClose}>
        <QrCodeSvg testo={String(cardId)} etichetta="QR carta fedeltà" />
        <strong>Mostra al personale · ID #{cardId}</strong>
        <span className="small soft">Tocca per chiudere</span>
      </button>
    </div>
  );
}

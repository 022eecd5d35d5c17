import { useRef } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { orderReceiptHtml, receiptTitle } from './orderReceipt';
import type { Order } from './ordersModel';
import '../../styles/service/service.css';

/** Shows an order's ticket and prints it. Without a printer, the ticket can still be read from the screen. */
export function OrderReceiptDialog({ order, onClose }: { order: Order; onClose: () => void }) {
  const frame = useRef<HTMLIFrameElement>(null);
  const name = `Ricevuta ordine numero ${order.id}`;

  function print(): void {
    try {
      const paper = frame.current?.contentWindow;
      paper?.focus();
      paper?.print();
    } catch (error) {
      console.error('[printOrder] stampa da overlay fallita:', error);
    }
  }

  return (
    <Dialog
      title={receiptTitle(order)}
      onClose={onClose}
      actions={
        <>
          <button type="button" className="button" data-autofocus onClick={onClose}>
            Chiudi
          </button>
          <button type="button" className="button button--main" onClick={print}>
            Stampa
          </button>
        </>
      }
    >
      {/* The sandbox blocks scripts. The print dialog needs `allow-modals`. */}
      <iframe
        ref={frame}
        className="receipt"
        title={name}
        srcDoc={orderReceiptHtml(order)}
        sandbox="allow-same-origin allow-modals"
        // After a click or a print, the frame has the focus, and the dialog doesn't get its key events.
        onLoad={({ currentTarget }) =>
          currentTarget.contentDocument?.addEventListener(
            'keydown',
            ({ key }) => key === 'Escape' && onClose(),
          )
        }
      />
      <p className="soft xs">
        Se la stampa non parte, il dispositivo non espone una stampante all’app: usa il pannello web oppure
        condividi/fotografa questa ricevuta.
      </p>
    </Dialog>
  );
}

/*
 * Asks for the reason for reporting one message and sends it. The dialog holds only the chosen
 * reason, while `useForumReport` does the sending and supplies the busy state and the error that
 * `Dialog` shows. When the report is done, the user is thanked, the caller marks the message as
 * reported, and the dialog closes.
 */
import { useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { toast } from '../../ui/notices';
import { ForumReasonChoice } from './ForumReasonChoice';
import { REPORTED, type ForumReportReason } from './forumModel';
import { useForumReport } from './useForumWrites';

interface ForumReportDialogProps {
  postId: number;
  onReported: () => void;
  onClose: () => void;
}

export function ForumReportDialog({ postId, onReported, onClose }: ForumReportDialogProps) {
  // Starts with a valid reason, so submitting needs no check for an empty choice.
  const [reason, setReason] = useState<ForumReportReason>('Spam');
  const { run, busy, error } = useForumReport(postId, () => {
    toast.success(REPORTED);
    onReported();
    onClose();
  });
  return (
    <Dialog
      title="Segnala messaggio"
      busy={busy}
      error={error}
      onClose={onClose}
      onSubmit={() => void run(reason)}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Annulla
          </button>
          <button type="submit" className="button button--danger">
            {busy ? 'Invio…' : 'Invia segnalazione'}
          </button>
        </>
      }
    >
      <ForumReasonChoice reason={reason} onChange={setReason} />
    </Dialog>
  );
}

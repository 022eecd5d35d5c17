/*
 * Lets the user pick one report reason, which the parent holds. The reason's text is both value
 * and label, so rewording it changes the value, too.
 */
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { FORUM_REPORT_REASONS, type ForumReportReason } from './forumModel';

interface ForumReasonChoiceProps {
  reason: ForumReportReason;
  onChange: (reason: ForumReportReason) => void;
}

export const ForumReasonChoice = ({ reason, onChange }: ForumReasonChoiceProps) => (
  <ChoiceGroup
    label="Seleziona il motivo della segnalazione:"
    options={FORUM_REPORT_REASONS.map((value) => ({ value, label: value }))}
    value={reason}
    onChange={onChange}
  />
);

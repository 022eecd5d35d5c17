import { useState, type ReactNode } from 'react';
import { joinWithDots } from '../../core/text/values';
import { ExternalLink } from '../../ui/ExternalLink';
import { FailureLine } from '../../ui/reading/FailureLine';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileRowList } from '../MobileRowList';
import { MobileSheet } from '../MobileSheet';

export interface EditorSection {
  title: string;
  /** The section's content in one line. */
  summary: string;
  /** How the names of the section's fields begin. */
  owns: readonly string[];
  fields: ReactNode;
}

/** Saves all sections at once. */
interface Saving {
  save: (then: () => void) => Promise<boolean>;
  busy: boolean;
  isSaved: boolean;
  error?: string;
  /** The names of the fields that aren't saved yet. */
  unsaved: readonly string[];
}

interface MobileSectionEditorProps {
  sections: readonly EditorSection[];
  previewUrl?: string;
  saveLabel: string;
  saving: Saving;
}

/** Sets the top bar of a page's editor. There are no sections while the page is loading, or if it doesn't exist. */
export function useEditorHeader(title: string, sections: readonly EditorSection[], saving: Saving): void {
  const resting = saving.isSaved ? 'Salvato' : `${sections.length} sezioni`;
  const subtitle = saving.busy ? 'Salvataggio…' : resting;
  useMobileHeader({ title, subtitle: sections.length > 0 ? subtitle : undefined });
}

/** Edits a page of the website as a list of sections, each in its own sheet. Closing a sheet keeps what was typed. */
export function MobileSectionEditor({ sections, previewUrl, saveLabel, saving }: MobileSectionEditorProps) {
  const [openIndex, setOpenIndex] = useState(-1);
  const open = sections[openIndex];
  const close = () => setOpenIndex(-1);

  const saveButton = (
    <MobileButton size="hot" block disabled={saving.busy} onClick={() => void saving.save(close)}>
      {saving.busy ? 'Salvataggio…' : saveLabel}
    </MobileButton>
  );

  return (
    <div className="stack">
      {previewUrl && (
        <div className="tools">
          <ExternalLink className="button button--quiet tools__end" href={previewUrl}>
            Anteprima sito <span aria-hidden="true">↗</span>
          </ExternalLink>
        </div>
      )}
      {!open && <FailureLine>{saving.error}</FailureLine>}
      <MobileRowList
        rows={sections.map(({ title: name, summary, owns }, index) => {
          const isUnsaved = saving.unsaved.some((field) => owns.some((start) => field.startsWith(start)));
          return {
            title: name,
            value: joinWithDots(isUnsaved && 'Da salvare', summary),
            isPending: isUnsaved,
            onOpen: () => setOpenIndex(index),
          };
        })}
      />
      {/* Saves what was typed in sheets that are closed again. */}
      {!open && saving.unsaved.length > 0 && <div className="save-bar">{saveButton}</div>}
      <MobileSheet
        keepsText
        open={open !== undefined}
        title={open?.title ?? ''}
        busy={saving.busy}
        onClose={close}
        footer={saveButton}
      >
        <div className="stack">
          <FailureLine>{saving.error}</FailureLine>
          {open?.fields}
        </div>
      </MobileSheet>
    </div>
  );
}

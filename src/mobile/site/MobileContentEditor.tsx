import type { ContentEditor } from '../../site/editor/useContentEditor';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { IN_PLACE } from '../outcomes';
import { MobileSectionEditor, useEditorHeader, type EditorSection } from './MobileSectionEditor';

/** On the phone, a page's errors appear in the sheet, and its pictures can't be changed. */
export const ON_THE_PHONE = { ...IN_PLACE, textsOnly: true };

interface MobileContentEditorProps<Content> {
  title: string;
  saveLabel: string;
  editor: ContentEditor<Content>;
  sections: readonly EditorSection[];
}

/** Shows a page's sections once the page has loaded, or a note if it doesn't exist. */
export function MobileContentEditor<Content>({ title, editor, ...frame }: MobileContentEditorProps<Content>) {
  useEditorHeader(title, editor.canSave ? frame.sections : [], editor);
  return (
    <AsyncView query={editor.view} what="la pagina">
      {() =>
        editor.canSave ? (
          <MobileSectionEditor {...frame} previewUrl={editor.previewUrl} saving={editor} />
        ) : (
          <EmptyNote>{`Pagina «${editor.format.pageLabel}» non trovata. Si crea dal gestionale, in «Sito web».`}</EmptyNote>
        )
      }
    </AsyncView>
  );
}

/*
 * Opens a project's chat in stages: it reads the id from the route, loads the project, finds the
 * configuration for its template type, and then loads the data that the chat needs. Each stage
 * shows a message or a loading view until the next one is possible. Once the data is there, a
 * single call of the chat hook supplies the options, the sheets, the conversation and the
 * composer, so they all work on the same state. The composer and the sheet tabs only call that
 * object's functions and keep no copy of the input.
 */
import { useQuery } from '@tanstack/react-query';
import { useId, type ComponentProps } from 'react';
import { useParams } from 'react-router';
import { platformFile } from '../../core/page/platformFile';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { FieldError } from '../../ui/fields/FieldError';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { BackToProjects } from '../BackToProjects';
import { formatById, printTemplateConfig, type PrintStudioAiChatConfig } from '../chatConfigs';
import { printProjectQuery } from '../printApi';
import { AiImageVerifyNote } from './AiImageVerifyNote';
import { PrintConversation } from './PrintConversation';
import { PrintDesignFields } from './PrintDesignFields';
import { nearestAiImageSize } from '../printFormats';
import { usePrintChat, type PrintChat } from './usePrintChat';
import { usePrintChatData, type PrintChatData } from './usePrintChatData';
import '../../styles/print/print.css';

/**
 * Shared by the links back to the project list from the unavailable and the loading views.
 */
const PROJECTS = '/admin/print-studio';

export default function PrintStudioProjectPage() {
  const { id: given } = useParams();
  // '12' gives 12, while 'abc' or a missing parameter gives NaN.
  const id = Number(given);
  const isNumber = Number.isFinite(id);
  // The hook has to run before any early return, because React needs the same hooks in each
  // render. `enabled` keeps it from requesting a project with the id NaN.
  const project = useQuery({ ...printProjectQuery(id), enabled: isNumber });
  // This must come before the check for data: a disabled query has none, so the page would
  // otherwise show the loading view.
  if (!isNumber) return <Unavailable reason="Progetto non trovato." />;
  // Tests for data and not for an error, so a project that is already loaded stays open if a later
  // refresh fails.
  if (!project.data) return <Opening query={project} failed="Impossibile caricare il progetto." />;
  // A template type without a chat configuration gets a message instead. The key on `ProjectChat`
  // makes React mount it afresh for another id, so component state such as the conversation's
  // opening position is not carried over.
  const config = printTemplateConfig(project.data.templateType);
  return config ? (
    <ProjectChat key={id} id={id} config={config} />
  ) : (
    <Unavailable reason="Questo progetto non supporta la chat AI." />
  );
}

const Unavailable = ({ reason }: { reason: string }) => (
  <AdminPageShell>
    <AdminPageHeader eyebrow="Grafica stampa" title="Progetto non disponibile" subtitle={reason} />
    <Link to={PROJECTS}>← Torna ai progetti</Link>
  </AdminPageShell>
);

/**
 * Loads the chat data in a component of its own, because the hook needs a valid id and a
 * configuration, which are only known after the checks above.
 */
function ProjectChat({ id, config }: { id: number; config: PrintStudioAiChatConfig }) {
  const read = usePrintChatData(id, config);
  return read.data ? (
    <PrintStudioChatPage data={read.data} />
  ) : (
    <Opening query={read} failed={config.loadError} />
  );
}

interface OpeningProps {
  /**
   * Taken from the props of `AsyncView`, so that both the project query and the combined chat read
   * fit, and the type follows that component.
   */
  query: ComponentProps<typeof AsyncView>['query'];
  failed: string;
}

/** Shown while the project is loading, or if that has failed. */
const Opening = ({ query, failed }: OpeningProps) => (
  <AdminPageShell>
    <AdminPageHeader title="Grafica stampa" />
    <AsyncView query={query} failed={failed}>
      {() => null}
    </AsyncView>
    {query.error && <Link to={PROJECTS}>← Torna ai progetti</Link>}
  </AdminPageShell>
);

/**
 * Only mounted when the data is complete, so the chat hook never has to deal with a missing
 * conversation or venue.
 */
function PrintStudioChatPage({ data }: { data: PrintChatData }) {
  // Call the hook once and pass the result down. A second call in a child would have its own
  // running action and its own errors.
  const chat = usePrintChat(data);
  // Follows the format that is selected now, so the sizes in the help text change before anything
  // is sent.
  const paper = formatById(chat.config, chat.formatId);
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Grafica stampa"
        title={data.chat.projectName}
        subtitle={`${chat.formatLabel} · Chat AI`}
        marginBottom={20}
        actions={<BackToProjects />}
      />
      <div className="print-chat">
        <aside className="card form-section" aria-label="Opzioni del design">
          <PrintDesignFields chat={chat} />
          <p className="help">
            L'API genera a <b>{nearestAiImageSize(paper)}</b> (preset più vicino al rapporto del formato), poi
            l'immagine viene ritagliata e portata a{' '}
            <b>
              {paper.widthPx}×{paper.heightPx} px
            </b>{' '}
            per la stampa.
          </p>
        </aside>
        <div className="stack">
          {chat.isMulti && <Sheets chat={chat} />}
          <PrintConversation chat={chat} />
          <Composer chat={chat} />
        </div>
      </div>
    </AdminPageShell>
  );
}

/**
 * The tabs select the sheet that the conversation and the next request refer to. A new sheet
 * exists only as a number at first: with 2 sheets, the add button selects 3, and a temporary tab
 * stands for it until the server's answer contains that sheet.
 */
function Sheets({ chat }: { chat: PrintChat }) {
  const { sheets, active, setActive, busy, config } = chat;
  // Sheets that already have an image. The gallery and the joint download appear from two of
  // these, because a single image can already be saved in the conversation.
  const drawn = sheets.filter(({ imageUrl }) => imageUrl);
  // `leadsTo` differs from `number` only for the temporary tab. That one is already selected, so
  // clicking it goes back to the last existing sheet: with 2 sheets, the tab for sheet 3 leads to
  // 2.
  const tab = (number: number, label: string, leadsTo = number) => (
    <button
      key={number}
      type="button"
      role="tab"
      aria-selected={active === number}
      disabled={busy}
      onClick={() => setActive(leadsTo)}
    >
      {label}
    </button>
  );
  // A dot after the number marks a sheet that has no image yet.
  return (
    <section className="form-section">
      <div className="cluster">
        <div className="tabs" role="tablist" aria-label="Fogli del menu">
          {sheets.map(({ pageNumber, imageUrl }) =>
            tab(pageNumber, `Foglio ${pageNumber}${imageUrl ? '' : ' ·'}`),
          )}
          {chat.isNewSheet && tab(active, `Foglio ${active} (nuovo)`, sheets.length)}
        </div>
        {chat.canAddSheet && (
          <button
            type="button"
            className="button button--line button--small"
            disabled={busy}
            onClick={() => setActive(sheets.length + 1)}
          >
            + Foglio {sheets.length + 1}
          </button>
        )}
      </div>
      <p className="help">
        Un menu può stare su più fogli, fino a {chat.maxPages}.
        {sheets.length > 1 && ' Dal foglio 2 in poi l’AI riprende lo stile del foglio 1.'}
      </p>
      {drawn.length > 1 && (
        <>
          <ul className="print-sheets">
            {drawn.map(({ pageNumber, imageUrl }) => (
              <li key={pageNumber}>
                <button
                  type="button"
                  aria-label={`Vai al foglio ${pageNumber}`}
                  onClick={() => setActive(pageNumber)}
                >
                  <img
                    src={platformFile(imageUrl ?? '')}
                    alt={`${config.imageAlt} — foglio ${pageNumber}`}
                    loading="lazy"
                  />
                  Foglio {pageNumber}
                </button>
              </li>
            ))}
          </ul>
          <AiImageVerifyNote />
          <p>
            <button
              type="button"
              className="button button--line"
              disabled={chat.downloads.busy}
              onClick={chat.downloads.saveSheets}
            >
              {chat.downloads.busy ? 'Download…' : `Scarica tutti i fogli (${drawn.length} file)`}
            </button>
          </p>
        </>
      )}
    </section>
  );
}

/**
 * Submitting the form and pressing Enter in the text field both end in `chat.send`, which does the
 * checking. The refine mode can only be chosen when the selected sheet has an image.
 */
function Composer({ chat }: { chat: PrintChat }) {
  const { prompt, promptError, busy, refines, isNewSheet, active } = chat;
  // Connects the error text to the field. The field refers to it only while there is an error.
  const problemId = useId();
  return (
    <form
      className="card form-section print-composer"
      onSubmit={(event) => {
        // Without this, the browser would submit the form itself and reload the page.
        event.preventDefault();
        chat.send();
      }}
    >
      <ChoiceGroup
        label="Modalità generazione"
        options={[
          { value: 'new', label: 'Nuova immagine' },
          { value: 'refine', label: 'Raffina ultima' },
        ]}
        value={refines ? 'refine' : 'new'}
        disabled={busy || !chat.hasImage}
        onChange={(mode) => chat.setRefines(mode === 'refine')}
      />
      <textarea
        className="input"
        aria-label="Che cosa vuoi stampare"
        rows={2}
        placeholder={chat.placeholder}
        // Not `disabled`, because the field would lose the focus, and the next request is typed here.
        readOnly={busy}
        aria-invalid={promptError ? true : undefined}
        aria-describedby={promptError && problemId}
        value={prompt}
        onChange={({ target }) => chat.setPrompt(target.value)}
        onKeyDown={(event) => {
          // Shift+Enter still starts a new line. During composition, for example of Japanese text,
          // Enter confirms the characters and must not send the request.
          if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return;
          // Keeps Enter from also adding a line break to the text. A read-only field still
          // receives key events, so `send` itself has to ignore calls while a request is running.
          event.preventDefault();
          chat.send();
        }}
      />
      <FieldError id={problemId}>{promptError}</FieldError>
      {chat.error && (
        <p className="notice notice--danger" role="alert">
          {chat.error}
        </p>
      )}
      <button type="submit" className="button button--main" disabled={busy}>
        {busy ? '…' : refines ? 'Applica' : isNewSheet ? `Genera foglio ${active}` : 'Genera'}
      </button>
    </form>
  );
}

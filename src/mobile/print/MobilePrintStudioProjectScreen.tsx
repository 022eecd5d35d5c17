/*
 * Shows the AI chat of one print project. Two reads follow each other: the project itself, whose
 * template type decides the chat configuration, and then the chat data, which needs that
 * configuration. `Chat` mounts after both and drives the conversation, the prompt and the design
 * options from one `chat` object. Each step has its own component, because its hooks need values
 * that the step before it delivers.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useParams } from 'react-router';
import { hapticFeedback } from '../../core/native/haptics';
import { printTemplateConfig, type PrintStudioAiChatConfig } from '../../print/chatConfigs';
import { printProjectQuery } from '../../print/printApi';
import { PrintDesignFields } from '../../print/chat/PrintDesignFields';
import { PrintConversation } from '../../print/chat/PrintConversation';
import { usePrintChat } from '../../print/chat/usePrintChat';
import { usePrintChatData, type PrintChatData } from '../../print/chat/usePrintChatData';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField } from '../../ui/fields/Field';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileTabs } from '../MobileTabs';
import { MobileBackToProjects } from './MobileBackToProjects';

export default function MobilePrintStudioProjectScreen() {
  const { id: given } = useParams();
  // A missing or non-numeric id becomes NaN. The query is then disabled, and the screen says that
  // the project isn't valid.
  const id = Number(given);
  const isNumber = Number.isFinite(id);
  const project = useQuery({ ...printProjectQuery(id), enabled: isNumber });
  // Undefined for two reasons: the project hasn't arrived, or its template type has no chat. The
  // returns below tell them apart by testing `project.data` first; in the other order, a project
  // that is still loading would be called too old.
  const config = project.data && printTemplateConfig(project.data.templateType);
  useMobileHeader({ title: 'Grafica stampa', leading: <MobileBackToProjects /> });

  if (!isNumber) return <EmptyNote>Progetto non valido.</EmptyNote>;
  // `AsyncView` is here for its waiting and failure states. Its child draws nothing, because a
  // project that has arrived goes on to the returns below.
  if (!project.data)
    return (
      <AsyncView query={project} failed="Impossibile caricare il progetto.">
        {() => null}
      </AsyncView>
    );
  if (!config)
    return <EmptyNote>Questo progetto non supporta la chat AI: è di un tipo più vecchio.</EmptyNote>;
  // The key gives each project a fresh chat, so a typed prompt or open options don't move to
  // another one.
  return <ProjectChat key={id} id={id} config={config} />;
}

/**
 * The hook sits inside a prop, but it still runs exactly once on every render, as React requires.
 * It can't move up into the screen's body after the early returns, and before them there is no
 * `config` yet.
 */
const ProjectChat = ({ id, config }: { id: number; config: PrintStudioAiChatConfig }) => (
  <AsyncView query={usePrintChatData(id, config)} failed={config.loadError}>
    {(data) => <Chat data={data} />}
  </AsyncView>
);

function Chat({ data }: { data: PrintChatData }) {
  const [showsOptions, setShowsOptions] = useState(false);
  // Takes the place of `hapticOutcome` here: the phone vibrates for both results, but these
  // callbacks announce nothing to screen readers.
  const chat = usePrintChat(data, {
    where: ', nelle Opzioni',
    describe: mobileErrorMessage,
    onFailed: () => hapticFeedback('error'),
    onDone: () => hapticFeedback('success'),
  });
  // The options button lives in the header, outside this component's own markup, and opens the
  // sheet at the bottom through `setShowsOptions`.
  useMobileHeader({
    title: data.chat.projectName,
    subtitle: `${chat.formatLabel} · Chat AI`,
    leading: <MobileBackToProjects />,
    trailing: (
      <button type="button" className="button button--quiet" onClick={() => setShowsOptions(true)}>
        Opzioni
      </button>
    ),
  });
  const { busy, refines, prompt, sheets } = chat;

  // The sheet tabs appear from two sheets on, and use the page number as id, so `chat.active` is a
  // page number and not a position in the array. The second tabs need an image to refine, and
  // translate the boolean `refines` to 'refine' or 'new' and back. The button shows '…' while
  // busy, then 'Applica' or 'Genera' depending on that choice.
  return (
    <>
      {sheets.length > 1 && (
        <MobileTabs
          label="Fogli del menu"
          options={sheets.map(({ pageNumber }) => ({ id: pageNumber, label: `Foglio ${pageNumber}` }))}
          value={chat.active}
          onChange={chat.setActive}
        />
      )}
      <PrintConversation chat={chat} />
      {chat.hasImage && (
        <MobileTabs
          role="tablist"
          label="Modalità generazione"
          options={[
            { id: 'new', label: 'Nuova immagine' },
            { id: 'refine', label: 'Raffina ultima' },
          ]}
          value={refines ? 'refine' : 'new'}
          onChange={(mode) => chat.setRefines(mode === 'refine')}
        />
      )}
      <TextAreaField
        label="Che cosa vuoi stampare"
        rows={2}
        placeholder={chat.placeholder}
        disabled={busy}
        error={chat.promptError}
        value={prompt}
        onChange={chat.setPrompt}
      />
      <FailureLine>{chat.error}</FailureLine>
      <MobileButton size="hot" block disabled={busy} onClick={chat.send}>
        {busy ? '…' : refines ? 'Applica' : 'Genera'}
      </MobileButton>
      <MobileSheet
        keepsText
        open={showsOptions}
        title="Opzioni design"
        onClose={() => setShowsOptions(false)}
      >
        <PrintDesignFields chat={chat} isShort />
      </MobileSheet>
    </>
  );
}

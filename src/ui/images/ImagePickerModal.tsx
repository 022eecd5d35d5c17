/*
 * Shows the pictures already on the server and lets the user choose or delete one. The outer
 * component holds just the selected group, while the list inside is mounted anew at each opening
 * and derives its groups from the loaded pictures. A deletion is first sent unconfirmed. If the
 * server answers with the picture's uses, a second dialog asks, and the same picture is sent again
 * as confirmed.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { serverMessage } from '../../core/http/errors';
import { capitalised } from '../../core/text/capitalised';
import { keysOf } from '../../core/text/values';
import { LoadFailure } from '../reading/AsyncView';
import { ConfirmDialog } from '../dialogs/ConfirmDialog';
import { Dialog } from '../dialogs/Dialog';
import {
  deleteLibraryImage,
  imageLibraryQuery,
  usagesOf,
  type ImageUsage,
  type LibraryImage,
} from './imageLibraryApi';
import { useAction } from '../writing/useAction';
import '../../styles/ui/images.css';

interface LibraryProps {
  onClose: () => void;
  /**
   * Gets the URL as it is in the library, not the address that `platformFile` makes for display.
   */
  onSelect: (url: string) => void;
  /** Called after a picture was deleted, for forms that may still contain it unsaved. */
  onDeleted?: (url: string) => void;
}

/**
 * Means "no filter". It is also the name of the first chip.
 */
const ALL = 'tutti';

/** The venue's existing pictures. The selected group is kept until the user leaves the page. */
export function ImagePickerModal({ isOpen, ...props }: LibraryProps & { isOpen: boolean }) {
  // This state must stay outside `ImageLibrary`, which is unmounted on closing and would start
  // again with all pictures.
  const [type, setType] = useState(ALL);
  return isOpen && <ImageLibrary {...props} type={type} onType={setType} />;
}

function ImageLibrary({ onClose, onSelect, onDeleted, type, onType }: LibraryProps & GroupsProps) {
  const library = useQuery(imageLibraryQuery);
  const deletion = useImageDeletion(onDeleted);
  // Also empty while loading and after a failed first load. The message about an empty library
  // therefore checks `isSuccess` too.
  const images = library.data ?? [];
  // The last picture of the chosen group may have been deleted.
  const group = images.some((image) => image.type === type) ? type : ALL;
  // Filters by `group`, not by `type`. If the last picture of the chosen type is gone, all
  // pictures appear instead of an empty grid. `type` itself is unchanged, so the choice applies
  // again once such a picture exists.
  const shown = images.filter((image) => group === ALL || image.type === group);
  // A picture with several uses may be listed once for each of them.
  const keys = keysOf(shown.map(({ url }) => url));

  // The grid depends on the pictures, not on the state of the query. If a later refetch fails, the
  // pictures loaded before remain usable below the error.
  return (
    <Dialog
      title="🖼️ Seleziona immagine dal database"
      wide
      onClose={onClose}
      actions={
        <button type="button" className="button" onClick={onClose}>
          Annulla
        </button>
      }
    >
      {library.isPending && <p role="status">⏳ Caricamento immagini...</p>}
      {library.error && (
        <LoadFailure
          message={serverMessage(library.error, 'Errore nel caricamento delle immagini')}
          onRetry={() => void library.refetch()}
        />
      )}
      {deletion.failure && (
        <p className="dialog__error" role="alert">
          {deletion.failure}
        </p>
      )}
      {library.isSuccess && images.length === 0 && (
        <p className="blank">
          Nessuna immagine trovata nel database. Carica la tua prima immagine per iniziare!
        </p>
      )}
      {images.length > 0 && (
        <>
          <p className="small soft">
            Queste sono tutte le immagini che hai caricato e utilizzato nel tuo ristorante (piatti, categorie,
            pagine del sito, logo). Clicca su un'immagine per selezionarla.
          </p>
          <Groups images={images} type={group} onType={onType} />
          <ul className="image-grid">
            {shown.map((image, index) => (
              <ImageChoice
                key={keys[index]}
                image={image}
                isDeleting={deletion.busy && deletion.image === image}
                isLocked={deletion.busy}
                onDelete={() => deletion.remove(image)}
                onSelect={() => {
                  // The choice is reported before closing, because closing alone means that the
                  // user cancelled.
                  onSelect(image.url);
                  onClose();
                }}
              />
            ))}
          </ul>
        </>
      )}
      {deletion.usages && (
        <ConfirmDialog
          title="Conferma eliminazione"
          confirm="Elimina"
          onClose={deletion.dismiss}
          onConfirm={deletion.confirm}
        >
          <p>
            Questa immagine è usata in: <b>{deletion.usages.map((usage) => usage.type).join(', ')}</b>.
          </p>
          <p>Eliminandola, verrà rimossa da tutte queste sezioni. Continuare?</p>
        </ConfirmDialog>
      )}
    </Dialog>
  );
}

interface GroupsProps {
  type: string;
  onType: (type: string) => void;
}

/**
 * Needs the unfiltered pictures, because otherwise choosing one group would remove the chips of
 * the others. The set keeps the order of first appearance: the types b, a, b give the chips
 * "tutti", b, a.
 */
function Groups({ images, type, onType }: GroupsProps & { images: LibraryImage[] }) {
  const types = [ALL, ...new Set(images.map((image) => image.type))];
  return (
    <div className="image-groups" role="group" aria-label="Tipo di immagine">
      {types.map((name) => (
        <button
          key={name}
          type="button"
          className="chip"
          aria-pressed={name === type}
          onClick={() => onType(name)}
        >
          {capitalised(name)}
        </button>
      ))}
    </div>
  );
}

interface ImageChoiceProps {
  image: LibraryImage;
  isDeleting: boolean;
  /**
   * True for all pictures while one is being deleted, because `useImageDeletion` remembers a
   * single picture.
   */
  isLocked: boolean;
  onSelect: () => void;
  onDelete: () => void;
}

/**
 * The two buttons are siblings, since a button inside another is invalid HTML and its click would
 * also select the picture. The `alt` text is empty because the file name beside it already names
 * the button.
 */
function ImageChoice({ image, isDeleting, isLocked, onSelect, onDelete }: ImageChoiceProps) {
  return (
    <li className="image-grid__item">
      <button type="button" className="image-grid__choice" onClick={onSelect}>
        <img src={platformFile(image.url)} alt="" loading="lazy" />
        <span className="xs">{image.filename}</span>
      </button>
      <button
        type="button"
        className="button button--icon image-grid__delete"
        title="Elimina immagine"
        aria-label={`Elimina immagine ${image.filename}`}
        disabled={isLocked}
        onClick={onDelete}
      >
        {isDeleting ? '⏳' : '✕'}
      </button>
    </li>
  );
}

/** Deletes a picture. Asks first if it is in use. */
function useImageDeletion(onDeleted?: (url: string) => void) {
  const client = useQueryClient();
  // Remains set after the request, because `confirm` sends the same picture again. It only means
  // "being deleted" together with `busy`.
  const [image, setImage] = useState<LibraryImage>();
  // The question is open as long as this is set.
  const [usages, setUsages] = useState<ImageUsage[]>();

  const deletion = useAction(deleteLibraryImage, {
    failed: "Errore durante l'eliminazione dell'immagine",
    refresh: [imageLibraryQuery.queryKey],
    // The arguments of `run` follow the result, which is how `confirmed` gets here. An unconfirmed
    // success means that the picture was not in use, so refreshing the library is enough.
    onDone: (_, { url }, confirmed) => {
      onDeleted?.(url);
      // The picture was also removed from every record that showed it.
      if (confirmed) void client.invalidateQueries();
    },
    // The server refuses to delete a picture in use, and lists its uses. That is a question, not an error.
    describe: (error, failed) => (usagesOf(error) ? '' : failed),
    // Uses the same test as `describe`, so a refusal opens the question without a message, and
    // another error shows its message without a question.
    onFailed: (_, error) => setUsages(usagesOf(error)),
  });

  // Clearing the uses closes the question as soon as the confirmed request starts, and removes an
  // older question when another picture is chosen.
  function send(chosen: LibraryImage, confirmed: boolean): void {
    setImage(chosen);
    setUsages(undefined);
    void deletion.run(chosen, confirmed);
  }

  return {
    image,
    usages,
    failure: deletion.error,
    busy: deletion.busy,
    // Starts unconfirmed, so that the server can report uses that the loaded list doesn't show.
    remove: (chosen: LibraryImage) => send(chosen, false),
    confirm: () => image && send(image, true),
    dismiss: () => setUsages(undefined),
  };
}

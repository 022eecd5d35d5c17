import { useAction } from '../../ui/writing/useAction';

/** Shows the file's fingerprint, which identifies the right file, with a button to copy it. */
export function AppFingerprint({ sha256 }: { sha256: string }) {
  const copy = useAction(() => navigator.clipboard.writeText(sha256), {
    done: 'Impronta copiata.',
    failed: 'Non è stato possibile copiare. Selezionala a mano.',
  });
  return (
    <div className="app-print">
      <code>{sha256}</code>
      <button type="button" className="button" onClick={() => void copy.run()}>
        Copia
      </button>
    </div>
  );
}

/*
 * Renders a card that tells the reader how to compute the SHA-256 of the downloaded file and
 * compare it with the published fingerprint. The comparison is left to the reader: the code
 * computes nothing, it only displays the `sha256` it is given and puts the file name into the two
 * commands.
 */
import { APP_FILE_NAME, type AndroidAppRelease } from '../../core/native/mobileAppApi';
import { AppFingerprint } from './AppFingerprint';

/** Explains how to check that the downloaded file is the published one. */
export function AppFileCheck({ release, sha256 }: { release: AndroidAppRelease; sha256: string }) {
  // The download link in `AppSources` uses the same fallback, so the commands name the file as the
  // browser was asked to save it. `??` replaces only a null or undefined name.
  const fileName = release.fileName ?? APP_FILE_NAME;
  return (
    <section className="card">
      <h2>Controllare che il file sia quello giusto</h2>
      <p>
        Ogni file ha un'impronta di 64 caratteri, che cambia se cambia anche un solo byte. Questa è quella
        della versione che scarichi da qui:
      </p>
      <AppFingerprint sha256={sha256} />
      <p>Per calcolarla sul file che hai scaricato:</p>
      <p>
        <strong>Windows</strong>: apri PowerShell nella cartella del file e scrivi{' '}
        <code>Get-FileHash {fileName} -Algorithm SHA256</code>
      </p>
      <p>
        <strong>Mac</strong>: apri il Terminale nella cartella del file e scrivi{' '}
        <code>shasum -a 256 {fileName}</code>
      </p>
      <p>
        Se il risultato è identico, il file è quello giusto. Se è diverso, il file è rovinato o non è nostro:{' '}
        <strong>non installarlo</strong>, e faccelo sapere.
      </p>
      <p className="soft">
        Il controllo è facoltativo: la garanzia principale è che il file venga dal tuo pannello.
      </p>
    </section>
  );
}

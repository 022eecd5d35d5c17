/** Explains Android's warning about files from outside its store, and the steps to install the app all the same. */

export const AndroidWarning = ({ alsoInStore }: { alsoInStore: boolean }) => (
  <section className="card app-page__warning">
    <h2>Cosa ti dirà Android, e perché</h2>
    {alsoInStore && (
      <p className="soft">
        Questa parte riguarda solo il file scaricato da questa pagina: installando dal Play Store l'avviso non
        compare.
      </p>
    )}
    <p>
      Quando apri il file, il telefono avvisa che l'app non arriva dal Play Store e chiede se installarla lo
      stesso. È un avviso serio, ed è giusto leggerlo.
    </p>
    <p>
      Compare perché le app dello store passano i suoi controlli e un file scaricato a mano no. Parla quindi
      della provenienza del file, non del fatto che l'app sia riservata ai locali.
    </p>
    <p>
      Installare così è meno sicuro: nessuno controlla il file al posto tuo, e gli aggiornamenti non arrivano
      da soli.
    </p>
    <p>
      Quello che puoi controllare tu: il file viene dal tuo pannello, dopo l'accesso, e l'impronta qui sotto
      dimostra che è quello giusto.
    </p>
    <p>
      <strong>⚠️ Abituarsi a saltare gli avvisi del telefono è già un rischio.</strong> Se il prossimo
      riguarda qualcosa che non hai scaricato dal tuo pannello, è un motivo per fermarti.
    </p>
  </section>
);

/**
 * The order follows what the phone shows, so a step can't be moved on its own. The first attempt
 * to open the file is expected to be refused, because that message is the way into the settings.
 * Android gives the permission to an app and not to a file, which is why step four speaks of the
 * browser or the file manager. Going back then resumes the installation that was refused. The step
 * about Play Protect applies only if its message appears, and the last one needs an account that
 * already exists in the panel. The list takes no props, so it reads the same for every release.
 */
export const InstallSteps = () => (
  <section className="card">
    <h2>Dove toccare, passo per passo</h2>
    <p className="soft">Le parole cambiano un po' da telefono a telefono, ma il percorso è questo.</p>
    <ol className="app-page__steps">
      <li>
        Apri il file scaricato: dalla tendina delle notifiche, oppure dall'app <strong>File</strong> o{' '}
        <strong>Download</strong>.
      </li>
      <li>
        Il telefono dice che non può installare app da questa origine, o che l'installazione è bloccata.
      </li>
      <li>
        In quel messaggio tocca <strong>Impostazioni</strong> (o <strong>Altri dettagli</strong>).
      </li>
      <li>
        Attiva <strong>Consenti da questa origine</strong> per l'app con cui hai scaricato il file: di solito
        il browser o il gestore dei file.
      </li>
      <li>
        Torna indietro e tocca <strong>Installa</strong>.
      </li>
      <li>
        Se Play Protect dice che non riconosce lo sviluppatore, tocca <strong>Altri dettagli</strong> e poi{' '}
        <strong>Installa comunque</strong>.
      </li>
      <li>Apri l'app ed entra con l'email e la password del pannello.</li>
    </ol>
  </section>
);

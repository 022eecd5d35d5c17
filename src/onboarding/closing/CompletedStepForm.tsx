/*
 * Renders the wizard's closing page: domain instructions, three confirmations, the choice to
 * appear in public search, and offers that lead on to the panel. Ticks go through `change` into
 * the step's form and are not saved here; `closingStep` refuses to finish until the three
 * confirmations are true, and saves `searchable` beforehand if it differs from the stored value.
 * The venue's categories decide the wording, the PIN notice and which text `CassaOffer` shows.
 * Once the wizard is fully done, the fields stay visible but locked.
 */
import type { ReactNode } from 'react';
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { platformUrl } from '../../core/page/platformAddresses';
import { MissingPinNotice } from '../../service/tables/MissingPinNotice';
import { ExternalLink } from '../../ui/ExternalLink';
import { Link } from '../../ui/Link';
import { CheckField } from '../../ui/fields/Field';
import { BUSINESS_CATEGORIES } from '../../venue/businessTypes';
import { catalogueItemsPhrase, hasRestaurantVertical, setupScopePhrase } from '../../venue/businessVerticals';
import type { BusinessCategory } from '../../venue/restaurant';
import { DomainInstructions } from '../../venue/settings/DomainInstructions';
import type { StepProps } from '../steps/stepProps';
import { CompletionTips } from './CompletionTips';
import '../../styles/onboarding/steps.css';

/** The owner's last confirmations before the set-up is finished, with links to the next steps. */
export default function CompletedStepForm({ form, change, wizard }: StepProps<'COMPLETED'>) {
  const { categories, isLoading, wizardFullyDone } = wizard;
  // Once the set-up is finished, there is no button to save this.
  const isLocked = isLoading || wizardFullyDone;
  // Each name is a key of the form, so one `change({ [name]: checked })` serves all three boxes.
  // The same three names are tested in `problem` of `closingStep`: an entry added only here would
  // be shown, but the step could be finished without it. The labels are built on each render
  // because two of them depend on the categories.
  const checklist: [keyof typeof form, ReactNode][] = [
    [
      'knowsHowToRefine',
      <>
        Ho compreso che posso rifinire {setupScopePhrase(categories)} dal <strong>pannello</strong> quando
        voglio.
      </>,
    ],
    [
      'knowsAssistant',
      <>
        So che il pulsante <strong>AI</strong> in basso a destra nel pannello resta disponibile dopo la
        guidata.
      </>,
    ],
    [
      'hasSeenPreview',
      <>
        Ho visto l'anteprima del sito (link sopra) e sono pronto a proseguire caricando foto e{' '}
        {catalogueItemsPhrase(categories)} dal pannello.
      </>,
    ],
  ];
  // Filtering the full list, not mapping the venue's own codes, gives emoji and label along with
  // the code and keeps the list's order whatever order the categories were chosen in. A code that
  // the list lacks is left out, and with no match the whole row disappears.
  const configured = BUSINESS_CATEGORIES.filter(({ code }) => categories.includes(code));

  // `closingStep` starts the three confirmations as false each time, so a finished wizard would
  // show them empty and locked; `|| wizardFullyDone` shows them ticked instead. `searchable` needs
  // no such override, as its start value comes from the venue. The tips get only `isLoading`,
  // because they save nothing and can still be used after the end.
  return (
    <>
      <DomainInstructions title="🌐 Il tuo dominio" messages={wizard.messages}>
        <p className="help">Lo ritrovi in Impostazioni → Dominio personalizzato.</p>
      </DomainInstructions>
      <section className="form-section">
        <h3>🎯 Ultimo passo: conferma e vai</h3>
        {!wizardFullyDone && (
          <p className="small">
            Spunta i tre punti qui sotto, poi «Salva e continua» per chiudere la configurazione guidata.
          </p>
        )}
        {configured.length > 0 && (
          <div className="cluster small">
            Attività configurate
            {configured.map(({ code, emoji, label }) => (
              <span key={code} className="state">
                {`${emoji}\u00a0${label}`}
              </span>
            ))}
          </div>
        )}
        <div className="setup-promises">
          {checklist.map(([name, label]) => (
            <CheckField
              key={name}
              label={label}
              disabled={isLocked}
              checked={form[name] || wizardFullyDone}
              onChange={(checked) => change({ [name]: checked })}
            />
          ))}
        </div>
      </section>
      {hasRestaurantVertical(categories) && <MissingPinNotice />}
      <CompletionTips disabled={isLoading} />
      <section className="setup-offer">
        <CheckField
          label={<strong>🔎 Vuoi farti trovare dai clienti della piattaforma?</strong>}
          disabled={isLocked}
          checked={form.searchable}
          onChange={(searchable) => change({ searchable })}
        />
        <p className="help">
          Mostra il locale nelle ricerche pubbliche del sito. Se la spunti, compari nella ricerca (
          <em>/cerca-ristoranti</em> e, per hotel e lidi, le rispettive directory) e, quando il tuo comune ha
          abbastanza locali in elenco, nella sua pagina; se non la spunti, non compari. Puoi cambiare scelta
          quando vuoi dal <strong>Profilo</strong>.
        </p>
      </section>
      <CassaOffer categories={categories} />
      <section className="setup-offer">
        <p>🎉 Tutto pronto! La configurazione del tuo account è in corso.</p>
        <Link to="/admin">Vai alla Dashboard →</Link>
        <p className="help">
          Hai bisogno di aiuto? La <strong>Guida</strong> è sempre nel pannello, e puoi scriverci dai{' '}
          <ExternalLink href={platformUrl('/contatti')}>Contatti</ExternalLink>.
        </p>
      </section>
    </>
  );
}

/**
 * Offers the till set-up in words that fit the venue, without promising card payments while the
 * platform has them on hold.
 */
function CassaOffer({ categories }: { categories: readonly BusinessCategory[] }) {
  const { comingSoon } = usePlatformPayments();
  const cassa = <strong>Cassa</strong>;
  // The restaurant test comes first, so for restaurants `comingSoon` only removes the clause about
  // paying by phone. Other venues get one of two whole texts: with `comingSoon` true, only
  // recording takings and closing the day; with false, receipts, invoices and Stripe too. The note
  // about what is still to come follows either kind of venue.
  return (
    <section className="setup-offer">
      {hasRestaurantVertical(categories) ? (
        <>
          <strong>💳 Vuoi accettare pagamenti e notifiche dal tavolo?</strong>
          <p className="small">
            Con la {cassa} i clienti possono avvisare il personale quando vogliono pagare
            {!comingSoon && ' o, se hai Stripe, pagare direttamente con carta dal telefono'}. Puoi
            configurarla in qualsiasi momento.
          </p>
        </>
      ) : comingSoon ? (
        <>
          <strong>💳 Vuoi tenere il conto degli incassi?</strong>
          <p className="small">
            Con la {cassa} registri gli incassi e chiudi la giornata. Puoi configurarla in qualsiasi momento.
          </p>
        </>
      ) : (
        <>
          <strong>💳 Vuoi incassare ed emettere scontrino o fattura?</strong>
          <p className="small">
            Con la {cassa} registri gli incassi ed emetti scontrino o fattura, e — se hai Stripe — i clienti
            pagano con carta. Puoi configurarla in qualsiasi momento.
          </p>
        </>
      )}
      {comingSoon && (
        <p className="help">
          ⚠️ Il pagamento con carta dal telefono del cliente e lo scontrino elettronico sono{' '}
          <strong>in arrivo</strong>: non devi configurare nulla adesso per averli.
        </p>
      )}
      <Link to="/admin/cassa/setup">Configura la cassa →</Link>
    </section>
  );
}

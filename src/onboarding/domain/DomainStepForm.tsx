/*
 * Lets the owner choose between a temporary subdomain, a domain they own and one to be registered.
 * Both fields live in the step's form, so this component keeps no state: it shows the values and
 * passes edits to `change`, while `domainStep` checks and sends them.
 */
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { TextField } from '../../ui/fields/Field';
import type { StepProps } from '../steps/stepProps';

/**
 * `as const` keeps each value a literal type instead of a plain string. These values are also the
 * ones `domainStep` sends as `choice`, so the two must change together.
 */
const DOMAIN_CHOICES = [
  {
    value: 'SUBDOMAIN',
    label: 'Sottodominio temporaneo',
    detail: 'Il tuo sito è subito online, nessuna configurazione. Consigliato per iniziare.',
  },
  {
    value: 'EXISTING',
    label: 'Ho già un dominio',
    detail: 'Lo colleghiamo subito al tuo sito; ti diamo le istruzioni per il record A.',
  },
  {
    value: 'NEW',
    label: 'Voglio registrare un nuovo dominio',
    detail:
      'Ci occupiamo noi della registrazione (richiesta al nostro team). Il dominio è intestato a te, e il costo di registrazione e rinnovo te lo addebitiamo a parte.',
  },
] as const;

/**
 * There is no entry for SUBDOMAIN: the text field is rendered only after that choice has been
 * ruled out, which also lets the compiler accept the lookup.
 */
const DOMAIN_LABELS = {
  EXISTING: 'Il tuo dominio (es. www.tuolocale.example)',
  NEW: 'Dominio desiderato (es. tuolocale.example)',
};

export default function DomainStepForm({ form, change, wizard }: StepProps<'DOMAIN'>) {
  const { domainChoice, domainValue } = form;
  // Changing the choice leaves `domainValue` alone, so a typed domain is still there after a
  // detour through the subdomain option.
  return (
    <section className="form-section">
      <h3>🌐 Dominio del sito</h3>
      <ChoiceGroup
        label="Possiedi già un dominio? Scegli come vuoi pubblicare il tuo sito."
        name="Scelta dominio"
        options={DOMAIN_CHOICES}
        value={domainChoice}
        disabled={wizard.isLoading}
        onChange={(choice) => change({ domainChoice: choice })}
      />
      {domainChoice !== 'SUBDOMAIN' && (
        <TextField
          label={DOMAIN_LABELS[domainChoice]}
          placeholder="tuolocale.example"
          inputMode="url"
          autoCapitalize="none"
          autoComplete="off"
          disabled={wizard.isLoading}
          value={domainValue}
          onChange={(typed) => change({ domainValue: typed })}
        />
      )}
      {domainChoice === 'EXISTING' && (
        <p className="help">
          Premendo «Continua» colleghiamo il dominio al tuo sito. Presso il tuo gestore del dominio dovrai
          impostare un record <strong>A</strong> verso l'indirizzo IP del nostro server (non un CNAME): la
          verifica e il certificato HTTPS partono in automatico. L'indirizzo te lo diamo subito dopo, e lo
          ritrovi in <strong>Impostazioni → Dominio personalizzato</strong>.
        </p>
      )}
      <p className="help">
        Premi <strong>«Continua»</strong>: completeremo la configurazione dell'account.
      </p>
    </section>
  );
}

import { TextField } from '../../ui/fields/Field';
import { VatNumberField } from '../VatNumberField';
import type { ProfileFields, ShortProfile } from './profileModel';

/** The venue's contact and company details. Used on the desktop and on the phone. */
export const ContactFields = ({ form, change }: ProfileFields<ShortProfile>) => (
  <>
    <TextField label="Telefono" type="tel" value={form.phone} onChange={(phone) => change({ phone })} />
    <TextField
      label="Email attività"
      type="email"
      placeholder="info@tuolocale.example"
      hint="Email pubblica del locale, mostrata ai clienti. Chi risponde alle email che i tuoi clienti ricevono dal locale (prenotazioni, promozioni, fedeltà) scrive qui: se la lasci vuota, le risposte arrivano a noi. Può anche essere la stessa con cui accedi."
      value={form.businessEmail}
      onChange={(businessEmail) => change({ businessEmail })}
    />
    <VatNumberField
      minLength={11}
      maxLength={20}
      value={form.vatNumber}
      onChange={(vatNumber) => change({ vatNumber })}
    />
    <TextField
      label="Ragione sociale"
      maxLength={255}
      placeholder="Es. Trattoria Rossi S.r.l."
      value={form.ragioneSociale}
      onChange={(ragioneSociale) => change({ ragioneSociale })}
    />
  </>
);

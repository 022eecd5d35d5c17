import { CollectionQuestions } from '../../cassa/desk/CollectionQuestions';
import { EMISSION_ONE_DOCUMENT_RULE } from '../../cassa/desk/markPaidModel';
import type { Collection } from '../../cassa/desk/useMarkPaid';

/** The same questions as in the web administration, worded for a member who is standing next to the guest. */
export const MobileFiscalChoicePanel = ({ collection }: { collection: Collection }) => (
  <CollectionQuestions
    collection={collection}
    rule={EMISSION_ONE_DOCUMENT_RULE}
    invoiceNote="Con la fattura il cliente NON riceve lo scontrino: sono documenti alternativi."
  />
);

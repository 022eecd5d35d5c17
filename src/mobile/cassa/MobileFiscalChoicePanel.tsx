import { CollectionQuestions } from '../../cassa/desk/CollectionQuestions';
import { EMISSION_ONE_DOCUMENT_RULE } from '../../cassa/desk/markPaidModel';
import type { Collection } from '../../cassa/desk/useMarkPaid';

/** The desk's questions, worded for a member who stands beside the customer. */
export const MobileFiscalChoicePanel = ({ collection }: { collection: Collection }) => (
  <CollectionQuestions
    collection={collection}
    rule={EMISSION_ONE_DOCUMENT_RULE}
    invoiceNote="Con la fattura il cliente NON riceve lo scontrino: sono documenti alternativi."
  />
);

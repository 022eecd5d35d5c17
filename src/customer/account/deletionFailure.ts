import { serverMessage } from '../../core/http/errors';
import { erroreDiRete } from '../../core/text/loadFailure';

/** How a step of the deletion tells its failure: the server's own words, else why `step` did not get through. */
export const deletionFailure = (step: string) => ({
  failed: step,
  inPlace: true,
  describe: (error: unknown) => serverMessage(error, erroreDiRete(error, step)),
});

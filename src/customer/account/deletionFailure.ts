import { serverMessage } from '../../core/http/errors';
import { erroreDiRete } from '../../core/text/loadFailure';

/** Options for a step of the deletion. Failures show the server's message, or else why `step` didn't get through. */
export const deletionFailure = (step: string) => ({
  failed: step,
  inPlace: true,
  describe: (error: unknown) => serverMessage(error, erroreDiRete(error, step)),
});

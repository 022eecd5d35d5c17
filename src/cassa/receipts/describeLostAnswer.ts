import { isAnswerLost, serverMessage } from '../../core/http/errors';

/** Told that a refund had failed, a cashier would hand the money back once more. */
export const describeLostAnswer = (error: unknown, fallback: string) =>
  isAnswerLost(error)
    ? 'Non sappiamo se l’operazione è riuscita: controlla l’elenco prima di ripeterla.'
    : serverMessage(error, fallback);

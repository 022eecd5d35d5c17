/*
 * Two hooks hand the venue's ranking choices to useAction, one for taking part and one for
 * anonymity. Both name RANK_KEY for refreshing and supply an isDone check built by standsAs from
 * the wanted value. Where a callback gets no answer, the wanted value takes its place.
 */
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import {
  RANK_KEY,
  setRankAnonymous,
  setRankParticipation,
  standsAs,
  type ParticipationAnswer,
} from './rankApi';

/** Lets a venue leave the ranking, or stay anonymous in it. Shared by the web page and the phone app. */

const CREDIT_STAYS = 'Il credito che hai già maturato resta nel tuo portafoglio.';

function participationText({ participating, removedFromSeasons }: ParticipationAnswer): string {
  if (participating)
    return 'Sei di nuovo in classifica. Rientri al prossimo aggiornamento, con la stessa preferenza di visibilità che avevi.';
  return removedFromSeasons > 0
    ? `Sei uscito dalla classifica: la tua riga è già sparita dalla stagione in corso. ${CREDIT_STAYS}`
    : `Sei fuori dalla classifica: non verrai iscritto alla prossima stagione. ${CREDIT_STAYS}`;
}

export const useRankParticipation = (onDone?: () => void) =>
  useAction(setRankParticipation, {
    failed: 'Non è stato possibile salvare la scelta.',
    refresh: [RANK_KEY],
    isDone: (client, wanted) => standsAs('participating', wanted)(client),
    onDone(answer, wanted) {
      // Without an answer the removed count is taken as 0, so a venue that leaves reads "Sei
      // fuori" and isn't told that its row has already gone from the current season.
      toast.success(participationText(answer ?? { participating: wanted, removedFromSeasons: 0 }));
      onDone?.();
    },
  });

export const OUT_OF_RANKING =
  'Il tuo locale è fuori dalla classifica: non compare a nessuno e non matura nuovo credito. Il credito già maturato resta nel tuo portafoglio e resta spendibile.';

export const useRankAnonymity = (onDone: (anonymous: boolean) => void) =>
  useAction(setRankAnonymous, {
    failed: 'Non è stato possibile salvare la preferenza.',
    refresh: [RANK_KEY],
    isDone: (client, wanted) => standsAs('anonymous', wanted)(client),
    // With ?? an answer of false is kept; || would replace it with the wanted value.
    onDone: (answer, wanted) => onDone(answer ?? wanted),
  });

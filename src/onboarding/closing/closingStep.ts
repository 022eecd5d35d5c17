import { saveVenue } from '../../venue/restaurantApi';
import { defineStep } from '../steps/wizardStep';

export const closingStep = defineStep({
  reads: ['venue'],
  toForm: ({ venue }) => ({
    knowsHowToRefine: false,
    knowsAssistant: false,
    hasSeenPreview: false,
    searchable: venue.searchable === true,
  }),
  path: 'complete-final',
  // Marks the end of the domain instructions: `domainAnswer` returns all answers up to the owner's next message.
  says: () => 'Chiudi la configurazione guidata',
  async beforeCall({ searchable }, stored) {
    if (searchable !== stored.searchable) await saveVenue({ searchable });
  },
  problem: (form) =>
    form.knowsHowToRefine && form.knowsAssistant && form.hasSeenPreview
      ? undefined
      : 'Spunta tutte le voci della checklist per chiudere la configurazione guidata.',
  failed: 'Non è stato possibile confermare la chiusura. Riprova.',
});

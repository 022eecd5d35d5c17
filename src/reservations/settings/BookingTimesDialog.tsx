/*
 * Shows the booking times in a dialog, on top of the same settings hook and form that the full
 * pages use. The hook holds the values, the form edits them through the change callbacks, and the
 * dialog's save goes back to the hook.
 */
import { Link } from '../../ui/Link';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FormDialog } from '../../ui/forms/FormDialog';
import { MANAGE_RESERVATION_SECTIONS, RESERVATION_SECTION_META } from './reservationSections';
import { SiteReservationsOnboardingForm } from './SiteReservationsOnboardingForm';
import { useDropOnClose } from '../../ui/forms/useDropOnClose';
import { useReservationSettings } from './useReservationSettings';

/** Sets how far apart the bookable times are, and how long a table stays occupied. */
export function BookingTimesDialog({ onClose }: { onClose: () => void }) {
  // No page is requested here, as the dialog offers just the sections in
  // `MANAGE_RESERVATION_SECTIONS`.
  const settings = useReservationSettings({ withPage: false, failed: 'Errore durante il salvataggio.' });
  useDropOnClose(settings.reset);
  // The toast and the closing sit in the callback given to `settings.save`, so they wait until the
  // hook runs it instead of following the click directly.
  const save = () =>
    settings.save(() => {
      toast.success('Turni e slot salvati con successo.');
      onClose();
    });
  // `save` must come after the spread: it replaces the hook's own `save`, without which the dialog
  // would submit but skip the toast and the closing. The form counts as incomplete until there is
  // data to save.
  return (
    <FormDialog
      wide
      title={RESERVATION_SECTION_META.slots.title}
      form={{ ...settings, save }}
      saveLabel="Salva turni"
      isIncomplete={!settings.read.data}
      onClose={onClose}
    >
      <AsyncView query={settings.read} what="le impostazioni delle prenotazioni">
        {({ config, hero }) => (
          <SiteReservationsOnboardingForm
            config={config}
            onConfigChange={settings.changeConfig}
            hero={hero}
            onHeroChange={settings.changeHero}
            visibleSections={MANAGE_RESERVATION_SECTIONS}
            wrapInCards={false}
            showSectionTitles={false}
          />
        )}
      </AsyncView>
      <Link to="/admin/site/reservations">Pagina prenotazioni sul sito →</Link>
    </FormDialog>
  );
}

/*
 * Edits the takeaway capacity and shows the opening week next to it, which can't be changed here.
 * `useTakeawayCapacity` holds the form, its errors and the saving state, so the screen only passes
 * values down and changes back up. The fields and the save button appear once the settings are
 * loaded.
 */
import { declaredWeek } from '../../service/takeaway/takeawayModel';
import { CapacityFields, NO_HOURS, OpeningWeek, TakeawayBlocked } from '../../service/takeaway/takeawayParts';
import { useTakeawayCapacity } from '../../service/takeaway/useTakeawayDesk';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';
import { MobileTakeawayLinks } from './MobileTakeawayQueue';

export default function MobileTakeawaySettingsScreen() {
  const { read, form, errors, change, save, busy, error } = useTakeawayCapacity({
    failed: 'Salvataggio non riuscito.',
    done: 'Capienza salvata.',
    ...IN_PLACE,
  });
  // Only an explicit `false` announces that orders can't be accepted. While loading, the value is
  // undefined and the usual subtitle is shown.
  useMobileHeader({
    title: 'Asporto — Fasce e capienza',
    subtitle:
      read.data?.configurationOk === false
        ? 'L’asporto non può accettare ordini'
        : 'Quando si ritira e quanti ordini per fascia',
  });

  return (
    <div className="stack">
      <MobileTakeawayLinks />
      <AsyncView query={read} what="le impostazioni dell'asporto">
        {(settings) => {
          // Without a declared week, a hint says where to enter the hours. Capacity can still be
          // edited and saved in that case, as the button is disabled only while saving.
          const week = declaredWeek(settings);
          return (
            <>
              <TakeawayBlocked settings={settings} />
              <CapacityFields
                form={form}
                errors={errors}
                onChange={change}
                limitHint="Vuoto = nessun tetto. Con un tetto, le fasce piene appaiono al cliente come non selezionabili — non spariscono."
              />
              {week ? (
                <OpeningWeek week={week} />
              ) : (
                <p className="help">
                  {NO_HOURS} Si compilano dal gestionale, in Impostazioni → Orari di lavoro.
                </p>
              )}
              <FailureLine>{error}</FailureLine>
              <MobileButton size="hot" block disabled={busy} onClick={() => withHaptics(save())}>
                {busy ? 'Salvataggio…' : 'Salva capienza'}
              </MobileButton>
            </>
          );
        }}
      </AsyncView>
    </div>
  );
}

/*
 * Renders one button for an umbrella and the dialog that it opens. A single state value decides
 * which dialog is mounted, so the list of rentals and the form are never open together. From the
 * list, staff can move on to the form, which then takes the list's place.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Dialog } from '../../ui/dialogs/Dialog';
import type { BeachUmbrella } from '../beachModel';
import { BeachRentalModal } from './BeachRentalModal';
import { RentalList } from './RentalList';
import { rentalsQuery } from './rentalsApi';

/** Opens the umbrella's rentals if it is rented, or else the form for a new rental. */
export function RentButton({ umbrella, className }: { umbrella: BeachUmbrella; className: string }) {
  // Undefined means that no dialog is open. The choice is made at the click and then kept, so a
  // refresh that changes rentedToName relabels the button but doesn't swap a dialog that is
  // already open.
  const [shown, setShown] = useState<'form' | 'rentals'>();
  const close = () => setShown(undefined);
  return (
    <>
      <button
        type="button"
        className={className}
        onClick={() => setShown(umbrella.rentedToName ? 'rentals' : 'form')}
      >
        {umbrella.rentedToName ? 'Noleggio' : 'Affitta'}
      </button>
      {shown === 'form' && <BeachRentalModal umbrella={umbrella} onClose={close} />}
      {shown === 'rentals' && (
        <BeachUmbrellaRentalsModal umbrella={umbrella} onNew={() => setShown('form')} onClose={close} />
      )}
    </>
  );
}

interface RentalsModalProps {
  umbrella: BeachUmbrella;
  onNew: () => void;
  onClose: () => void;
}

/**
 * Mounted only while it is shown, so the rentals are read on opening, and again on reopening
 * because the query's staleTime is 0.
 */
function BeachUmbrellaRentalsModal({ umbrella, onNew, onClose }: RentalsModalProps) {
  const rentals = useQuery(rentalsQuery(umbrella.id));
  return (
    <Dialog
      title={`Noleggi · Ombrellone ${umbrella.number}`}
      wide
      onClose={onClose}
      actions={
        <>
          <button type="button" className="button button--plain" onClick={onClose}>
            Chiudi
          </button>
          <button type="button" className="button button--main" onClick={onNew}>
            Nuovo noleggio
          </button>
        </>
      }
    >
      <AsyncView query={rentals} what="i noleggi" empty="Nessun noleggio per questo ombrellone.">
        {(list) => <RentalList rentals={list} titleOf={({ renterName }) => renterName} />}
      </AsyncView>
    </Dialog>
  );
}

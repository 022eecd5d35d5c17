import { useQuery } from '@tanstack/react-query';
import { todayInRome } from '../../core/text/dates';
import { ratePeriodsQuery } from '../hotelApi';

/** Shown in editors without rate periods, because the price there doesn't apply during those periods. */
export function SeasonsNote({ typeId }: { typeId: number }) {
  const { data = [] } = useQuery(ratePeriodsQuery(typeId));
  const today = todayInRome();
  return (
    data.some(({ endDate }) => today <= endDate) && (
      <p className="help">
        Questa tipologia ha tariffe per periodo: in quei giorni valgono quelle, e si cambiano dal pannello, in
        «Camere», scheda «Tipologie».
      </p>
    )
  );
}

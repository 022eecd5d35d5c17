import { useQuery } from '@tanstack/react-query';
import { todayInRome } from '../../core/text/dates';
import { ratePeriodsQuery } from '../hotelApi';

/** For the editors without seasons: the price that they change is not the one of those days. */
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

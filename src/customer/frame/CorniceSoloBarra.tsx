import { Outlet } from 'react-router';
import { BarraSezioni } from './BarraSezioni';
import '../../styles/customer/frame.css';

/** The frame of the screens that bring their own heading: only the tab bar. */
export default function CorniceSoloBarra() {
  return (
    <div className="bk-frame">
      <main className="bk-main">
        <Outlet />
      </main>
      <BarraSezioni />
    </div>
  );
}

import { Outlet } from 'react-router';
import { BarraSezioni } from './BarraSezioni';
import '../../styles/customer/frame.css';

/** The frame for pages with their own header: only the tab bar. */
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

import { Outlet } from 'react-router';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { BarraSezioni } from './BarraSezioni';
import '../../styles/customer/frame.css';

/** The frame of the screens that bring their own heading: only the tab bar, which stays while they load. */
export default function CorniceSoloBarra() {
  return (
    <div className="bk-frame">
      <main className="bk-main">
        <CodeBoundary>
          <Outlet />
        </CodeBoundary>
      </main>
      <BarraSezioni />
    </div>
  );
}

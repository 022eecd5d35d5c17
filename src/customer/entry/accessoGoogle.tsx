import { getApiBaseUrl } from '../../core/http/apiClient';
import { openExternalUrl } from '../../core/native/externalUrl';
import { isNativeApp } from '../../core/native/plugins';
import { leaveFor } from '../../core/page/leaving';
import { useAction } from '../../ui/writing/useAction';
import { iniziaAccessoGoogle } from './accessoGoogleApp';

export const GOOGLE_FAILED = 'Accesso con Google non riuscito. Riprova.';

/** The challenge needs the browser's hash function, which only exists on secure pages. */
export const accessoGoogleDisponibile = () => globalThis.crypto?.subtle !== undefined;

/** Shown at the end of the sign-in and the registration. */
export function GoogleSection({ ritorno }: { ritorno: string }) {
  if (!accessoGoogleDisponibile()) return null;
  const href = `${getApiBaseUrl()}/api/customer/auth/google/start?return=${encodeURIComponent(ritorno)}`;
  return (
    <>
      <p className="bk-entry__or">oppure</p>
      <PulsanteGoogle ritorno={ritorno} href={href} />
    </>
  );
}

export function PulsanteGoogle({ ritorno, href }: { ritorno: string; href: string }) {
  const starting = useAction(() => iniziaAccessoGoogle(ritorno), {
    failed: GOOGLE_FAILED,
    ifUnconfirmed: false,
    onDone(challenge) {
      const address = `${href}&code_challenge=${challenge}`;
      // Google refuses to sign users in inside an app's web view.
      if (isNativeApp()) openExternalUrl(address);
      else leaveFor(address);
    },
  });

  return (
    <button type="button" className="button button--line" onClick={() => void starting.run()}>
      Continua con Google
    </button>
  );
}

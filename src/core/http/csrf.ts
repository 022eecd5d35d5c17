export const DEFAULT_CSRF_HEADER = 'X-CSRF-TOKEN';
const SECOND_CSRF_HEADER = 'X-XSRF-TOKEN';

interface CsrfAnswer {
  token?: string;
  headerName?: string;
}

function readCookie(name: string): string | undefined {
  const value = globalThis.document?.cookie
    .split('; ')
    .find((pair) => pair.startsWith(`${name}=`))
    ?.slice(name.length + 1);
  return value && decodeURIComponent(value);
}

/** Keeps the CSRF token, which proves that a write comes from this page. `ask` fetches a new one from the server. */
export function createCsrfKeeper(ask: () => Promise<CsrfAnswer>) {
  let token: string | undefined;
  let headerName = DEFAULT_CSRF_HEADER;
  let fetching: Promise<void> | undefined;

  const isKnown = () => token !== undefined && readCookie('XSRF-TOKEN') !== undefined;

  /** Fetches a new token. Calls that come in the meantime share the same request. */
  function renew(): Promise<void> {
    fetching ??= ask()
      .then((answer) => {
        headerName = answer.headerName?.trim() || headerName;
        token = answer.token?.trim() || readCookie('XSRF-TOKEN');
      })
      .finally(() => (fetching = undefined));
    return fetching;
  }

  return {
    getToken: () => token,
    renew,
    ensure: async () => {
      if (!isKnown()) await renew();
    },
    headers(): Record<string, string> {
      if (!token) return {};
      // Header names ignore case, and a header that is set twice gets both values.
      const isSecond = headerName.toUpperCase() === SECOND_CSRF_HEADER;
      return { [SECOND_CSRF_HEADER]: token, ...(!isSecond && { [headerName]: token }) };
    },
  };
}

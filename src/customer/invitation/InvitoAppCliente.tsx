interface InvitoAppClienteProps {
  contesto: 'ACCOUNT' | 'CONFERMA' | 'FEDELTA' | 'ORDINE';
}

/** The place for a banner that recommends the phone app. It stays empty, because this client is that app. */
export const InvitoAppCliente = (_props: InvitoAppClienteProps) => null;

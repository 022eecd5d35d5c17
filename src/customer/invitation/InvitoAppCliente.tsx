interface InvitoAppClienteProps {
  contesto: 'ACCOUNT' | 'CONFERMA' | 'FEDELTA' | 'ORDINE';
}

/** The place of the banner that invites to the phone app. This client is that app, so it stays empty. */
export const InvitoAppCliente = (_props: InvitoAppClienteProps) => null;

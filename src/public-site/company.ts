/**
 * What the public pages say about the company that runs the platform and about its servers. None of it follows
 * from this client's code: whoever runs the platform must keep it true.
 */
export const COMPANY = {
  name: 'Orvetta',
  country: 'Italia',
  copyrightYear: 2026,
  serverLocation: "nell'Unione Europea",
  safeguards: 'penetration test regolari, backup notturni PostgreSQL e protezione anti-bot CrowdSec',
  securityMeasures: [
    'Cifratura delle password con algoritmi sicuri',
    'Comunicazioni protette da HTTPS/TLS',
    'Autenticazione JWT con token sicuri',
    'Protezione anti-spam e limiti alla frequenza delle richieste',
    'Backup regolari',
    'Accesso ai dati limitato al personale autorizzato',
  ],
} as const;

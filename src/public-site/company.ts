/**
 * Facts about the platform's company and servers that the public pages mention. They don't follow from this code, so
 * the company has to keep them up to date.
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

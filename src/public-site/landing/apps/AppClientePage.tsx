/*
 * Shows a public page about the app for people who book, ending in a download block, a short
 * notice or nothing, depending on what useInvitoAppClienteStato returns. The page sets its
 * metadata from a constant, reads the invitation and passes it to Download. Download turns that
 * one invitation into two addresses, one for the button and one for the QR code.
 */
import { getApiBaseUrl } from '../../../core/http/apiClient';
import { usePageMeta } from '../../../core/page/pageMeta';
import { PLATFORM_BASE_URL, platformUrl } from '../../../core/page/platformAddresses';
import {
  indirizzoInvito,
  isInvitoPlay,
  useInvitoAppClienteStato,
  type InvitoApp,
} from '../../../customer/invitation/invitoApp';
import { ExternalLink } from '../../../ui/ExternalLink';
import { QrCodeSvg } from '../../../ui/qr/QrCodeSvg';
import { APP_CLIENTE_PAGE_COPY as COPY } from '../../appCopy';
import { SectionEyebrow } from '../../blocks/seoBlocks';
import { OvtMarketingShell } from '../../frame/OvtMarketingShell';
import { getPageMeta } from '../../seo/routeMeta';
import '../../../styles/public-site/apps.css';

const PATH = '/app-cliente';

/**
 * Built once at import, so usePageMeta gets the same object on each render. jsonLd comes after the
 * spread and therefore replaces a jsonLd from getPageMeta, while the other fields pass through.
 */
const META = {
  ...getPageMeta(PATH),
  jsonLd: {
    '@context': 'https://schema.org',
    '@type': 'WebPage',
    '@id': platformUrl(PATH),
    url: platformUrl(PATH),
    name: "L'app per chi prenota — Orvetta",
    inLanguage: 'it-IT',
  },
};

/** Presents the customers' phone app ('src/customer'), and links to it if the platform offers one. */
export default function AppClientePage() {
  usePageMeta(META);
  // Three outcomes: an invitation shows Download, whatever caricato says; caricato true without an
  // invitation shows the COPY.presto notice; caricato false without one shows neither, so the
  // notice doesn't flash up before the answer is known.
  const { caricato, invito } = useInvitoAppClienteStato();
  return (
    <OvtMarketingShell pageClassName="ovt7-appcliente-page">
      <header className="ovt7-appcliente__hero">
        <SectionEyebrow>{COPY.eyebrow}</SectionEyebrow>
        <h1>{COPY.h1}</h1>
        <p className="ovt7-appcliente__lead">{COPY.lead}</p>
        <ul className="ovt7-appcliente__punti">
          {COPY.punti.map((punto) => (
            <li key={punto}>{punto}</li>
          ))}
        </ul>
        {invito && <Download invito={invito} />}
        {caricato && !invito && <p className="ovt7-appcliente__presto">{COPY.presto}</p>}
      </header>
    </OvtMarketingShell>
  );
}

const BUTTON = 'button button--main ovt7-appcliente__button';

function Download({ invito }: { invito: InvitoApp }) {
  // The button uses the API base, while the QR code below uses PLATFORM_BASE_URL: a code is
  // scanned by another device, which has no current page to resolve a relative address against.
  // Browsers honour the download attribute only for same-origin addresses, so on another origin
  // the link simply navigates.
  const address = indirizzoInvito(invito, getApiBaseUrl());
  return (
    <div className="ovt7-appcliente__scarica">
      <div className="ovt7-appcliente__colonna">
        {isInvitoPlay(invito) ? (
          <ExternalLink className={BUTTON} href={address}>
            Scarica su Google Play
          </ExternalLink>
        ) : (
          <>
            <a className={BUTTON} href={address} download>
              Scarica l'app
            </a>
            <p className="xs soft">Il telefono chiederà di consentire l’installazione da questo sito.</p>
          </>
        )}
        <p className="ovt7-appcliente__senzaqr">{COPY.senzaQr}</p>
      </div>
      <figure className="ovt7-appcliente__qrbox">
        <QrCodeSvg
          testo={indirizzoInvito(invito, PLATFORM_BASE_URL)}
          etichetta="QR code per scaricare l'app Orvetta"
        />
        <figcaption>{COPY.qrDidascalia}</figcaption>
      </figure>
    </div>
  );
}

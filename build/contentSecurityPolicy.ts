/*
 * Builds a content security policy from the build settings and writes it into the built HTML as a
 * meta tag. The plugin collects the inline scripts of the page and passes their text on to be
 * hashed. The hosts of a service are added only if its setting switches it on.
 */
import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';

type Settings = Record<string, string | undefined>;
type Directive = 'script-src' | 'connect-src' | 'frame-src';

/** The hosts of each external service. Only services that the build uses are allowed. */
const SERVICES: { setting: string; hosts: Partial<Record<Directive, string[]>> }[] = [
  {
    setting: 'VITE_STRIPE',
    hosts: {
      'script-src': ['https://js.stripe.com'],
      'connect-src': ['https://api.stripe.com'],
      'frame-src': ['https://js.stripe.com', 'https://hooks.stripe.com'],
    },
  },
  {
    setting: 'VITE_RECAPTCHA',
    hosts: {
      'script-src': ['https://www.google.com/recaptcha/', 'https://www.gstatic.com/recaptcha/'],
      'connect-src': ['https://www.google.com/recaptcha/'],
      'frame-src': ['https://www.google.com/recaptcha/'],
    },
  },
  {
    setting: 'VITE_MAPS',
    hosts: {
      'connect-src': ['https://nominatim.openstreetmap.org'],
      'frame-src': ['https://www.google.com/maps/', 'https://www.openstreetmap.org'],
    },
  },
  {
    setting: 'VITE_ANALYTICS',
    hosts: {
      'script-src': ['https://www.googletagmanager.com'],
      'connect-src': [
        'https://www.googletagmanager.com',
        'https://*.google-analytics.com',
        'https://*.analytics.google.com',
      ],
    },
  },
];

/** Returns the policy for what the page may load, and from where. Inline scripts are allowed by their exact hash. */
export function contentSecurityPolicy(settings: Settings, inlineScripts: string[]): string {
  // Only the exact value 'on' counts. A missing setting, 'off' or 'true' leaves the service out.
  const inUse = SERVICES.filter(({ setting }) => settings[setting] === 'on');
  const hosts = (directive: Directive) => inUse.flatMap((service) => service.hosts[directive] ?? []);
  // The browser hashes the text between the script tags, so a single changed space would block the
  // script.
  const hashes = inlineScripts.map(
    (text) => `'sha256-${createHash('sha256').update(text).digest('base64')}'`,
  );
  const platform = [settings.VITE_PLATFORM_ORIGIN?.trim().replace(/\/$/, '') ?? ''].filter(Boolean);

  const directives: Record<string, string[]> = {
    'default-src': ["'self'"],
    'script-src': ["'self'", ...hashes, ...hosts('script-src')],
    'style-src': ["'self'", "'unsafe-inline'", ...platform],
    'img-src': ["'self'", 'https:', 'data:', 'blob:', ...platform],
    'font-src': ["'self'", ...platform],
    'connect-src': ["'self'", ...platform, ...hosts('connect-src')],
    'media-src': ["'self'", 'https:', ...platform],
    'object-src': ["'none'"],
    'frame-src': hosts('frame-src').length ? hosts('frame-src') : ["'none'"],
    'base-uri': ["'self'"],
    'form-action': ["'self'"],
  };
  // The Set removes repeated sources, such as a platform origin that is also the host of a
  // service.
  return Object.entries(directives)
    .map(([name, sources]) => `${name} ${[...new Set(sources)].join(' ')}`)
    .join('; ');
}

const VIEWPORT = /<meta name="viewport"/;
/**
 * Matches only script tags without attributes, so scripts with a src or a type get no hash.
 */
const INLINE_SCRIPT = /<script>([\s\S]*?)<\/script>/g;

/** Adds the policy to the built page, after the scripts that run before the first paint. */
export function contentSecurityPolicyPlugin(settings: Settings): Plugin {
  // Runs only in builds, and after Vite's own changes to the HTML, so the hashes belong to the
  // scripts as they are at that point.
  return {
    name: 'content-security-policy',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(html) {
        const inlineScripts = [...html.matchAll(INLINE_SCRIPT)].map(([, text = '']) => text);
        const policy = contentSecurityPolicy(settings, inlineScripts);
        // Without this check, replace would return the page unchanged and the build would go out
        // without a policy.
        if (!VIEWPORT.test(html)) throw new Error('index.html has no place for the content security policy');
        // A policy in a meta tag does not cover what stands before it. The $& puts the matched
        // start of the viewport tag back behind the policy.
        return html.replace(
          VIEWPORT,
          `<meta http-equiv="Content-Security-Policy" content="${policy}" />\n    $&`,
        );
      },
    },
  };
}

/** The valid values of build settings. A wrong one would only show late: on a printed QR code, or when a guest pays. */
const FORMS: [RegExp, string[]][] = [
  [/^https?:\/\/[^/\s]+\/?$/, ['VITE_PUBLIC_ORIGIN']],
  [/^(https?:\/\/[^/\s]+\/?)?$/, ['VITE_PLATFORM_ORIGIN']],
  [/^(booking|locale)$/, ['VITE_APP_FLAVOUR']],
  [/^39\d{10}$/, ['VITE_SUPPORT_PHONE']],
  [/^(on|off)?$/, ['VITE_STRIPE', 'VITE_RECAPTCHA', 'VITE_MAPS', 'VITE_ANALYTICS']],
];

export function checkedSettings(settings: Record<string, string>): Record<string, string> {
  for (const [form, names] of FORMS)
    for (const name of names)
      if (!form.test(settings[name]?.trim() ?? ''))
        throw new Error(`${name} can't be "${settings[name] ?? ''}". See .env for its valid values.`);
  return settings;
}

/// <reference types="vite/client" />

interface ImportMetaEnv {
  /**
   * Vite puts variables with this prefix into the code that browsers download, so none of them may
   * hold a secret. Each is text, or undefined if it isn't set.
   */
  readonly VITE_PLATFORM_ORIGIN?: string;
  readonly VITE_PUBLIC_ORIGIN?: string;
  readonly VITE_PLATFORM_HOSTS?: string;
  readonly VITE_TEST_PAYMENT_ORIGIN?: string;
  readonly VITE_APP_FLAVOUR?: string;
  readonly VITE_RECEIPT_SERVICE_TAX_CODE?: string;
  readonly VITE_PAYMENT_SERVICE_INTRO?: string;
  readonly VITE_PAYMENT_SERVICE_TERMS?: string;
  readonly VITE_PAYMENT_SERVICE_PRIVACY?: string;
  readonly VITE_RECEIPT_SERVICE_SITE?: string;
  readonly VITE_RECEIPT_SERVICE_PRIVACY?: string;
  readonly VITE_RECAPTCHA_SITE_KEY?: string;
  readonly VITE_SUPPORT_EMAIL?: string;
  readonly VITE_SUPPORT_PHONE?: string;
}

import '../styles/hotel/settings.css';
import '../styles/ui/notices.css';

/** Shows how the last action ended. Stays in view, because the button may be screens further down. */
export function PageBanner({ error, success }: { error?: string; success?: string }) {
  if (!error && !success) return null;
  return (
    <p
      className={`notice notice--${error ? 'danger' : 'success'} hotel-settings__banner`}
      role={error ? 'alert' : 'status'}
    >
      {error || success}
    </p>
  );
}

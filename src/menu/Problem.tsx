import '../styles/ui/notices.css';

/** What went wrong, where the person is looking. Nothing while all is well. */
export const Problem = ({ text }: { text: string | undefined }) =>
  text ? (
    <p className="notice notice--danger" role="alert">
      ⚠️ {text}
    </p>
  ) : null;

/** A placeholder for a notice that may appear. Everything below it is hidden until that is clear. */
export const AwaitedNotice = () => <span className="loading" hidden />;

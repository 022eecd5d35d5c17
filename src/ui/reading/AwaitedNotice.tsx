/** In the place of a notice that may come: what stands below it waits until that is known. */
export const AwaitedNotice = () => <span className="loading" hidden />;

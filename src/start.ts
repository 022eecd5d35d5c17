import '@fontsource-variable/bricolage-grotesque/wght.css';
import '@fontsource-variable/hanken-grotesk/wght.css';
import '@fontsource/noto-emoji/emoji-500.css';
import './styles/tokens.css';
import './styles/base.css';

/** The app is the largest file. On a slow connection, the first dishes or places must come before it. */
Promise.resolve(window.firstReads?.arrived ?? window.firstView)
  .then(() => import('./main'))
  .catch((error) => {
    window.showLoadFailure?.();
    throw error;
  });

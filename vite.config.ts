/*
 * Configures the build and the development server. The settings for the mode are loaded, checked
 * and handed to the plugins that need them, while ports and the output folder come straight from
 * the process environment. In development, calls to a few paths are passed on to a platform server
 * on this machine.
 */
import react from '@vitejs/plugin-react';
import { defineConfig, loadEnv } from 'vite';
import { codeSplitting } from './build/chunks.ts';
import { contentSecurityPolicyPlugin } from './build/contentSecurityPolicy.ts';
import { licencesPlugin } from './build/licences.ts';
import { pictogramFontPlugin } from './build/pictogram-font/pictogramFont.ts';
import { checkedSettings } from './build/settings.ts';
import { firstPagesPlugin } from './src/app/first-pages/firstPagesPlugin.ts';
import { pictogramsBeforeWords } from './src/core/jsx/pictogramsBeforeWords.ts';

/** Ad blockers refuse files with these words in their names, and a page that lacks one of its files doesn't open. */
const BLOCKED_NAMES = /analytic|banner|social|track/i;
/**
 * A chunk called "menu" becomes "assets/menu-[hash]", but "tracking" becomes just "assets/[hash]".
 * The bundler fills in the placeholders.
 */
const fileName = (name = '') => `assets/${BLOCKED_NAMES.test(name) ? '' : '[name]-'}[hash]`;

const platformPort = Number(process.env.PLATFORM_PORT ?? 4601);

/**
 * Without a prefix argument, `loadEnv` returns only variables that start with `VITE_`, so the
 * check sees no others.
 */
const settingsOf = (mode: string) => checkedSettings(loadEnv(mode, import.meta.dirname));

export default defineConfig(({ mode }) => ({
  plugins: [
    react({ jsxImportSource: '#jsx' }),
    pictogramFontPlugin(),
    pictogramsBeforeWords,
    firstPagesPlugin(settingsOf(mode)),
    contentSecurityPolicyPlugin(settingsOf(mode)),
    licencesPlugin(settingsOf(mode)),
  ],
  build: {
    target: 'es2022',
    outDir: process.env.DIST ?? 'dist',
    assetsInlineLimit: 0,
    // Browsers without module preload load the files when they are imported.
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      output: {
        codeSplitting,
        chunkFileNames: ({ name }) => `${fileName(name)}.js`,
        // An asset may have no name, in which case `fileName` falls back to its default.
        assetFileNames: ({ names }) => `${fileName(names[0])}[extname]`,
      },
    },
  },
  server: {
    port: Number(process.env.PORT ?? 4600),
    strictPort: true,
    proxy: Object.fromEntries(
      ['/api', '/media', '/site-fonts.css', '/test-payments'].map((path) => [
        path,
        { target: `http://localhost:${platformPort}` },
      ]),
    ),
  },
}));

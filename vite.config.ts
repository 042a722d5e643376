import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

/** Every browser that can run the game reads woff2, so the older copies of each font stay out of the build. */
const woff2Only = {
  postcssPlugin: 'woff2-only',
  Declaration: {
    src(declaration: { value: string }) {
      declaration.value = declaration.value.replace(/,\s*url\([^)]*\.woff\)\s*format\(['"]woff['"]\)/g, '');
    },
  },
};

export default defineConfig({
  root: 'app/game',
  base: './',
  cacheDir: '../../.cache/vite',
  plugins: [react({ jsxImportSource: '#text' })],
  css: { postcss: { plugins: [woff2Only] } },
  build: {
    outDir: '../../dist/game',
    emptyOutDir: true,
    target: 'chrome120',
    chunkSizeWarningLimit: 8000,
    license: { fileName: 'licenses/packages.md' },
    rolldownOptions: { checks: { pluginTimings: false } },
  },
  server: { fs: { allow: ['../..'] } },
});

import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

export default defineConfig({
  root: 'app/game',
  base: './',
  publicDir: false,
  cacheDir: '../../.cache/vite',
  plugins: [react({ jsxImportSource: '#text' })],
  build: {
    outDir: '../../dist/game',
    emptyOutDir: true,
    target: 'chrome120',
    chunkSizeWarningLimit: 8000,
    rolldownOptions: { checks: { pluginTimings: false } },
  },
  server: { fs: { allow: ['../..'] } },
});
